import { defineErrors } from '#sandbox/core/RequestError';

export const TowerError = defineErrors('Champion', {
  Locked: '荣耀之塔尚未开启',
  OtherFloor: '楼层已更新，请重新挑战',
  NoChallenge: '挑战次数不足',
  ChestShut: '登上塔顶后才能打开宝箱',
  ChestOpened: '宝箱已经领取过了',
});
