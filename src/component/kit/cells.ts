import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import {
  type ComponentSpec,
  component,
  componentRef,
  type NodeSpec,
  node,
  nodeRef,
  type Props,
} from '#engine/layout/kit';
import { label, sprite, TEXT_COLORS } from './basics';
import { bindComponent, hidden, type NodeOptions, withComponents } from './nodeHelpers';
import { row } from './rowAndColumn';

/** Style of light text with a dark outline, for texts on pictures. */
const outlinedTextStyle = (size: number) => ({
  fontSize: size,
  color: 0xffffff,
  outlineWidth: size * 0.15,
  outlineColor: TEXT_COLORS.outline,
});

/** A row of up to five stars, centred at its position. */
export const stars = (name: string, nodeOptions: NodeOptions = {}): NodeSpec => {
  const names = [0, 1, 2, 3, 4].map((index) => `star${index}`);
  const pictures = names.map((star) => sprite(star, ''));
  const refs = { row: componentRef('Arrangement', name), stars: names.map((star) => componentRef('GameSprite', star)) };
  return withComponents(row(name, { gap: -10, ...nodeOptions }, pictures), component('HeroStarComponent', refs));
};

/** Smallest font size that is easy to read. */
const MIN_FONT_SIZE = 20;

/** Names of the component classes that can render an item cell. */
type CellClassName = {
  [K in keyof ComponentTypes]: ComponentTypes[K] extends ComponentTypes['BaseItem'] ? K : never;
}[keyof ComponentTypes];

export interface CellOptions<K extends CellClassName> extends Omit<NodeOptions, 'size'> {
  /**
   * Component class of the cell, `BaseItem` by default. Other classes may need additional nodes, which are passed as
   * `more`.
   */
  type?: K;
  /** Whether to use the large style, 168 pixels wide instead of 112. */
  isLarge?: boolean;
  countSize?: number;
  /** Width of the cell. Its content is scaled to fit. */
  width?: number;
  props?: Props<ComponentTypes[K]>;
}

/** Icon of something that a player can own. If `touchEnable` is on, a tap shows its details. */
export function itemCell<K extends CellClassName = 'BaseItem'>(
  name: string,
  options: CellOptions<K> = {},
  more: NodeSpec[] = [],
): NodeSpec {
  const {
    type = 'BaseItem',
    isLarge = false,
    width,
    props,
    countSize: requestedCountSize = 25,
    ...nodeOptions
  } = options;
  const size = isLarge ? 168 : 112;
  const scale = width ? width / size : typeof nodeOptions.scale === 'number' ? nodeOptions.scale : 1;
  const readableSize = (requestedSize: number) => Math.max(requestedSize, MIN_FONT_SIZE / scale);
  const countSize = readableSize(requestedCountSize);
  const levelSize = readableSize(21);
  const levelWidth = levelSize * 3;
  const halfSize = size / 2;
  const icon = isLarge ? 124 : 84;
  // Pixels by which the level is moved to the left. Entities set the same position for small and large cells, so it has
  // to be corrected.
  const levelInset = isLarge ? 8 : 15;
  const picture = [
    sprite('bg', 'item_frame/common_img_wppzk_0', { size: [size, size] }),
    sprite('frame', '', { size: [size, size] }),
    sprite('iconFrame', ''),
    sprite('icon', '', { size: [icon, icon] }),
    node('level', {
      size: [levelWidth, levelSize * 1.35],
      anchor: [1 + levelInset / levelWidth, 1.1],
      active: false,
      components: [
        component('MathLabel', {
          ...outlinedTextStyle(levelSize),
          overflow: 'shrink',
          wrap: false,
          horizontalAlign: 'right',
        }),
      ],
    }),
    sprite('type', '', { at: [24 - halfSize, halfSize - 24] }),
    sprite('right_type', '', { at: [halfSize - 24, halfSize - 24] }),
    node('stars'),
    label('num', '', {
      at: [halfSize - 9, countSize - halfSize],
      size: [size, countSize * 1.4],
      align: 'right',
      active: false,
      style: { ...outlinedTextStyle(countSize), size: countSize },
    }),
    label('runeLevel', '', {
      at: [12 - halfSize, halfSize - 22],
      align: 'left',
      active: false,
      style: outlinedTextStyle(levelSize),
    }),
  ];
  const fields: Props<ComponentTypes['BaseItem']> = {
    itemType: isLarge ? 1 : 0,
    frame: componentRef('GameSprite', 'frame'),
    iconFrame: componentRef('GameSprite', 'iconFrame'),
    icon: componentRef('GameSprite', 'icon'),
    level: componentRef('MathLabel', 'level'),
    leftType: componentRef('GameSprite', 'type'),
    rightType: componentRef('GameSprite', 'right_type'),
    starParent: nodeRef('stars'),
    starPrefab: stars('heroStarBig'),
    num: componentRef('Label', 'num'),
    runeLevel: componentRef('Label', 'runeLevel'),
  };
  const cell: ComponentSpec = { type, props: { ...fields, ...props } };
  const children = width ? [node('cell', { size: [size, size], scale }, picture), ...more] : [...picture, ...more];
  return node(name, { size: [width ?? size, width ?? size], ...nodeOptions, components: [cell] }, children);
}

/** Adds a ring to a cell. The ring is shown while the cell is selected. */
export const choosable = (cell: NodeSpec): NodeSpec => ({
  ...cell,
  children: [...cell.children!, hidden(sprite('chosen', 'item_frame/chosen'))],
});

interface TickOptions {
  /** Position of the check box. By default it is in the upper right corner. */
  corner?: [x: number, y: number];
  /** Nodes that are shown only while the item is ticked. */
  more?: NodeSpec[];
}

/** Adds a check box to an item, for lists in which the player can select several items. */
export function tickable(item: NodeSpec, { corner, more = [] }: TickOptions = {}): NodeSpec {
  const [width, height] = item.size!;
  const [x, y] = corner ?? [width / 2 - 14, height / 2 - 14];
  // The toggle is as large as the item, so that the player can tap anywhere on the item.
  const tick = node('tick', { size: item.size, components: [component('Toggle', { checkMark: nodeRef('ticked') })] }, [
    sprite('unticked', 'toggle/check_off', { at: [x, y] }),
    node('ticked', {}, [sprite('check', 'toggle/check_on', { at: [x, y + 2] }), ...more]),
  ]);
  const selecter = component('ItemSelecter', {
    selected: componentRef('Toggle', 'tick'),
    item: nodeRef(item.name),
    itemComponentName: item.components?.[0].type ?? '',
  });
  return node('tickable', { size: item.size, components: [selecter] }, [item, tick]);
}

/** An icon with a count beside it, for example for a cost. */
export const simpleItem = (name: string, nodeOptions: NodeOptions = {}): NodeSpec =>
  bindComponent(
    node(name, { size: [150, 50], ...nodeOptions }, [
      sprite('icon', '', { at: [-50, 0], size: [48, 48] }),
      label('num', '', { at: [-20, 0], align: 'left', style: { size: 26 } }),
    ]),
    'SimpleItem',
    { icon: 'GameSprite', num: 'Label' },
  );
