import { refusals } from '#sandbox/core/ErrorCode';

export const CrystalError = refusals('CrystalTower', {
  Locked: '水晶塔尚未开放',
  NoCrystal: '这种水晶不够了',
  NoPoints: '水晶积分还不够',
});
