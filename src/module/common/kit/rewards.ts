/*
 * Builds the layout of a single reward and of a scrolling grid of rewards. The grid nests two
 * lists: the scroller repeats a row, and the row repeats the reward cell.
 */
import { label, type Spot, sprite } from '#component/kit/basics';
import { itemCell } from '#component/kit/cells';
import { list, scrollerList } from '#component/kit/lists';
import { node, nodeRef, type Part, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';

/**
 * `props` goes to the cell's component, everything else places the node.
 */
type CellOptions = Spot & { props?: Props<Parts['CommonRewardBaseItem']> };

/** A reward with its name below, for dark ground. */
export const rewardCell = (name: string, { props, ...spot }: CellOptions = {}): Tree => {
  const refs = {
    base_item_node: partRef('BaseItem', 'base_item_node'),
    eff01: partRef('GameSpine', 'eff01'),
    eff02: partRef('GameSpine', 'eff02'),
    itemName: partRef('Label', 'lb_name'),
    conversionNode: nodeRef('conversionNode'),
    rateBg: partRef('GameSprite', 'rateBg'),
    rateLb: partRef('Label', 'rateLb'),
  };
  // The caller's props are spread after the references, so an equal key replaces a reference. The
  // item cell stands between `eff02` and `eff01` in the child order, which puts one effect on each
  // side of it.
  return node(name, { size: [130, 170], ...spot, parts: [part('CommonRewardBaseItem', { ...refs, ...props })] }, [
    node('eff02', { at: [0, 16], parts: [part('GameSpine')] }),
    itemCell('base_item_node', { at: [0, 16], props: { touchEnable: true } }),
    node('eff01', { at: [0, 16], parts: [part('GameSpine')] }),
    label('lb_name', '', { at: [0, -62], size: [124, 30], style: { size: 22, wrap: false } }),
    node('conversionNode', { at: [-34, 66], active: false }, [
      sprite('rateBg', ''),
      label('rateLb', '', { at: [0, 1], style: { size: 21, color: 0xffffff, outline: 3 } }),
    ]),
  ]);
};

/** Rows of rewards; one that isn't full keeps to the middle, and so do few rows. */
export const rewardGrid = (name: string, height: number, more: Part[] = []): Tree => {
  const grid = scrollerList(name, {
    size: [680, height],
    component: 'RewardRow',
    props: { autoFitCenter: true, needPlayAnimation: false },
    item: node('reward_row', { size: [680, 170], parts: [part('RewardRow')] }, [
      list('reward_cells', { item: rewardCell('reward_cell') }),
    ]),
  });
  // Extra parts are appended to a copy, because replacing `parts` would drop those that make the
  // node a scroller list.
  return { ...grid, parts: [...grid.parts!, ...more] };
};
