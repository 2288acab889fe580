import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { UnequalProgressBar } from '#component/widget/UnequalProgressBar';
import { type EntityRecord, toRecord } from '#config/schema/entities';
import { MathUtils } from '#core/utils/MathUtils';
import { BTN_COLOR } from '#define/Button';
import { Arrangement } from '#engine/arrange/Arrangement';
import { RefClass } from '#engine/base/ClassUtils';
import { toList } from '#extension/collection/List';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { discountOf, type GroupGift, priceRatioAt } from '#rules/activities/groupBuying';
import { helpHandler } from '../../common/help/helpHandler';
import { priceOf, remainingPurchases } from '../../common/offer/Offer';
import { purchase } from '../../common/offer/purchase';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityProxy } from '../common/ActivityProxy';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import './ActView342Component';
import { ActView342NextGiftComponent } from './ActView342NextGiftComponent';
import './ActView342PlayerHeadComponent';
import type { DiscountMark } from './ActView342PlayerPbDiscountComponent';
import { createGroupOffer, getBuyerCount, getRmbGifts } from './groupGifts';

const CODE = Code.GroupBuying;
const FULL_PRICE = 10_000;
const MAX_AVATARS = 3;
/**
 * `PARCEL_TOP_Y` is the vertical position of the parcel at the full price. For each ten-thousandth of discount, the
 * parcel sinks by `PARCEL_DROP` pixels.
 */
const [PARCEL_TOP_Y, PARCEL_DROP] = [16, 0.015];
const [REACHED_COLOR, LOCKED_COLOR] = ['#7ff88e', '#e69aff'];

const HELP_TEXTS = [
  '1. 参团的玩家越多，团购价越低。',
  '2. 周一凌晨按最终价结算，多付的钻石通过邮件返还。',
  '3. 人数达标后，下方的特惠礼包陆续开启。',
];

/** Group purchase: the more players buy, the lower the price. */
@RefClass
export class ActView342 extends ActivityBaseView<Code.GroupBuying> {
  override readonly skinName = 'activity/prefabs/views/ActView342';
  override code = CODE;
  private hasRequestedBuyers = false;

  override initRunData(...args: Parameters<ActivityBaseView['initRunData']>): void {
    super.initRunData(...args);
    this.hasRequestedBuyers = false;
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('helpBtn', helpHandler({ content: HELP_TEXTS }));
    this.onTap('groupGiftBuyBtn', this.buy);
  }

  override updateView(...args: Parameters<ActivityBaseView['updateView']>): void {
    super.updateView(...args);
    this.requestBuyers();
    this.decorateTitleImg(this.sprite('img_title'));
    this._updateGroupGift();
    this._updateNextRmbGift();
    this._updateRmbGiftList();
  }

  /**
   * Requests the current number of buyers, but only once each time the view opens. Otherwise, each answer would update
   * the view and cause the next request.
   */
  private requestBuyers(): void {
    if (this.hasRequestedBuyers) return;
    this.hasRequestedBuyers = true;
    ActivityProxy.Ins.GetCommonActivityInfoListRequest({ codes: toList([CODE]) }, []);
  }

  private _updateGroupGift(): void {
    const gift = this.info?.config?.[0];
    const offer = createGroupOffer();
    if (!gift || !offer || !this.data) return;
    const ratio = this._getDiscountRatio();
    for (const name of ['discountBg', 'discountNum']) this.node(name).active = ratio < FULL_PRICE;
    this.label('discountNum').string = `${this._getDiscountShowNum(ratio)}折`;
    this.label('giftLimit').string = `玩家仅限购${MathUtils.formatNumToCharacter(gift[3])}次`;
    this.moveParcel(ratio);
    this.showProgress(gift[4]);
    this.showBuyers();
    this.showRewards(offer.rewards.map(toRecord));
    const [price] = priceOf(offer).map(toRecord);
    this.sprite('groupGiftCostIcon').replace((price && EntityDataLoader.Ins.getDataLoader(price)?.icon) ?? '');
    this.label('groupGiftPrice').string = price ? `${price.num}` : '免费';
    const button = this.component('groupGiftBuyBtn', CommonButtonComponent);
    const canBuy = remainingPurchases(offer) > 0;
    button.string = canBuy ? '购买' : '已购买';
    button.color = canBuy ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
  }

  _getDiscountRatio(): number {
    return priceRatioAt(this.info?.config?.[0][4] ?? [], getBuyerCount());
  }

  _getDiscountShowNum(ratio: number): number {
    return discountOf(ratio);
  }

  /** Moves the parcel down as the price falls. */
  private moveParcel(ratio: number): void {
    const parcel = this.node('parcel');
    const rope = this.node('rope');
    parcel.y = PARCEL_TOP_Y - (FULL_PRICE - ratio) * PARCEL_DROP;
    rope.height = rope.y - parcel.y;
  }

  /** Shows the discount steps at equal distances, with the discounts below them. */
  private showProgress(steps: GroupGift[4]): void {
    const buyers = getBuyerCount();
    const hasStepAtZero = steps[0]?.[0] <= 0;
    const sections = steps.map(([threshold]) => threshold).filter((threshold) => threshold > 0);
    const giftThresholds = getRmbGifts().map((gift) => gift.requiredBuyers);
    const bar = this.component('progressBar', UnequalProgressBar);
    Object.assign(bar, { sections, maxValue: Math.max(...sections, ...giftThresholds), curValue: buyers });
    const discountMarks = steps.map(([threshold, ratio]): DiscountMark => {
      const discountColor = threshold <= buyers ? REACHED_COLOR : LOCKED_COLOR;
      return { discountString: `${this._getDiscountShowNum(ratio)}折`, discountColor };
    });
    const spacing = (bar.progress?.totalLength ?? 0) / sections.length;
    Object.assign(this.component('pbDiscountList', Arrangement), {
      spacingX: spacing,
      paddingLeft: hasStepAtZero ? 0 : spacing,
    });
    this.component('pbDiscountList', ListView).dataProvider = discountMarks;
  }

  private showBuyers(): void {
    const { baseInfos = [] } = this.data ?? {};
    this.node('playerHeadList').active = baseInfos.length > 0;
    this.component('playerHeadList', ListView).dataProvider = baseInfos
      .slice(0, MAX_AVATARS)
      .map((baseInfo) => ({ baseInfo }));
    this.label('groupGiftBuyTips').string = baseInfos.length
      ? `等${getBuyerCount()}人正在拼团`
      : '各位玩家正在拼团中...';
  }

  private showRewards(rewards: EntityRecord[]): void {
    const { length } = rewards;
    const firstRowLength = length > 3 ? 3 : length === 3 ? 2 : length;
    this.component('groupGiftRewardList2', ListView).dataProvider = rewards.slice(0, firstRowLength);
    this.component('groupGiftRewardList1', ListView).dataProvider = rewards.slice(firstRowLength);
  }

  private _updateNextRmbGift(): void {
    const next = getRmbGifts().find(({ requiredBuyers }) => requiredBuyers > getBuyerCount());
    this.node('nextGift').active = next !== undefined;
    if (next) this.component('nextGift', ActView342NextGiftComponent).data = next;
  }

  private _updateRmbGiftList(): void {
    const gifts = getRmbGifts().filter(({ requiredBuyers }) => requiredBuyers <= getBuyerCount());
    this.component('rmbGiftList', ScrollerListComponent).dataProvider = gifts;
  }

  private buy(): void {
    const offer = createGroupOffer();
    if (offer) purchase(offer, this.getButton('groupGiftBuyBtn'));
  }
}
