import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { RichText } from '#engine/text/RichText';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonCostItemComponent: CommonCostItemComponent;
  }
}

export interface CostEntry extends EntityRecord {
  /** How many the player can pay with, where that is not all there are. */
  readonly owned?: number;
}

/** A cost: its cell, and how many of how many the player has. */
@RefClass
export class CommonCostItemComponent extends BaseItemRenderComponent<CostEntry | null> {
  base_item: BaseItem | null = null;
  costTxt: RichText | null = null;

  override dataChanged(): void {
    const { data, base_item, costTxt } = this;
    const loader = data ? EntityDataLoader.Ins.getDataLoader(data) : undefined;
    if (base_item) base_item.loader = loader ?? null;
    if (!costTxt) return;
    costTxt.string = loader ? amountOf(data?.owned ?? loader.hasNum, loader.num) : '';
  }
}

/** "3/12"; what doesn't suffice is red. */
export function amountOf(owned: number, needed: number): string {
  const [has, needs] = [owned, needed].map(NumberFormatUtils.formatNumStyle1);
  return `${owned < needed ? `<color=#ff5c73>${has}</color>` : has}/${needs}`;
}
