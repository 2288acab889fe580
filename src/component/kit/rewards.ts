import { node, type Part, type Props, part, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import { label, sprite } from './basics';
import { itemCell } from './cells';
import { type ListOptions, list, scrollerList, shownBy } from './lists';
import { type SheetOptions, sheet } from './sheets';
import { hidden, type Spot, wired, withParts } from './tree';

type RewardListOptions = Omit<ListOptions, 'item'> & { cellScale?: number };

const cell = (scale?: number): Tree => itemCell('reward', { scale, props: { touchEnable: true } });

/** Cells side by side; a tap on one tells more. */
export const rewardList = (name: string, { cellScale, ...options }: RewardListOptions = {}): Tree =>
  list(name, { gap: 12, ...options, item: cell(cellScale) });

/** The same on a sheet, for any number. */
export const rewardTray = (name: string, { size, gap = 10, ...spot }: SheetOptions & { gap?: number }): Tree =>
  sheet({ ground: 'biscuit', ...spot, size }, [
    scrollerList(name, {
      size: [size[0] - 24, size[1] - 24],
      type: 'horizontal',
      gap,
      props: { autoFitCenter: true },
      item: cell(),
    }),
  ]);

type CellOptions = Spot & { props?: Props<Parts['CommonRewardBaseItem']> };

/** A reward with its name below, for dark ground. */
export const rewardCell = (name: string, { props, ...spot }: CellOptions = {}): Tree => {
  const item = node(name, { size: [130, 170], ...spot }, [
    node('eff02', { at: [0, 16], parts: [part('GameSpine')] }),
    itemCell('base_item_node', { at: [0, 16], props: { touchEnable: true } }),
    node('eff01', { at: [0, 16], parts: [part('GameSpine')] }),
    label('itemName', '', { at: [0, -62], size: [124, 30], style: { size: 22 } }),
    hidden(
      node('conversionNode', { at: [-34, 66] }, [
        sprite('rateBg', ''),
        label('rateLb', '', { at: [0, 1], style: { size: 21, color: 0xffffff, outline: 3 } }),
      ]),
    ),
  ]);
  const fields = {
    base_item_node: 'BaseItem',
    eff01: 'GameSpine',
    eff02: 'GameSpine',
    itemName: 'Label',
    conversionNode: 'Node',
    rateBg: 'GameSprite',
    rateLb: 'Label',
  } as const;
  return wired(item, 'CommonRewardBaseItem', fields, props);
};

/** Rows of rewards; one that isn't full keeps to the middle, and so do few rows. */
export const rewardGrid = (name: string, height: number, ...more: Part[]): Tree => {
  const row = node('reward_row', { size: [680, 170] }, [list('reward_cells', { item: rewardCell('reward_cell') })]);
  const grid = scrollerList(name, {
    size: [680, height],
    props: { autoFitCenter: true, needPlayAnimation: false },
    item: shownBy(row, 'RewardRow'),
  });
  return withParts(grid, ...more);
};
