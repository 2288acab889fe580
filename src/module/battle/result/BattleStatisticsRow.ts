import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { BattleStatisticsItemVo } from './statistics';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleStatisticsRow: BattleStatisticsRow;
  }
}

type UnitStatistics = BattleStatisticsItemVo | undefined;

/** Row that compares two units of the same rank: the best of each side, the second-best of each side, and so on. */
@RefClass
export class BattleStatisticsRow extends ListItemRenderComponent<
  readonly [left: UnitStatistics, right: UnitStatistics]
> {
  unit_l(): BoundValues {
    return { data: this.data[0], active: this.data[0] !== undefined };
  }

  unit_r(): BoundValues {
    return { data: this.data[1], active: this.data[1] !== undefined };
  }
}
