import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { itemLoaderOf } from '#component/item/entities';
import type { IEntityDataLoader } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { RewardEntry } from '../../common/reward/CommonRewardBaseItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HangupBattleResultRewardItem: HangupBattleResultRewardItem;
  }
}

/** A reward that is hidden until its animation starts. */
interface FlyingReward extends RewardEntry {
  /** Number of rewards that fly in before this one. */
  readonly order: number;
}

/** Seconds between the starts of two rewards. Two full rows are complete within a second. */
const START_INTERVAL = 0.045;
/** Seconds that a reward flies to its cell. */
const FLIGHT_SECONDS = 0.28;

/** A reward that flies into its cell. */
@RefClass
export class HangupBattleResultRewardItem extends BaseItemRenderComponent<FlyingReward> {
  base_item: BaseItem | null = null;
  /** Distance above the cell from which the reward comes, in pixels. */
  height = 300;
  /** Seconds until the first reward starts. */
  delay = 0;

  override dataChanged(): void {
    const { data, base_item: cell } = this;
    if (!cell) return;
    cell.loader = itemLoaderOf(data.entityLoader);
    if (data.isHidden) this.fly(cell.node);
    data.isHidden = false;
  }

  private fly(cell: Node): void {
    const target = { y: 0, scale: 1, angle: 0 };
    Object.assign(cell, { y: this.height, scale: 0.3, angle: 90, opacity: 0 });
    const flightTween = tween(cell)
      .delay(this.delay + this.data.order * START_INTERVAL)
      .set({ opacity: 255 })
      .to(FLIGHT_SECONDS, target, { easing: 'outBack' })
      .start();
    this.addCleanup(() => {
      flightTween.stop();
      Object.assign(cell, target, { opacity: 255 });
    });
  }
}

export const createFlyingRewards = (loaders: readonly IEntityDataLoader[]): FlyingReward[] =>
  loaders.map((entityLoader, order) => ({ entityLoader, order, isHidden: true }));
