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
      fadesInto: 'biscuit',
      props: { autoFitCenter: true },
      item: cell(),
    }),
  ]);

type CellOptions = Omit<Spot, 'size'> & { isNamed?: boolean; props?: Props<Parts['CommonRewardBaseItem']> };

/** A reward for dark ground, with its name below where they differ. */
export const rewardCell = (name: string, { isNamed = true, props, ...spot }: CellOptions = {}): Tree => {
  const y = isNamed ? 16 : 0;
  const scale = typeof spot.scale === 'number' ? spot.scale : 1;
  // Words are as large as in cells of the usual size.
  const letters = 21 / scale;
  const item = node(name, { size: [130, isNamed ? 170 : 148], ...spot }, [
    node('eff02', { at: [0, y], parts: [part('GameSpine')] }),
    itemCell('base_item_node', { at: [0, y], countSize: Math.max(25, letters), props: { touchEnable: true } }),
    node('eff01', { at: [0, y], parts: [part('GameSpine')] }),
    ...(isNamed
      ? [label('itemName', '', { at: [0, -62], size: [letters * 6, letters * 1.4], style: { size: letters } })]
      : []),
    hidden(
      node('conversionNode', { at: [-32, y + 55] }, [
        sprite('rateBg', ''),
        label('rateLb', '', { at: [0, 1], style: { size: 25, color: 0xffffff, outline: 3 } }),
      ]),
    ),
  ]);
  const fields = {
    base_item_node: 'BaseItem',
    eff01: 'GameSpine',
    eff02: 'GameSpine',
    ...(isNamed && { itemName: 'Label' as const }),
    conversionNode: 'Node',
    rateBg: 'GameSprite',
    rateLb: 'Label',
  } as const;
  return wired(item, 'CommonRewardBaseItem', fields, props);
};

/** Rows of rewards; one that isn't full keeps to the middle, and so do few rows. */
export const rewardGrid = (name: string, height: number, ...more: Part[]): Tree =>
  cellGrid(name, height, rewardCell('reward_cell'), ...more);

/** The same with cells of one's own. */
export const cellGrid = (name: string, height: number, cell: Tree, ...more: Part[]): Tree => {
  const row = node('reward_row', { size: [680, cell.size![1]] }, [list('reward_cells', { item: cell })]);
  const grid = scrollerList(name, {
    size: [680, height],
    fadesInto: 'band',
    props: { autoFitCenter: true, needPlayAnimation: false },
    item: shownBy(row, 'RewardRow'),
  });
  return withParts(grid, ...more);
};
