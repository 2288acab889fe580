import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { PackCode } from '#rules/activities/packs';
import { type ActConfig, type ActivityHooks, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { getFirstRechargeDays } from './first/firstRecharge';
import { OfferModule } from './OfferModule';
import { packsOf } from './offers';

/** Returns the earliest end time of the gifts that the player hasn't bought. */
function findEarliestGiftEnd(code: PackCode): number {
  const endTimes = packsOf(code, 0).map(({ endDt }) => endDt);
  return Math.min(Number.MAX_VALUE, ...endTimes);
}

abstract class GiftConfig implements ActConfig<PackCode> {
  abstract readonly view: string;
  readonly moduleInfo: ActivityHooks<PackCode> = {
    getEndDt: findEarliestGiftEnd,
    afterDataUpdate: (code) => OfferModule.Ins.enqueueNewOffers(code),
  };
}

@RegisterActConfig(Code.PassGift)
export class ActConfig334 extends GiftConfig {
  readonly view = 'ActView334';
  readonly defaultData = { timeLimit: {} };
}

@RegisterActConfig(Code.NewRole)
export class ActConfig16 extends GiftConfig {
  readonly view = 'ActView16';
}

@RegisterActConfig(Code.NewRole1016)
export class ActConfig1016 extends GiftConfig {
  readonly view = 'ActView1016';
}

@RegisterActConfig(Code.NoRechargeGift)
export class ActConfig32 extends GiftConfig {
  readonly view = 'ActView32';
}

@RegisterActConfig(Code.CareerGift)
export class ActConfig2 extends GiftConfig {
  readonly view = 'ActView2';
}

@RegisterActConfig(Code.TriggerGifts)
export class ActConfig90 extends GiftConfig {
  readonly view = 'ActView90';
}

@RegisterActConfig(Code.Newfirstrecharge)
export class ActConfig345 implements ActConfig<Code.Newfirstrecharge> {
  readonly view = 'ActView345';
  readonly moduleInfo: ActivityHooks<Code.Newfirstrecharge> = {
    /** Closed once all rewards have been claimed. */
    isOpen: () => (getFirstRechargeDays().every(({ isReceive }) => isReceive) ? false : undefined),
    noticeFunc: () => getFirstRechargeDays().some(({ isCanReceive, isReceive }) => isCanReceive && !isReceive),
    afterDataUpdate: (code) => OfferModule.Ins.enqueueNewOffers(code),
  };
}

@RegisterActConfig(Code.FirstRecharge)
export class ActConfig3 implements ActConfig<Code.FirstRecharge> {
  readonly view = 'ActView3';
  readonly moduleInfo: ActivityHooks<Code.FirstRecharge> = {
    noticeFunc: (code) => (ActivityModule.Ins.getData(code)?.ready?.length ?? 0) > 0,
  };
}

@RegisterActConfig(Code.SmallGift)
export class ActConfig341 implements ActConfig<Code.SmallGift> {
  readonly view = 'ActView341';
}
