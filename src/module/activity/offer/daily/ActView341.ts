/*
 * Runs the panel that sells one gift per day in sequence. A refresh finds the current day, selects
 * a gift and redraws the row, the details and the countdown. `selectDay` is the common path for
 * taps, refreshes and the step after a purchase, and `_curGiftDay` holds its result for the other
 * methods. Statuses are computed anew from the config, the activity data and the server time
 * whenever they are needed, so they aren't stored.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { countLocalDays } from '#core/time/localDays';
import { TimerManager } from '#core/time/TimerManager';
import { BTN_COLOR } from '#define/Button';
import { REWARD_STATUS } from '#define/Reward';
import { DAY, HOUR } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type DailyGift, getGiftStatus } from '#rules/activities/dailyGifts';
import { PriceButton } from '../../../common/offer/PriceButton';
import { EntityDataLoader } from '../../../entity/EntityDataLoader';
import { ActivityModule } from '../../common/ActivityModule';
import { entryOffer } from '../entryOffer';
import { BalloonGiftPanel } from '../flight/BalloonGiftPanel';
import { BalloonList } from '../flight/BalloonList';
import type { GiftDay } from './ActView341Component';
import { DAILY_NODE_NAMES } from './nodeNames';

const { AVAILABLE, FADE_AVAILABLE, UNAVAILABLE, RECEIVED } = REWARD_STATUS;

/** Seconds for which an opened gift is shown. */
const OPENED_TIME = 1.6;

/** Texts of the button while the gift can't be bought. */
const UNAVAILABLE_TEXTS: Partial<Record<REWARD_STATUS, string>> = {
  [FADE_AVAILABLE]: '未解锁',
  [UNAVAILABLE]: '未开启',
};

/** A gift for each day of a week. Each gift can only be bought after the previous one. */
@RefClass
export class ActView341 extends BalloonGiftPanel<Code.SmallGift> {
  override readonly skinName = 'activity/prefabs/views/ActView341';
  override code = Code.SmallGift;

  /** The selected day; 0 until one is selected. */
  private _curGiftDay = 0;
  /**
   * Day of the activity at the last refresh. `showTime` compares it with the current day to notice
   * that a new one has begun.
   */
  private today = 0;

  /**
   * Empty while there is no activity info, so callers can loop over it without a check.
   */
  private get gifts(): readonly DailyGift[] {
    return this.info?.config ?? [];
  }

  /**
   * Clears the selection, so that the next `updateView` picks a default day instead of keeping one
   * from an earlier run.
   */
  override initRunData(...args: Parameters<BalloonGiftPanel<Code>['initRunData']>): void {
    super.initRunData(...args);
    this._curGiftDay = 0;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap(DAILY_NODE_NAMES.close, this.close);
    this.onRowTap('giftList', ({ day }: GiftDay) => this.selectDay(day));
    // Updates the time each second, because the next day can begin while the panel is open.
    this.runEvery(1, this.showTime);
  }

  override updateView(): void {
    // `showMainReward` reads the last gift without a check, so an empty list must stop here.
    if (!this.gifts.length) return;
    this.today = this._getPassDay();
    // Keeps the player's choice during a refresh. Days start at 1, so 0 can stand for no choice
    // and falls through to the default.
    this.selectDay(this._curGiftDay || this.findDefaultDay());
    this.showTime();
  }

  /** Opens the parcel after a purchase, and shows the next gift `OPENED_TIME` seconds later. */
  override onDataUpdate(...args: Parameters<BalloonGiftPanel<Code>['onDataUpdate']>): void {
    super.onDataUpdate(...args);
    if (this._getGiftStateByDay(this._curGiftDay) !== RECEIVED) return;
    this.parcel.landAndOpen();
    // The default day is looked up when the delay ends, not now, so it reflects the data at that
    // moment.
    this.runLater(OPENED_TIME, () => this.selectDay(this.findDefaultDay()));
  }

  /** Day of the activity; the first one is 1. */
  _getPassDay(): number {
    return countLocalDays(this.info?.startDt ?? 0, TimerManager.Ins.getServerTime()) + 1;
  }

  /**
   * Days count from 1 and the list from 0: day 3 is at index 2. Day 0 or a day after the last one
   * gives undefined.
   */
  _getGiftCfgByDay(day: number): DailyGift | undefined {
    return this.gifts[day - 1];
  }

