import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { TabEntry } from '#component/tab/TabEntry';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { MINUTE } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import type { Pack, PackCode, PackRow } from '#rules/activities/packs';
import { FOREVER } from '#rules/activities/runs';
import { CommonModule } from '../../common/CommonModule';
import { CommonModuleEventType } from '../../common/CommonModuleEventType';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { PriceButton } from '../../common/offer/PriceButton';
import { timeLeftText } from '../common/page/timeLeftText';
import type { ActivityViewData } from '../common/page/withActivity';
import { isTaken } from '../records';
import { entryOffer } from './entryOffer';
import { BalloonList } from './flight/BalloonList';
import { FlightPanel } from './flight/FlightPanel';
import type { GiftNames } from './giftNames';
import { packsOf } from './offers';

/** View data with the gift to show first. */
export interface GiftWish extends ActivityViewData {
  readonly giftCode?: number;
}

/** Seconds to wait for the reward view after a purchase. Without it, the reward comes by mail. */
const REWARD_TIMEOUT = 3;

/** Sells gifts that are available for a limited time. Several gifts get a tab each. */
@RefClass
export abstract class GiftPanel extends FlightPanel<PackCode> {
  /** Names of the panel's nodes. */
  protected abstract readonly names: GiftNames;
  /** Text behind the remaining time. */
  protected readonly timeWords: string = '后礼包消失';

  protected _curIndex = 0;
  protected _curConfig: PackRow | undefined;
  private packs: readonly Pack[] = [];
  private wanted = 0;
  private isLeaving = false;

  /** The gift that is shown. */
  get pack(): Pack | undefined {
    return this.packs[this._curIndex];
  }

  override initRunData(viewData: GiftWish | undefined): void {
    super.initRunData(viewData);
    this.wanted = viewData?.giftCode ?? 0;
    this._curConfig = undefined;
    this.isLeaving = false;
  }

  override addEvents(): void {
    super.addEvents();
    const { close, left, right } = this.names;
    this.onTap(close, this.close);
    if (left) this.onTap(left, this._onCliclLeftBtn);
    if (right) this.onTap(right, this._onCliclRightBtn);
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, this._onRewardViewClose);
    this.every(1, this.showTime);
  }

  override updateView(): void {
    if (this.isLeaving) return;
    if (this._curConfig && this.isBought(this._curConfig[0])) this.unpack(this._curConfig);
    else this.showGifts();
  }

  /** Text and icon of a gift's tab. */
  protected tabOf(_row: PackRow, _pack: Pack): Pick<TabEntry, 'text' | 'icon'> {
    return {};
  }

  _updateTabBar(): void {
    const { tabs, left, right } = this.names;
    if (!tabs) return;
    const bar = this.component(tabs, TabBarComponent);
    bar.currentIndex = this._curIndex;
    bar.setData(
      this.packs.map((pack, index) => {
        const { icon, ...tab } = this.tabOf(this.rowOf(pack)!, pack);
        return { ...tab, index, icon, iconSelect: icon };
      }),
    );
    bar.onItemSelectCallback = (index) => this._onTabbarTap(index);
    for (const nodeName of [tabs, left, right]) if (nodeName) this.getElm(nodeName)!.active = this.packs.length > 1;
  }

  /** Returns the index of a gift's tab, or 0 if the gift is gone. */
  _findeIndex(code: number): number {
    return Math.max(
      0,
      this.packs.findIndex((pack) => pack.code === code),
    );
  }

  _onTabbarTap(index: number): void {
    this._curIndex = index;
    this._updateCurGift();
  }

  /** Shows the previous gift. The last one comes before the first. */
  _onCliclLeftBtn(): void {
    this.step(-1);
  }

  _onCliclRightBtn(): void {
    this.step(1);
  }

  _updateCurGift(): void {
    const { pack } = this;
    const row = pack && this.rowOf(pack);
    if (!row) return;
    this._curConfig = row;
    this._updateRewards(row);
    this.showPrice(row);
    this.showTime();
  }

  _updateRewards([, , , rewards]: PackRow): void {
    this.component(this.names.rewards, BalloonList).dataProvider = rewards;
  }

  private isBought(code: number): boolean {
    return this.data !== undefined && isTaken(this.data, code);
  }

  private showPrice([key, goods, , rewards]: PackRow): void {
    const done = this.isBought(key) ? 1 : 0;
    this.component(this.names.buy, PriceButton).offer = entryOffer(this.code, { key, goods, rewards, done });
  }

  protected hang(hero: number): void {
    this.component('heroDynamicModel', HeroDynamicModel).code = hero;
  }

  private rowOf({ code }: Pack): PackRow | undefined {
    return this.info?.config?.find(([key]) => key === code);
  }

  private step(offset: number): void {
    const count = this.packs.length;
    if (count < 2) return;
    this._curIndex = (this._curIndex + offset + count) % count;
    this._updateTabBar();
    this._updateCurGift();
  }

  private showGifts(): void {
    const code = this.wanted || this._curConfig?.[0] || 0;
    this.wanted = 0;
    this.packs = packsOf(this.code as PackCode).filter((pack) => this.rowOf(pack));
    this._curIndex = this._findeIndex(code);
    if (this.packs.length > 0) {
      this._updateTabBar();
      this._updateCurGift();
    } else this.leave();
  }

  /** Opens the parcel after a purchase. The next gift follows when the reward view has closed. */
  private unpack(row: PackRow): void {
    this.isLeaving = true;
    this.showPrice(row);
    const resume = this.pause();
    this.flight.land();
    this.later(REWARD_TIMEOUT, () => {
      resume();
      if (!UIMgr.Ins.isOpen('CommonRewardView')) this._onRewardViewClose();
    });
  }

  _onRewardViewClose(): void {
    if (!this.isLeaving) return;
    this.showNext();
  }

  private showNext(): void {
    this.isLeaving = false;
    this._curConfig = undefined;
    this.showGifts();
    if (this.packs.length > 0) this.flight.arrive();
  }

  private showTime(): void {
    const { pack } = this;
    if (!pack || this.isLeaving) return;
    const left = pack.endDt - TimerManager.Ins.getServerTime();
    const hasEnd = pack.endDt < FOREVER;
    this.getElm('time_plate')!.active = hasEnd;
    this.label(this.names.time).string = `${timeLeftText(left)}${this.timeWords}`;
    this.flight.isExpiringSoon = left <= MINUTE;
    if (left < 0) this.dismissExpired();
  }

  /** Lets an expired gift fly away and shows the next one. */
  private dismissExpired(): void {
    this.isLeaving = true;
    const unlockButton = this.lockButton(this.names.buy);
    const resume = this.pause();
    this.flight.leave(() => {
      unlockButton();
      this.showNext();
      resume();
    });
  }

  /** Closes the panel when no gift is left, with a message unless one was bought. */
  protected leave(): void {
    const isBought = Boolean(this.data?.targeted?.length);
    if (!isBought) PopMgr.Ins.show('活动已结束');
    this.close();
  }
}
