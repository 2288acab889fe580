import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { GIFT_TABS, type GiftListCode } from '#rules/activities/giftLists';
import { remainingPurchases } from '../../common/offer/Offer';
import { type ActConfig, type ActivityTabs, RegisterActConfig } from '../common/ActivityConfig';
import { ActivityModule } from '../common/ActivityModule';
import { giftsOf } from './gifts';

const hasFreeGift = (code: GiftListCode): boolean =>
  ActivityModule.Ins.isOpen(code) &&
  giftsOf(code).some(({ offer }) => offer.goodsId === undefined && remainingPurchases(offer) > 0);

abstract class GiftListConfig implements ActConfig<GiftListCode> {
  readonly view: string = 'ActView6';
  readonly moduleInfo = { noticeFunc: hasFreeGift };
}

const [DAILY_TAB, ...OTHER_TABS] = GIFT_TABS;
const DAILY_NOTICE = NoticeType.getId('DailyGifts');
const hasFreeDailyGift = () => hasFreeGift(DAILY_TAB);

/** The daily gifts have a red dot of their own, because the activity's red dot also stands for the other tabs. */
@RegisterActConfig(DAILY_TAB)
export class ActConfig6 implements ActConfig<typeof DAILY_TAB> {
  readonly view = 'ActView6';
  readonly tabs: ActivityTabs = {
    nameArr: ['日礼包', '周礼包', '月礼包'],
    codeIndex: GIFT_TABS,
    notice: [DAILY_NOTICE, ...OTHER_TABS.map(NoticeType.makeActivityType)],
  };
  readonly moduleInfo = { afterDataUpdate: () => NoticeMgr.Ins.updateNotice(DAILY_NOTICE) };

  setNoticeTree(code: number): void {
    NoticeMgr.Ins.setChildType(NoticeType.makeActivityType(code), this.tabs.notice ?? []);
    const moduleId = getActivityModuleId(code);
    ActivityModule.Ins.addCleanup(NoticeMgr.Ins.registerCB(DAILY_NOTICE, hasFreeDailyGift, this, moduleId));
  }
}

@RegisterActConfig(Code.TimeLimitGift8006)
export class ActConfig8006 extends GiftListConfig {}

@RegisterActConfig(Code.TimeLimitGift9006)
export class ActConfig9006 extends GiftListConfig {}

@RegisterActConfig(Code.TimeLimitGift7006)
export class ActConfig7006 extends GiftListConfig {
  override readonly view = 'ActView7006';
}

@RegisterActConfig(Code.DiscountGiftBag)
export class ActConfig70 extends GiftListConfig {
  override readonly view = 'ActView70';
}
