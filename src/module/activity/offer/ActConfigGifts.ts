import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GIFT_TABS, type GiftListCode } from '#rules/activities/giftLists';
import { leftOf } from '../../common/offer/Offer';
import { type ActConfig, type ActivityTabs, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { giftsOf } from './gifts';

/** A free gift waits. The first list also speaks for those behind its tabs. */
function hasFree(code: GiftListCode): boolean {
  const lists = code === Code.TimeLimitGift ? GIFT_TABS : [code];
  return lists.some(
    (list) =>
      ActivityModule.Ins.isOpen(list) &&
      giftsOf(list).some(({ offer }) => offer.goods === undefined && leftOf(offer) > 0),
  );
}

abstract class GiftList implements ActConfig<GiftListCode> {
  readonly view: string = 'ActView6';
  readonly moduleInfo = { noticeFunc: hasFree };
}

@RegisterActConfig(Code.TimeLimitGift)
export class ActConfig6 extends GiftList {
  readonly tabs: ActivityTabs = {
    nameArr: ['日礼包', '周礼包', '月礼包'],
    codeIndex: GIFT_TABS,
  };
}

@RegisterActConfig(Code.TimeLimitGift8006)
export class ActConfig8006 extends GiftList {}

@RegisterActConfig(Code.TimeLimitGift9006)
export class ActConfig9006 extends GiftList {}

@RegisterActConfig(Code.TimeLimitGift7006)
export class ActConfig7006 extends GiftList {
  override readonly view = 'ActView7006';
}

@RegisterActConfig(Code.DiscountGiftBag)
export class ActConfig70 extends GiftList {
  override readonly view = 'ActView70';
}
