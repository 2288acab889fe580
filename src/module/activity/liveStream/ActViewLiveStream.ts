/*
 * Runs the shop page of the live stream: a strip of goods, details of the selected one, and a room
 * where the host presents it. Activity data arrives in `updateView`, which compares the id of the
 * goods set with the last one and then shows the first goods, plays a change of goods or just
 * refreshes the cards. Taps and the end of a scroll both lead to `select`, which keeps strip,
 * details, host and spoken lines on the same index. While goods are being changed `rewardsList` is
 * empty, and the handlers rely on that to refuse purchases and selections. Answers to purchases
 * and gifts come back through `commonOperationHandle`.
 */
import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { ScrollEvent, ScrollView } from '#engine/scroll/ScrollView';
import { tween } from '#engine/tween/Tween';
import { Json } from '#extension/collection/Json';
import { UIUtils } from '#extension/effect/UIUtils';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/activities/liveStream';
import { helpHandler } from '../../common/help/helpHandler';
import { priceOf } from '../../common/offer/Offer';
import { purchase } from '../../common/offer/purchase';
import { ResourseBarItemComponent } from '../../common/resource/ResourseBarItemComponent';
import { ownedAmount } from '../../entity/ownedAmount';
import { PlayerModule } from '../../player/PlayerModule';
import type { ActivityAnswer, ActivityRequest } from '../common/ActivityModuleEventType';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import type { StreamCard } from './ActViewLiveStreamComp';
import './ActViewLiveStreamComp';
import { ActViewLiveStreamPreview } from './ActViewLiveStreamPreview';
import { FeeBar } from './FeeBar';
import { GoodsDetail } from './GoodsDetail';
import { LiveRoom } from './LiveRoom';
import './LiveStreamBag';
import { LiveStreamList } from './LiveStreamList';
import { LiveStreamNews } from './LiveStreamNews';
import { createRefreshOffer, getCookedDishes, getStreamGoods, type StreamGoods } from './liveGoods';

/** Seconds for which a sentence of the host is shown. */
const HOST_LINE_TIME = 6;
/** Seconds from the start of a gift's effect until the player's reward is shown. */
const GIFT_TIME = 2.3;

/**
 * Seconds for which taps are ignored after the goods have changed, because the player may have aimed at the old goods.
 */
const IGNORE_TAPS_TIME = 0.8;

const HELP_TEXTS = [
  '欢迎来到直播间，本直播间经官方授权，所卖物品均为正品，品质保证，价格实惠，值得入手。',
  '1. 每天零点上新八件商品，也可以花费钻石刷新。',
  '2. 每次购买都会附赠一份料理，使用它就能给主播送上礼物。',
];

/** Live stream that sells eight goods. The host holds up the selected one. */
@RefClass
export class ActViewLiveStream extends ActivityBaseView<Code.LiveRefreshShop> {
  override readonly skinName = 'activity/prefabs/views/ActViewLiveStream';
  override isOpaque = true;
  override code = Code.LiveRefreshShop;

  private readonly _onHelpBtnHandler = helpHandler({ content: HELP_TEXTS });
  /**
   * Goods in the order of the strip. Empty before the first data and during a change of goods,
   * which blocks buying, refreshing and selecting.
   */
  private rewardsList: readonly StreamGoods[] = [];
  private _curSelectIndex = 0;
  /** Id of the shown set of goods. Each refresh of the goods changes the id, which is 0 when the view opens. */
  private goodsSetId = 0;
  /**
   * True from the start of a scroll until it ends or the goods change. Buying is blocked
   * meanwhile, because the selection follows only when the strip stops.
   */
  private isScrolling = false;
  private frameTimer = 0;

  private get room(): LiveRoom {
    return this.component('room', LiveRoom);
  }

  private get goodsStrip(): LiveStreamList {
    return this.component('goods_strip', LiveStreamList);
  }

