import { itemCell, list, node, type Props, shownBy, type Tree, wired } from '#component/kit';
import type { Parts } from '#engine/layout/Parts';

const CELL = 96;
const GAP = 8;

/** Rewards side by side that come flying. With `touchEnable` a tap on one tells more. */
export function flyingRow(props: Props<Parts['HangupBattleResultRewardItem']>, touchEnable = false): Tree {
  const cell = itemCell('base_item', { width: CELL, props: { touchEnable } });
  const reward = wired(
    node('reward', { size: [CELL, CELL] }, [cell]),
    'HangupBattleResultRewardItem',
    { base_item: 'BaseItem' },
    props,
  );
  return shownBy(
    node('reward_row', { size: [616, CELL] }, [list('reward_cells', { gap: GAP, item: reward })]),
    'RewardRow',
  );
}
