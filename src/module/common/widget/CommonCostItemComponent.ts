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
  /** Amount to show as owned. Set this if the player can't pay with everything that they own. */
  readonly owned?: number;
}

/** Cell of a cost, with the owned and the needed amount. */
@RefClass
export class CommonCostItemComponent extends BaseItemRenderComponent<CostEntry | null> {
  base_item: BaseItem | null = null;
  costTxt: RichText | null = null;

  override dataChanged(): void {
    const { data, base_item, costTxt } = this;
    const loader = data ? EntityDataLoader.Ins.getDataLoader(data) : undefined;
    if (base_item) base_item.loader = loader ?? null;
    if (!costTxt) return;
    costTxt.string = loader ? formatOwnedAndNeeded(data?.owned ?? loader.hasNum, loader.num) : '';
  }
}

/** Formats the owned and the needed amount, such as "3/12". An insufficient amount is red. */
export function formatOwnedAndNeeded(owned: number, needed: number): string {
  const [ownedText, neededText] = [owned, needed].map(NumberFormatUtils.formatNumStyle1);
  return `${owned < needed ? `<color=#ff5c73>${ownedText}</color>` : ownedText}/${neededText}`;
}
