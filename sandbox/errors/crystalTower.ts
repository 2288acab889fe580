import { defineErrors } from '#sandbox/core/RequestError';

export const CrystalError = defineErrors('CrystalTower', {
  Locked: '水晶塔尚未开放',
  NoCrystal: '这种水晶不够了',
  NoPoints: '水晶积分还不够',
});
