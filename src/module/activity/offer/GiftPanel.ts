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
import { isClaimed } from '../activityData';
import { timeLeftText } from '../common/page/timeLeftText';
import type { ActivityViewData } from '../common/page/withActivity';
import { entryOffer } from './entryOffer';
import { BalloonGiftPanel } from './flight/BalloonGiftPanel';
import { BalloonList } from './flight/BalloonList';
import type { GiftNodeNames } from './giftNodeNames';
import { packsOf } from './offers';

/** View data with the gift to show first. */
export interface GiftViewData extends ActivityViewData {
  readonly giftCode?: number;
}

/**
 * Maximum number of seconds to wait for the reward view after a purchase. If it doesn't open, the reward comes by mail.
 */
const REWARD_TIMEOUT = 3;

/** Sells gifts that are available for a limited time. Several gifts get a tab each. */
@RefClass
export abstract class GiftPanel extends BalloonGiftPanel<PackCode> {
  /** Names of the panel's nodes. */
  protected abstract readonly nodeNames: GiftNodeNames;
  /** Text behind the remaining time. */
  protected readonly timeSuffix: string = '后礼包消失';

  protected _curIndex = 0;
  protected _curConfig: PackRow | undefined;
  private packs: readonly Pack[] = [];
  private requestedGiftCode = 0;
  private isGiftLeaving = false;

  /** The gift that is shown. */
  get currentPack(): Pack | undefined {
    return this.packs[this._curIndex];
  }

  override initRunData(viewData: GiftViewData | undefined): void {
    super.initRunData(viewData);
    this.requestedGiftCode = viewData?.giftCode ?? 0;
    this._curConfig = undefined;
    this.isGiftLeaving = false;
  }

  override addEvents(): void {
    super.addEvents();
    const { close, left, right } = this.nodeNames;
    this.onTap(close, this.close);
    if (left) this.onTap(left, this._onCliclLeftBtn);
    if (right) this.onTap(right, this._onCliclRightBtn);
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, this._onRewardViewClose);
    this.runEvery(1, this.showTime);
  }

  override updateView(): void {
    if (this.isGiftLeaving) return;
    if (this._curConfig && this.isBought(this._curConfig[0])) this.openParcel(this._curConfig);
    else this.showGifts();
  }

  /** Text and icon of a gift's tab. */
  protected tabOf(_row: PackRow, _pack: Pack): Pick<TabEntry, 'text' | 'icon'> {
    return {};
  }

  _updateTabBar(): void {
    const { tabs, left, right } = this.nodeNames;
    if (!tabs) return;
    const bar = this.component(tabs, TabBarComponent);
    bar.currentIndex = this._curIndex;
    bar.setData(
      this.packs.map((pack, index) => {
        const { icon, ...tab } = this.tabOf(this.configRowOf(pack)!, pack);
        return { ...tab, index, icon, iconSelect: icon };
      }),
    );
    bar.onItemSelectCallback = (index) => this._onTabbarTap(index);
    for (const nodeName of [tabs, left, right]) if (nodeName) this.node(nodeName).active = this.packs.length > 1;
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
    this.switchGift(-1);
  }

  _onCliclRightBtn(): void {
    this.switchGift(1);
  }

  _updateCurGift(): void {
    const { currentPack } = this;
    const row = currentPack && this.configRowOf(currentPack);
    if (!row) return;
    this._curConfig = row;
    this._updateRewards(row);
    this.showPrice(row);
    this.showTime();
  }

  _updateRewards([, , , rewards]: PackRow): void {
    this.component(this.nodeNames.rewards, BalloonList).dataProvider = rewards;
  }

  private isBought(code: number): boolean {
    return this.data !== undefined && isClaimed(this.data, code);
  }

  private showPrice([key, goods, , rewards]: PackRow): void {
    const done = this.isBought(key) ? 1 : 0;
    this.component(this.nodeNames.buy, PriceButton).offer = entryOffer(this.code, { key, goods, rewards, done });
  }

  protected showHero(hero: number): void {
    this.component('heroDynamicModel', HeroDynamicModel).code = hero;
  }

  private configRowOf({ code }: Pack): PackRow | undefined {
    return this.info?.config?.find(([key]) => key === code);
  }

  private switchGift(offset: number): void {
    const count = this.packs.length;
    if (count < 2) return;
    this._curIndex = (this._curIndex + offset + count) % count;
    this._updateTabBar();
    this._updateCurGift();
  }

  private showGifts(): void {
    const code = this.requestedGiftCode || this._curConfig?.[0] || 0;
    this.requestedGiftCode = 0;
    this.packs = packsOf(this.code as PackCode).filter((pack) => this.configRowOf(pack));
    this._curIndex = this._findeIndex(code);
    if (this.packs.length > 0) {
      this._updateTabBar();
      this._updateCurGift();
    } else this.closeEmptyPanel();
  }

  /** Opens the parcel after a purchase. The next gift follows when the reward view has closed. */
  private openParcel(row: PackRow): void {
    this.isGiftLeaving = true;
    this.showPrice(row);
    const endBusy = this.startBusy();
    this.parcel.landAndOpen();
    this.runLater(REWARD_TIMEOUT, () => {
      endBusy();
      if (!UIMgr.Ins.isOpen('CommonRewardView')) this._onRewardViewClose();
    });
  }

  _onRewardViewClose(): void {
    if (!this.isGiftLeaving) return;
    this.showNextGift();
  }

  private showNextGift(): void {
    this.isGiftLeaving = false;
    this._curConfig = undefined;
    this.showGifts();
    if (this.packs.length > 0) this.parcel.flyIn();
  }

  private showTime(): void {
    const { currentPack } = this;
    if (!currentPack || this.isGiftLeaving) return;
    const left = currentPack.endDt - TimerManager.Ins.getServerTime();
    const hasEnd = currentPack.endDt < FOREVER;
    this.node('time_plate').active = hasEnd;
    this.label(this.nodeNames.time).string = `${timeLeftText(left)}${this.timeSuffix}`;
    this.parcel.isExpiringSoon = left <= MINUTE;
    if (left < 0) this.dismissExpired();
  }

  /** Lets an expired gift fly away and shows the next one. */
  private dismissExpired(): void {
    this.isGiftLeaving = true;
    const unlockButton = this.lockButton(this.nodeNames.buy);
    const endBusy = this.startBusy();
    this.parcel.flyAway(() => {
      unlockButton();
      this.showNextGift();
      endBusy();
    });
  }

  /** Closes the panel when no gift is left. Shows a message first if the player has bought none. */
  protected closeEmptyPanel(): void {
    const isBought = Boolean(this.data?.targeted?.length);
    if (!isBought) PopMgr.Ins.show('活动已结束');
    this.close();
  }
}
