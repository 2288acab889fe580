/*
 * Renders one offer of the market and starts its purchase. `dataChanged` fills the nodes from the
 * offer, and a tap opens a pop-up with the details. The pop-up does not buy by itself: it sends
 * the offer's ID through `HeroArtifactModule`, and the row with that ID calls `purchase`, just as
 * its own price button does.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { toRecord } from '#config/schema/entities';
import { UIMgr } from '#core/manager/UIMgr';
import { BTN_COLOR } from '#define/Button';
import { SHOP_ITEM_BG_FRAME_COLOR } from '#define/Quality';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BtnEventType } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { UILayerType } from '#extension/view/layers';
import { HeroArtifactEventType, HeroArtifactModule } from '../../gear/HeroArtifactModule';
import type { ExchangeDetails } from './ActView122_item_BuyVIew';
import { buySwap, type Swap } from './swaps';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView122Item: ActView122Item;
  }
}

/** An offer of the market. A tap on it shows details, and its price button buys it. */
@RefClass
export class ActView122Item extends BaseItemRenderComponent<Swap> {
  baseItemNode: BaseItem | null = null;
  frame: GameSprite | null = null;
  lab_name: Label | null = null;
  limitLb: Label | null = null;
  node_purchase: ColorCostBtnComponent | null = null;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override onEnable(): void {
    if (this.node_purchase) this.listen(this.node_purchase, BtnEventType.OnTouchTap, this.purchase);
    // The event reaches all rows that listen, so the ID picks the one to buy. A row without data
    // ignores it.
    this.listen(HeroArtifactModule.Ins, HeroArtifactEventType.BuyToyInActView122, (_, [id]) => {
      if (id === this.data?.id) this.purchase();
    });
  }

  override dataChanged(): void {
    const { baseItemNode, frame, lab_name, limitLb, node_purchase } = this;
    const { rewards, ext, status, key, max } = this.data;
    const canBuy = status === REWARD_STATUS.CANBUY;
    if (baseItemNode) {
      // Shows just the first reward. The data must be set before `loader` is read, so that name
      // and color belong to the new item and not to the one shown before.
      [baseItemNode.data] = rewards.map(toRecord);
      const { name = '', color = 0 } = baseItemNode.loader ?? {};
      if (lab_name) lab_name.string = name;
      frame?.replace(SHOP_ITEM_BG_FRAME_COLOR[color] ?? '');
    }
    if (limitLb) limitLb.string = `限购:${key}/${max}`;
    // Returns this late so that a row without a price button still gets its name, frame and limit.
    if (!node_purchase) return;
    [node_purchase.cost] = ext.map(toRecord);
    node_purchase.string = canBuy ? '兑换' : '已兑换';
    node_purchase.color = canBuy ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
  }

  override onTouch(): void {
    const [data] = this.data.rewards.map(toRecord);
    const [cost] = this.data.ext.map(toRecord);
    // `pos` is the row's rectangle on the screen, passed along for placing the pop-up.
    const goods: ExchangeDetails = { data, id: this.data.id, cost, pos: this.node.worldRect() };
    UIMgr.Ins.openByName('ActView122_item_BuyVIew', UILayerType.View, goods);
  }

  purchase(): void {
    if (this.node_purchase) buySwap(this.data, this.node_purchase);
  }
}
