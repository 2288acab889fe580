/*
 * Registers the payment list pages, with one config class for each activity code that names the
 * view to open. They share a base class whose notice check, hasClaimable, builds the rows of the
 * page and looks for one that is available.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type ActConfig, RegisterActConfig } from '../common/ActivityConfig';
import { hasClaimable, type PaymentCode } from './paymentRows';

abstract class PaymentListConfig implements ActConfig<PaymentCode> {
  abstract readonly view: string;
  readonly moduleInfo = { noticeFunc: hasClaimable };
}

@RegisterActConfig(Code.WeekCard)
export class ActConfig31 extends PaymentListConfig {
  readonly view = 'ActView31';
}

@RegisterActConfig(Code.HalloweenWeekCard)
export class ActConfig7087 extends PaymentListConfig {
  readonly view = 'ActView7087';
}

@RegisterActConfig(Code.WeekGift)
export class ActConfig85 extends PaymentListConfig {
  readonly view = 'ActView85';
}

@RegisterActConfig(Code.WishGifts)
export class ActConfig130 extends PaymentListConfig {
  readonly view = 'ActView130';
}

@RegisterActConfig(Code.OpenServerRecharge)
export class ActConfig52 extends PaymentListConfig {
  readonly view = 'ActView52';
  /**
   * createTotalRechargeRows finds its group by curCycle, so these values select cycle 1 with
   * nothing claimed.
   */
  readonly defaultData = { targeted: '', curCycle: 1 };
}

@RegisterActConfig(Code.RechargeTargetDay)
export class ActConfig7 extends PaymentListConfig {
  readonly view = 'ActView7';
}
