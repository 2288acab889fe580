import { defineErrors } from '#sandbox/core/RequestError';

export const CanyonError = defineErrors('Canyon', {
  Closed: '峡谷守卫战周一~周六开启',
  AllPassed: '您本轮峡谷守卫战已全部通关',
  NoEntry: '今日进入次数已用完',
  NotNow: '现在还不能这样做',
  NoSuchTalent: '这个天赋不在可选之列',
  Fallen: '倒下的狗将本次挑战不能再上阵',
  NobodyStands: '没有能上场的狗将，请重新布阵',
  FightOpen: '战斗还没有结束',
  NoPurchase: '购买次数不足',
});
