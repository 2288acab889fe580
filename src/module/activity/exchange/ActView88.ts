/*
 * Turns the diamond offers into rows of the common list, each with its price, weekly limit and
 * purchase button.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ActCommonListView } from '../common/list/ActCommonListView';
import type { ActivityRow } from '../common/list/ActivityRow';
import { swapsOf } from './swaps';

/** Page with gifts that cost diamonds. */
@RefClass
export class ActView88 extends ActCommonListView {
  override code = Code.DiamondGifts;

  override getDataList(): ActivityRow[] {
    // `offer` is taken out of the row's data and stays reachable through the button's callback,
    // which lets the player choose a count.
    return swapsOf(Code.DiamondGifts).map(({ offer, ...swap }) => ({
      ...swap,
      activityCode: this.code,
      price: swap.ext[0],
      count: `每周限购${swap.key}/${swap.max}`,
      btnFunc: () => offer.chooseCount?.(),
    }));
  }
}
