import { bindComponent, itemCell, list, type NodeSpec, node, type Props, renderedBy } from '#component/kit';
import type { ComponentTypes } from '#engine/layout/ComponentTypes';

const CELL_SIZE = 96;
const GAP = 8;

/** A row of rewards that fly in. If `touchEnable` is true, a tap on a reward shows its details. */
export function flyingRewardRow(
  props: Props<ComponentTypes['HangupBattleResultRewardItem']>,
  touchEnable = false,
): NodeSpec {
  const cell = itemCell('base_item', { width: CELL_SIZE, props: { touchEnable } });
  const reward = bindComponent(
    node('reward', { size: [CELL_SIZE, CELL_SIZE] }, [cell]),
    'HangupBattleResultRewardItem',
    { base_item: 'BaseItem' },
    props,
  );
  return renderedBy(
    node('reward_row', { size: [616, CELL_SIZE] }, [list('reward_cells', { gap: GAP, item: reward })]),
    'RewardRow',
  );
}
