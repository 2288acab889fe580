import { localDaysSince } from '#core/time/localDays';
import { TimerManager } from '#core/time/TimerManager';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type FirstDay, firstDays } from '#rules/activities/firstRecharge';
import type { Offer } from '../../../common/offer/Offer';
import { ActivityModule } from '../../common/ActivityModule';
import { entryOffer } from '../entryOffer';

const CODE = Code.Newfirstrecharge;

/** What the first recharge brings on its days, and which of it can be claimed. */
export function firstRechargeDays(): FirstDay[] {
  const data = ActivityModule.Ins.getData(CODE);
  const config = ActivityModule.Ins.getInfo(CODE)?.config;
  return data && config ? firstDays(config, data, localDaysSince(data.lDt, TimerManager.Ins.getServerTime()) + 1) : [];
}

/** All three days together. */
export function firstRechargeOffer(): Offer | undefined {
  const { lDt = 0 } = ActivityModule.Ins.getData(CODE) ?? {};
  const config = ActivityModule.Ins.getInfo(CODE)?.config;
  return config && entryOffer(CODE, { key: 1, goods: config[0], rewards: [], done: lDt ? 1 : 0 });
}