  /**
   * Without activity data, the list of `targeted` entries counts as empty.
   */
  _getGiftStateByDay(day: number): REWARD_STATUS {
    return getGiftStatus(this.gifts, this.data?.targeted ?? [], day, this._getPassDay());
  }

  /**
   * Fills the details from the gift and its status. `AVAILABLE` shows the old price with its
   * strike line, `FADE_AVAILABLE` and `UNAVAILABLE` each show their own tip, and `RECEIVED` shows
   * none of these. Does nothing if no day is selected.
   */
  _updateCurGiftDetail(): void {
    const row = this._getGiftCfgByDay(this._curGiftDay);
    if (!row) return;
    // The gift is a tuple, so the position matters: the two gaps skip indexes 3 and 4, and the
    // list price is at index 5.
    const [key, goods, rewards, , , listPrice] = row;
    const state = this._getGiftStateByDay(this._curGiftDay);
    this.label('curGiftTips').string = `第${this._curGiftDay}日特惠`;
    this.component(DAILY_NODE_NAMES.rewards, BalloonList).dataProvider = rewards;
    for (const nodeName of ['originNode', 'priceLine']) this.node(nodeName).active = state === AVAILABLE;
    this.label('originPrice').string = `原价：${listPrice}元`;
    this.node('unlockTips').active = state === FADE_AVAILABLE;
    this.node('unopenTips').active = state === UNAVAILABLE;
    const button = this.component(DAILY_NODE_NAMES.buy, PriceButton);
    // Undefined for `AVAILABLE` and `RECEIVED`, the two statuses that get an offer. For a bought
    // gift, `done` is 1, which equals the default `max` in `entryOffer`.
    const unavailableText = UNAVAILABLE_TEXTS[state];
    button.offer = unavailableText
      ? undefined
      : entryOffer(this.code, { key, goods, rewards, done: state === RECEIVED ? 1 : 0 });
    // Comes after the assignment of `offer`, so that this text and color are the last ones
    // written.
    if (unavailableText) Object.assign(button, { string: unavailableText, color: BTN_COLOR.GRAY });
  }

  /**
   * The comparison must come before the assignment, because the parcel flies in only for a
   * different day; a refresh of the same day doesn't repeat the flight. The details read
   * `_curGiftDay`, so they are updated after it is set.
   */
  private selectDay(day: number): void {
    if (day !== this._curGiftDay) this.parcel.flyIn();
    this._curGiftDay = day;
    this.component('giftList', ScrollerListComponent).dataProvider = this.gifts.map(
      (_, i): GiftDay => ({ day: i + 1, state: this._getGiftStateByDay(i + 1), isChosen: i + 1 === day }),
    );
    this._updateCurGiftDetail();
    this.showMainReward();
  }

  /** Returns the first day whose gift can be bought, or else the next day that hasn't begun. */
  private findDefaultDay(): number {
    const days = this.gifts.map((_, i) => i + 1);
    const findFirstDayWith = (state: REWARD_STATUS) => days.find((day) => this._getGiftStateByDay(day) === state);
    // If the statuses are received, available and locked, this gives day 2. If all seven gifts are
    // bought, it gives day 7.
    return findFirstDayWith(AVAILABLE) ?? findFirstDayWith(UNAVAILABLE) ?? days.length;
  }

  /** Shows the main reward of the last day. */
  private showMainReward(): void {
    const last = this.gifts[this.gifts.length - 1];
    // Index 2 of a gift is its reward list, and the first reward in it is the main one.
    const [type, code, num] = last[2][0];
    const name = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.name ?? '';
    this.component('rewardTips', RichText).string =
      `第${this.gifts.length}日还有大奖：<color=#fff2a6>${name}x${num}</color>`;
  }

  private showTime(): void {
    for (const name of ['time_caption', DAILY_NODE_NAMES.time]) this.node(name).active = this.hasEnd;
    // Stays at 0 after the end, so the countdown never becomes negative.
    const left = Math.max(0, ActivityModule.Ins.getActivityEndDt(this.code) - TimerManager.Ins.getServerTime());
    // Both parts are rounded down: with 2 days and 5.5 hours left, the text shows 2 days and 5
    // hours.
    this.label(DAILY_NODE_NAMES.time).string = `${Math.floor(left / DAY)}天${Math.floor((left % DAY) / HOUR)}时`;
    const today = this._getPassDay();
    // `updateView` calls this method again, but it stores the new day first, so the inner call
    // finds no difference and the recursion stops.
    if (today !== this.today) this.updateView();
    this.today = today;
  }
}
