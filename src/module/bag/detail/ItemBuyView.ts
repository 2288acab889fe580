import { BaseItem } from '#component/item/BaseItem';
import { ListView } from '#component/list/ListView';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { MultOptGroup, MultOptGroupTypes } from '#component/widget/MultOptGroup';
import type { EntityTriple } from '#config/schema/entities';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { timesCosts } from '../../common/timesCosts';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { EntityBrief } from './EntityBrief';

interface Exchange {
  readonly id: number;
  readonly activityCode: number;
}

export interface ItemPurchase {
  /** What one exchange gives, and what it costs. */
  readonly rewards: readonly EntityTriple[];
  readonly costs: readonly EntityTriple[];
  readonly canMaxBuyCount: number;
  readonly hasBuyCount: number;
  readonly btnLabel: string;
  readonly costTip: string;
  readonly limitTip: string;
  readonly ext: Exchange;
  readonly buyFunc: (count: number, ext: Exchange) => void;
}

/** Lets the player exchange something a limited number of times. */
@RefClass
export class ItemBuyView extends BasePanel<ItemPurchase> {
  override skinName = 'resources/prefabs/view/entites/detai/itemBuyPanel';
  private purchase!: ItemPurchase;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_ope', this.buy);
    this.listen(this.chooser, MultOptGroupTypes.NumberChanged, this.showAmounts);
  }

  override updateView(purchase: ItemPurchase): void {
    this.purchase = purchase;
    const { rewards, canMaxBuyCount, btnLabel, costTip, limitTip } = purchase;
    const [first] = timesCosts(rewards, 1);
    const loader = first && EntityDataLoader.Ins.getDataLoader(first);
    this.getElm('brief')!.active = loader !== undefined;
    if (loader) this.part('brief', EntityBrief).data = loader;
    this.label('lb_limit').string = limitTip;
    this.label('lb_cost_tip').string = costTip;
    this.part('btn_ope', CommonButtonComponent).string = btnLabel;
    Object.assign(this.chooser, { min: 1, max: Math.max(1, canMaxBuyCount), num: 1 });
    this.showAmounts();
  }

  private get chooser(): MultOptGroup {
    return this.part('mult_opt_group', MultOptGroup);
  }

  private showAmounts(): void {
    const { rewards, costs } = this.purchase;
    const { num } = this.chooser;
    const gains = timesCosts(rewards, num);
    // A single one stands above already, and tells how many of it come.
    const isOne = gains.length === 1;
    this.getElm('sheet')!.active = !isOne;
    this.part('base_item', BaseItem).isShowNumLabel = isOne;
    if (isOne) this.part('base_item', BaseItem).loader = EntityDataLoader.Ins.getDataLoader(gains[0]) ?? null;
    this.part('gp_reward', ListView).dataProvider = gains;
    this.part('list_cost', ListView).dataProvider = timesCosts(costs, num);
  }

  private buy(): void {
    const { costs, ext, buyFunc } = this.purchase;
    const { num } = this.chooser;
    const sum = costs.map(([type, code, each]): EntityTriple => [type, code, each * num]);
    if (!EntityDataLoader.Ins.checkEnough(sum, true)) return;
    this.close();
    buyFunc(num, ext);
  }
}