  /**
   * Resets what an earlier opening left behind. With `goodsSetId` at 0, the next update shows the
   * goods directly instead of playing the change animation.
   */
  override initRunData(...args: Parameters<ActivityBaseView['initRunData']>): void {
    super.initRunData(...args);
    this.goodsSetId = 0;
    this.isScrolling = false;
    this.clickCloseHandler();
  }

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    this.onTap('btn_help', this._onHelpBtnHandler);
    this.onTap('btn_refresh', this._onRefreshBtnHandler);
    this.onTap('btn_ope', this._onBuyBtnHandler);
    this.onTap('btn_preview', this.clickPreviewHandler);
    this.onTap('btn_bag', () => this.showBag(true));
    this.onTap('close_btn', this.clickCloseHandler);
    this.onTap('touch', this.clickCloseHandler);
    this.goodsStrip.addItemTapEvent((index) => this._onItemTapCB(index));
    this.listen(this.goodsStrip.node, ScrollEvent.Begin, this._onScrollBegin);
    this.listen(this.goodsStrip.node, ScrollEvent.End, this._onScrollEnd);
  }

  /**
   * Runs for each update of the activity data, including updates that leave the set of goods as it
   * was.
   */
  override updateView(...args: Parameters<ActivityBaseView['updateView']>): void {
    super.updateView(...args);
    // The previous id is read here because `goodsSetId` is overwritten before the comparison
    // below.
    const { info, data, goodsSetId: previousGoodsSetId } = this;
    if (!info?.config || !data) {
      this.logError('没有活动数据，code:', this.code);
      return;
    }
    this.showRefreshCost();
    // The dot appears if the player owns at least one of the cooked dishes.
    this.node('bag_dot').active = getCookedDishes().some(({ dish }) => ownedAmount(dish) > 0);
    this.goodsSetId = data.roll;
    if (previousGoodsSetId === 0) this.showNewGoods();
    else if (previousGoodsSetId !== data.roll) this.changeGoods();
    else if (this.rewardsList.length) this.updateReward();
  }

  /** Stops news and animations while another view covers this one. */
  override onVisibleChange(): void {
    this.component('news', LiveStreamNews).enabled = this.visible;
    // Deactivating the room also finishes a running change of goods, because `LiveRoom.onDisable`
    // calls the pending callback.
    this.room.node.active = this.visible;
  }

  /**
   * Handles the answer to a purchase or a gift. Both send an `id`, which is looked up among the
   * gifts and among the shown goods. Either one adds a news record, but only a gift closes the bag
   * and plays the reward animation.
   */
  override commonOperationHandle(
    _type: unknown,
    [[request], answer]: [readonly [ActivityRequest], ActivityAnswer],
  ): void {
    const { id = 0 } = Json.parse<{ id?: number }>(request.jsonArgs) ?? {};
    const gift = giftOf(id);
    const goods = this.rewardsList.find(({ key }) => key === id)?.reward[0];
    const { name = '' } = PlayerModule.Ins.playerInfo ?? {};
    if (gift || goods) this.component('news', LiveStreamNews).showRecord({ name, goods, gift });
    if (!gift) return;
    this.showBag(false);
    // The empty delay holds back the reward until the gift's effect has had its time.
    this.playRewardAnimation(answer, tween(this.root!).delay(GIFT_TIME));
  }

  _onItemTapCB(index: number): void {
    // Ignores the goods that are already selected, so the host doesn't present them again, and any
    // index without goods, such as every index during a change.
    if (index !== this._curSelectIndex && this.rewardsList[index]) this.select(index);
  }

  _onScrollBegin(): void {
    this.isScrolling = true;
  }

  /** Selects the goods at which the strip has stopped. */
  _onScrollEnd(): void {
    // After `changeGoods` has cleared the flag, a late end event must not select anything.
    if (!this.isScrolling) return;
    this.isScrolling = false;
    this._onItemTapCB(this.goodsStrip.selectedIndex);
  }

  _onBuyBtnHandler(): void {
    const goods = this.rewardsList[this._curSelectIndex];
    // During a scroll the strip may already show other goods than the selected ones, so a tap
    // could buy the wrong thing.
    if (goods && !this.isScrolling) purchase(goods.offer, this.getButton('btn_ope'));
  }

  _onRefreshBtnHandler(): void {
    const offer = createRefreshOffer();
    // The empty list during a change prevents a second paid refresh before the new goods are
    // visible.
    if (offer && this.rewardsList.length) purchase(offer, this.getButton('btn_refresh'));
  }

  clickPreviewHandler(): void {
    UIMgr.Ins.open(ActViewLiveStreamPreview, UILayerType.View, { activityCode: this.code });
  }

  clickCloseHandler(): void {
    this.showBag(false);
  }

  private showBag(on: boolean): void {
    // `touch` is switched together with the bag, and a tap on it closes the bag.
    for (const name of ['ActViewLiveStreamRefresh', 'touch']) this.node(name).active = on;
  }

  /** Replaces the goods after midnight or a refresh. Nothing can be bought until the new ones appear. */
  private changeGoods(): void {
    // Must be emptied before the animation starts, since the buttons stay tappable while it plays.
    this.rewardsList = [];
    // Ends a drag of the strip.
    this.isScrolling = false;
    this.component('goods_strip', ScrollView).enabled = false;
    // This callback also runs if the view closes during the animation, so it checks whether the view is still open.
    this.room.changeGoods(() => {
      // Without this check, a closed view would load goods and start the timer of `LoopFrame`
      // again.
      if (!this.openingToken) return;
      this.showNewGoods();
      pointer.ignoreTouches(this.node('stall'), IGNORE_TAPS_TIME);
    });
  }

  /**
   * Starts again at the first goods. Both indexes are reset before `updateReward`, which marks the
   * selected card and fills in the details from `_curSelectIndex`.
   */
  private showNewGoods(): void {
    this.component('goods_strip', ScrollView).enabled = true;
    this.goodsStrip.selectedIndex = 0;
    this._curSelectIndex = 0;
    this.updateReward();
    this.presentGoods();
  }

  /**
   * Reads the goods again and rebuilds all cards. The selected card is marked from
   * `_curSelectIndex`, so a purchase doesn't move the selection. The host isn't involved, so he
   * doesn't repeat his animation.
   */
  private updateReward(): void {
    this.rewardsList = getStreamGoods();
    this.component('goods_strip', ListView).dataProvider = this.rewardsList.map(
      ({ reward, discount, remaining, isBargain, offer }, index): StreamCard => ({
        info: toRecord(reward[0]),
        index,
        discount,
        limit: remaining,
        quality: isBargain,
        offer,
        isSelect: index === this._curSelectIndex,
      }),
    );
    this.showItemInfo();
  }

  private select(index: number): void {
    const list = this.component('goods_strip', ListView);
    // The old card is deselected while `_curSelectIndex` still points to it.
    list.setItemSelect(this._curSelectIndex, false);
    list.setItemSelect(index, true);
    this._curSelectIndex = index;
    this.showItemInfo();
    this.presentGoods();
  }

  private presentGoods(): void {
    this.room.presentGoods(this.rewardsList[this._curSelectIndex].reward[0]);
    this.LoopFrame();
  }

  private showItemInfo(): void {
    this.component('stall', GoodsDetail).show(this.rewardsList[this._curSelectIndex]);
  }

  private showRefreshCost(): void {
    const offer = createRefreshOffer()!;
    // Only the first price entry is shown. An offer without a price gives zeros.
    const [[type, code, num] = [0, 0, 0]] = priceOf(offer);
    UIUtils.setGrey(this.node('btn_refresh'), offer.lock !== undefined);
    this.component('costBar', FeeBar).setData({ type, code, num });
    this.component('money', ResourseBarItemComponent).setData({ type, code, hasWay: true });
  }

  /** Shows what the host says about the selected goods, and another sentence every `HOST_LINE_TIME` seconds. */
  LoopFrame(): void {
    // Without this, each selection would add another timer and the sentences would change too
    // often.
    this.clearShowFrameTimer();
    this._updateIntroductionLabel();
    this.frameTimer = this.runEvery(HOST_LINE_TIME, this._updateIntroductionLabel);
  }

  clearShowFrameTimer(): void {
    this.stopTimer(this.frameTimer);
  }

  _updateIntroductionLabel(): void {
    const lines = this.info?.config?.[2] ?? [];
    const { lineIndexes = [] } = this.rewardsList[this._curSelectIndex] ?? {};
    this.label('item_introduction').string = lines[Math.floor(Math.random() * lineIndexes.length)] ?? '';
  }
}
