import { countLocalDays } from '#core/time/localDays';
import { TimerManager } from '#core/time/TimerManager';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type FirstRechargeDay, getFirstRechargeRewards } from '#rules/activities/firstRecharge';
import type { Offer } from '../../../common/offer/Offer';
import { ActivityModule } from '../../common/ActivityModule';
import { entryOffer } from '../entryOffer';

const CODE = Code.Newfirstrecharge;

/** Rewards of the first recharge by day, and whether they can be claimed. */
export function getFirstRechargeDays(): FirstRechargeDay[] {
  const data = ActivityModule.Ins.getData(CODE);
  const config = ActivityModule.Ins.getInfo(CODE)?.config;
  return data && config
    ? getFirstRechargeRewards(config, data, countLocalDays(data.lDt, TimerManager.Ins.getServerTime()) + 1)
    : [];
}

/** Offer of the first recharge, which includes all three days. */
export function createFirstRechargeOffer(): Offer | undefined {
  const { lDt = 0 } = ActivityModule.Ins.getData(CODE) ?? {};
  const config = ActivityModule.Ins.getInfo(CODE)?.config;
  return config && entryOffer(CODE, { key: 1, goods: config[0], rewards: [], done: lDt ? 1 : 0 });
}
