/*
 * Adapts the shared purchase panel to the honor pass by setting its skin, its code and the hero it
 * shows.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getNextHeroLevel } from '#rules/activities/honor';
import { PassPanel } from './PassPanel';

/** Sells the paid rewards of the honor pass. */
@RefClass
export class ActView303Reward extends PassPanel<Code.HonorOrder> {
  override readonly skinName = 'activity/prefabs/views/ActView303Reward';
  override code = Code.HonorOrder;

  /**
   * Without a further hero level, the default hero of PassPanel is shown.
   */
  protected override get heroCode(): number {
    return getNextHeroLevel(this.data?.level ?? 0)?.heroCode ?? super.heroCode;
  }
}
