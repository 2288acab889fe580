/*
 * Runs the sale part of a window: it keeps the code of the item on sale, takes the number from the
 * chooser and redraws the prices when that number changes. `open` has to run before `sell`,
 * because it stores the code that the request carries.
 */
import type { ListView } from '#component/list/ListView';
import { type MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import type { EntityTriple } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { multiplyAmounts } from '../../common/multiplyAmounts';
import { BagProxy } from '../BagProxy';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ItemSale: ItemSale;
  }
}

/**
 * A nullish parse result becomes an empty list.
 */
export const salePriceOf = (code: number): readonly EntityTriple[] => Json.parse(ItemLO.get(code)?.sellRewards) ?? [];

/** Lets the player choose how many of an item to sell, and shows the price. */
@RefClass
export class ItemSale extends BaseComponent {
  chooser: MultOptGroup | null = null;
  prices: ListView | null = null;
  private code = 0;

  open(code: number): void {
    this.code = code;
    this.node.active = true;
    // Starts over at 1, so that the number chosen for the previous item isn't kept.
    if (this.chooser) this.chooser.num = 1;
    // Called directly because the code can change while the number stays at 1.
    this.showPrices();
  }

  set ownedAmount(owned: number) {
    if (this.chooser) this.chooser.max = owned;
  }

  sell(onEnd: OnEnd): void {
    const message = { code: this.code, num: this.chooser?.num };
    BagProxy.Ins.SellPropRequest(message, [], onEnd);
  }

  override onEnable(): void {
    if (this.chooser) this.listen(this.chooser, MultOptGroupTypes.NumberChanged, this.showPrices);
  }

  private showPrices(): void {
    // Without a chooser, the price of a single piece is shown.
    if (this.prices) this.prices.dataProvider = multiplyAmounts(salePriceOf(this.code), this.chooser?.num ?? 1);
  }
}
