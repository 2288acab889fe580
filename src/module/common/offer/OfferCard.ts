/*
 * Turns the data of a list item into an offer and shows it as a card that can be tapped to buy.
 * Subclasses say how an offer is made from the data; `dataChanged` then derives all visible states
 * from it and keeps it for the purchase.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { toRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { type Offer, priceOf, remainingPurchases } from './Offer';
import { purchase } from './purchase';

/** Card of an offer: goods, price and remaining number, or why the offer isn't available. A tap buys it. */
@RefClass
export abstract class OfferCard<D = unknown> extends BaseItemRenderComponent<D> {
  /**
   * A layout may leave out any of these nodes, as each is checked for null before use.
   */
  baseItemNode: BaseItem | null = null;
  lab_name: Label | null = null;
  /** Shows the price. */
  node_purchase: ColorCostBtnComponent | null = null;
  lb_limit: Label | null = null;
  /** Shown while the offer isn't available, with the reason. */
  gone: Node | null = null;
  lb_gone: Label | null = null;
  /** Shown when the player has reached the purchase limit. */
  sold: Node | null = null;

  protected offer!: Offer;

  protected abstract createOffer(data: D): Offer;

  override onLoad(): void {
    this.touchEnable = true;
  }

  override dataChanged(): void {
    const offer = this.createOffer(this.data);
    const { rewards, limit, lock } = offer;
    // Only the first reward is shown, even if the offer has several.
    const [reward] = rewards.map(toRecord);
    const remaining = remainingPurchases(offer);
    // Sold out and locked both count as unavailable, but only a sold-out card hides its item and
    // shows `sold`.
    const isUnavailable = remaining === 0 || lock !== undefined;
    this.offer = offer;
    if (this.baseItemNode) {
      this.baseItemNode.data = reward ?? null;
      this.baseItemNode.node.active = remaining > 0;
      if (this.lab_name) this.lab_name.string = this.baseItemNode.loader?.name ?? '';
    }
    if (this.node_purchase) this.node_purchase.price = priceOf(offer);
    for (const component of [this.lab_name, this.node_purchase]) if (component) component.node.active = !isUnavailable;
    // With a maximum of 5 and 2 bought this reads 剩3; without a limit it stays empty.
    if (this.lb_limit) this.lb_limit.string = limit && !isUnavailable ? `剩${remaining}` : '';
    if (this.gone) this.gone.active = isUnavailable;
    // Sold out takes precedence over a lock.
    if (this.lb_gone) this.lb_gone.string = remaining === 0 ? '已售罄' : (lock?.unlockHint ?? '');
    if (this.sold) this.sold.active = remaining === 0;
  }

  override onTouch(): void {
    this.purchase();
  }

  purchase(): void {
    // Calls the imported function, not this method. The button must be on the card's own node.
    purchase(this.offer, this.getComponent(GameButton)!);
  }
}
