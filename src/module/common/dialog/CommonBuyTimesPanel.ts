import { BaseItem } from '#component/item/BaseItem';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import { Porter } from '#component/widget/Porter';
import { mostPurchases, priceOf } from '#config/buyTimes';
import type { EntityRecord } from '#config/schema/entities';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';

export interface BuyTimes {
  /** What is bought. */
  readonly itemCfg?: Pick<EntityRecord, 'type' | 'code'>;
  /** Says it where it is no item. */
  readonly itemName?: string;
  /** Without it there is no limit. */
  readonly maxBuyNum?: number;
  readonly hasBuyNum?: number;
  readonly bottom_tips?: string;
  /** Whose purchases these are: the table of prices knows them by the module. */
  readonly moduleId: number;
  readonly buyFunc: (count: number) => void;
}

/** Lets the player buy something several times at once. */
@RefClass
export class CommonBuyTimesPanel extends BasePanel<BuyTimes> {
  override skinName = 'resources/prefabs/view/common/commonBuyTimesSkin';
  private params!: BuyTimes;
  private maxNum = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('costBtn', this.buy);
    this.listen(this.chooser, MultOptGroupTypes.NumberChanged, this.showPrice);
  }

  override updateView(params: BuyTimes): void {
    this.params = params;
    const { itemCfg, itemName, moduleId, bottom_tips, maxBuyNum = Number.MAX_VALUE, hasBuyNum = 0 } = params;
    const loader = itemCfg && EntityDataLoader.Ins.getDataLoader({ ...itemCfg, num: 1 });
    const name = loader?.name ?? itemName;
    this.part('targetItem', BaseItem).loader = loader ?? null;
    this.getElm('targetItem')!.active = loader !== undefined;
    this.part('porter', Porter).goods = loader;
    this.label('tipsTxt').string = name ? `兑换${name}` : '---';
    const tips = this.part('bottom_tipsTxt', RichText);
    tips.string = bottom_tips ?? '';
    tips.node.active = bottom_tips !== undefined;
    const price = priceOf(moduleId, hasBuyNum, 1);
    const owned = price ? (EntityDataLoader.Ins.getDataLoader(price)?.hasNum ?? 0) : 0;
    this.maxNum = mostPurchases(moduleId, maxBuyNum, hasBuyNum, owned);
    Object.assign(this.chooser, { min: 1, max: Math.max(1, this.maxNum), num: 1 });
    this.showPrice();
  }

  private get chooser(): MultOptGroup {
    return this.part('numChooseGroup', MultOptGroup);
  }

  private get price(): EntityRecord | undefined {
    const { moduleId, hasBuyNum = 0 } = this.params;
    return priceOf(moduleId, hasBuyNum, this.chooser.num);
  }

  private showPrice(): void {
    this.part('costBtn', ColorCostBtnComponent).cost = this.price;
  }

  private buy(): void {
    const { price, chooser, params } = this;
    const { maxBuyNum = Number.MAX_VALUE, hasBuyNum = 0, buyFunc } = params;
    if (!price || hasBuyNum >= maxBuyNum) {
      PopMgr.Ins.refuse('暂时无法兑换');
      return;
    }
    const { type, code, num = 0 } = price;
    if (!EntityDataLoader.Ins.checkEnough([[type, code, num]], true, EntityGetWayType.Text)) return;
    this.close();
    buyFunc(chooser.num);
  }
}
