/*
 * Shows what is for sale and leaves the choice of a count and the purchase to CountPanel. Opening
 * the panel stores the params, fills in the target and passes on an offer made from those params.
 * The price is then worked out from that offer and the chosen count.
 */
import { BaseItem } from '#component/item/BaseItem';
import { CarrierPup } from '#component/widget/CarrierPup';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { CountPanel } from '../offer/CountPanel';
import { createDailyOffer, type DailyPurchaseOptions } from '../offer/createDailyOffer';
import { priceOf } from '../offer/Offer';

/** Lets the player buy something several times at once. */
@RefClass
export class CommonBuyTimesPanel extends CountPanel<DailyPurchaseOptions> {
  override readonly skinName = 'resources/prefabs/view/common/commonBuyTimesSkin';
  protected override readonly buyButtonName = 'costBtn';
  protected override readonly countChooserName = 'numChooseGroup';
  private params!: DailyPurchaseOptions;

  override updateView(params: DailyPurchaseOptions): void {
    this.params = params;
    const { itemCfg, itemName } = params;
    // Overrides any count in the config, so the target stands for a single unit.
    const loader = itemCfg && EntityDataLoader.Ins.getDataLoader({ ...itemCfg, num: 1 });
    // The item's own name wins over itemName; with neither, the text becomes '---'.
    const name = loader?.name ?? itemName;
    this.component('targetItem', BaseItem).loader = loader ?? null;
    this.node('targetItem').active = loader !== undefined;
    this.component('porter', CarrierPup).goods = loader;
    this.label('tipsTxt').string = name ? `兑换${name}` : '---';
    this.showOffer(createDailyOffer(params));
  }

  protected override showPrice(): void {
    this.component('costBtn', ColorCostBtnComponent).price = priceOf(this.offer, this.countChooser.num);
    // If `now` returns a value without bottom_tips, the tip is hidden; the one in params isn't
    // used instead.
    const { bottom_tips } = this.params.now?.() ?? this.params;
    const tips = this.component('bottom_tipsTxt', RichText);
    tips.string = bottom_tips ?? '';
    tips.node.active = bottom_tips !== undefined;
  }
}
