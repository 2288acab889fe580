import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { type ComponentSpec, component, type NodeSpec, node, type Props } from '#engine/layout/kit';
import { label, sprite } from './basics';
import { itemCell } from './cells';
import { type ListOptions, list, renderedBy, scrollerList } from './lists';
import { bindComponent, hidden, type NodeOptions, withComponents } from './nodeHelpers';
import { type SheetOptions, sheet } from './sheets';

type RewardListOptions = Omit<ListOptions, 'item'> & { cellScale?: number };

const tappableCell = (scale?: number): NodeSpec => itemCell('reward', { scale, props: { touchEnable: true } });

/** A row of reward cells. A tap on a cell shows its details. */
export const rewardList = (name: string, { cellScale, ...options }: RewardListOptions = {}): NodeSpec =>
  list(name, { gap: 12, ...options, item: tappableCell(cellScale) });

/** A scrolling row of rewards on a sheet, for any number of them. */
export const rewardTray = (
  name: string,
  { size, gap = 10, ...nodeOptions }: SheetOptions & { gap?: number },
): NodeSpec =>
  sheet({ background: 'biscuit', ...nodeOptions, size }, [
    scrollerList(name, {
      size: [size[0] - 24, size[1] - 24],
      type: 'horizontal',
      gap,
      fadesInto: 'biscuit',
      props: { autoFitCenter: true },
      item: tappableCell(),
    }),
  ]);

type CellOptions = Omit<NodeOptions, 'size'> & {
  isNamed?: boolean;
  props?: Props<ComponentTypes['CommonRewardBaseItem']>;
};

/** A reward for dark backgrounds. `isNamed` adds its name below. */
export const rewardCell = (name: string, { isNamed = true, props, ...nodeOptions }: CellOptions = {}): NodeSpec => {
  const y = isNamed ? 16 : 0;
  const scale = typeof nodeOptions.scale === 'number' ? nodeOptions.scale : 1;
  // Font size that compensates for the cell's scale, so that the texts are as large as in cells of normal size.
  const fontSize = 21 / scale;
  const item = node(name, { size: [130, isNamed ? 170 : 148], ...nodeOptions }, [
    node('eff02', { at: [0, y], components: [component('GameSpine')] }),
    itemCell('base_item_node', { at: [0, y], countSize: Math.max(25, fontSize), props: { touchEnable: true } }),
    node('eff01', { at: [0, y], components: [component('GameSpine')] }),
    ...(isNamed
      ? [label('itemName', '', { at: [0, -62], size: [fontSize * 6, fontSize * 1.4], style: { size: fontSize } })]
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
  return bindComponent(item, 'CommonRewardBaseItem', fields, props);
};

/**
 * A scrolling list with rows of rewards. Incomplete rows are centred horizontally. If all rows fit, they are centred
 * vertically.
 */
export const rewardGrid = (name: string, height: number, ...components: ComponentSpec[]): NodeSpec =>
  cellGrid(name, height, rewardCell('reward_cell'), ...components);

/** Like `rewardGrid`, but with any kind of cell. */
export const cellGrid = (name: string, height: number, cell: NodeSpec, ...components: ComponentSpec[]): NodeSpec => {
  const row = node('reward_row', { size: [680, cell.size![1]] }, [list('reward_cells', { item: cell })]);
  const grid = scrollerList(name, {
    size: [680, height],
    fadesInto: 'band',
    props: { autoFitCenter: true, needPlayAnimation: false },
    item: renderedBy(row, 'RewardRow'),
  });
  return withComponents(grid, ...components);
};
