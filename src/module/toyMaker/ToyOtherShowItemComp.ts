/*
 * Supplies a list cell with the texts for one prize: its name with the amount, and its chance.
 */
import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { formatChance, type Prize } from './prizes';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyOtherShowItemComp: ToyOtherShowItemComp;
  }
}

/** Prize that isn't a toy, with its chance. */
@RefClass
export class ToyOtherShowItemComp extends ListItemRenderComponent<Prize> {
  attrName(): BoundValues {
    const { name, num } = this.data.loader;
    return { string: `${name}×${NumberFormatUtils.formatNumStyle1(num)}` };
  }

  /**
   * Wraps the prize in an array because formatChance adds up the chances of a group. A chance of
   * 0.125 gives 12.5%.
   */
  chance(): BoundValues {
    return { string: formatChance([this.data]) };
  }
}
