import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroDynamicModel } from '../../../common/hero/HeroDynamicModel';
import { PriceButton } from '../../../common/offer/PriceButton';
import { ActivityModule } from '../../common/ActivityModule';
import type { ActivityEvents, ActivityModuleEventType as Event } from '../../common/ActivityModuleEventType';
import { BalloonGiftPanel } from '../flight/BalloonGiftPanel';
import { BalloonList } from '../flight/BalloonList';
import type { FirstDayRow } from './ActView345Comp';
import { createFirstRechargeOffer, getFirstRechargeDays } from './firstRecharge';
import { FIRST_RECHARGE_NODE_NAMES } from './nodeNames';

/** Seconds for which the opened parcel is shown. */
const OPENED_TIME = 2;

/** Cache key under which the device stores whether the next offer opens when this panel closes. */
const CACHE_KEY = 'ActView345';

interface NextOfferPlan {
  readonly isOpenActView2: boolean;
}

/** First recharge: a red hero at once, and more rewards on the next two days. */
@RefClass
export class ActView345 extends BalloonGiftPanel<Code.Newfirstrecharge> {
  override readonly skinName = 'activity/prefabs/views/ActView345';
  override code = Code.Newfirstrecharge;

  /** The first day with an unclaimed reward, shown as the current one. */
  private _curTabBarIndex = -1;
  private wasBought = true;

  override initRunData(...args: Parameters<BalloonGiftPanel<Code>['initRunData']>): void {
    super.initRunData(...args);
    this.wasBought = true;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap(FIRST_RECHARGE_NODE_NAMES.close, this.close);
  }

  override updateView(): void {
    const days = this.getRewardsList();
    const today = days.find(({ isReceive }) => !isReceive) ?? days.at(-1);
    const [firstDay] = days;
    if (!firstDay || !today) return;
    this.component('rewards_list', ListView).dataProvider = days;
    this.component(FIRST_RECHARGE_NODE_NAMES.rewards, BalloonList).dataProvider = today.rewards;
    const hero = firstDay.rewards.find(([type]) => type === Entity.EEntityTypeHero);
    if (hero) this.component('heroDynamicModel', HeroDynamicModel).code = hero[1];
    this._curTabBarIndex = today.day;
    this.showDays(days);
    this.updateBuyBtn();
  }

  /**
   * Closes the panel after the last claim. Checks the claimed day separately, because the activity data may not contain
   * this claim yet.
   */
  override commonRewardHandle(_type: unknown, [[{ jsonArgs = '{}' }]]: ActivityEvents[Event.ON_REWARD_CB]): void {
    const { day: claimedDay } = JSON.parse(jsonArgs);
    if (this.getRewardsList().every(({ day, isReceive }) => isReceive || day === claimedDay)) this.close();
  }

  getRewardsList(): FirstDayRow[] {
    const isBought = Boolean(this.data?.lDt);
    return getFirstRechargeDays().map((day) => ({
      ...day,
      code: this.code,
      isBought,
      claim: () => this.claim({ day: day.day }),
    }));
  }

  updateBuyBtn(): void {
    const isBought = Boolean(this.data?.lDt);
    this.component(FIRST_RECHARGE_NODE_NAMES.buy, PriceButton).offer = createFirstRechargeOffer();
    if (isBought && !this.wasBought) {
      this.parcel.landAndOpen();
      this.runLater(OPENED_TIME, () => this.parcel.flyIn());
      UserCacheMgr.Ins.saveData(CACHE_KEY, { isOpenActView2: true } satisfies NextOfferPlan);
    }
    this.wasBought = isBought;
  }

  /** Opens the next offer once, if the player has just bought this one. */
  override onClose(): void {
    super.onClose();
    this._curTabBarIndex = -1;
    if (!UserCacheMgr.Ins.getData<NextOfferPlan>(CACHE_KEY)?.isOpenActView2) return;
    UserCacheMgr.Ins.saveData(CACHE_KEY, { isOpenActView2: false } satisfies NextOfferPlan);
    if (ActivityModule.Ins.isOpen(Code.CareerGift)) ActivityModule.Ins.openViewByCode(Code.CareerGift);
  }

  private showDays(days: readonly FirstDayRow[]): void {
    const bar = this.component('tabbar_main', TabBarComponent);
    bar.currentIndex = this._curTabBarIndex;
    bar.setData(
      days.map(({ day }) => ({
        index: day,
        text: `第${TimerManager.Ins.num2weekDay[day]}天领取`,
        notice: day === this._curTabBarIndex ? NoticeType.makeActivityType(this.code) : undefined,
      })),
    );
  }
}
