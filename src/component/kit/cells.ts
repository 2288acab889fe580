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
import { ink, label, sprite } from './basics';
import { row } from './lines';
import { bindComponent, hidden, type NodeOptions, withComponents } from './tree';

/** Light letters with a dark rim, for texts on pictures. */
const rimmed = (size: number) => ({
  fontSize: size,
  color: 0xffffff,
  outlineWidth: size * 0.15,
  outlineColor: ink.outline,
});

/** Up to five stars around its point. */
export const stars = (name: string, spot: NodeOptions = {}): NodeSpec => {
  const names = [0, 1, 2, 3, 4].map((index) => `star${index}`);
  const pictures = names.map((star) => sprite(star, ''));
  const refs = { row: componentRef('Arrangement', name), stars: names.map((star) => componentRef('GameSprite', star)) };
  return withComponents(row(name, { gap: -10, ...spot }, pictures), component('HeroStarComponent', refs));
};

/** The smallest letters that are read without effort. */
const smallestLetters = 20;

/** Classes that draw such a cell. */
type CellKind = {
  [K in keyof ComponentTypes]: ComponentTypes[K] extends ComponentTypes['BaseItem'] ? K : never;
}[keyof ComponentTypes];

export interface CellOptions<K extends CellKind> extends Omit<NodeOptions, 'size'> {
  /** For cells that show more than the usual, in the nodes that they have besides. */
  type?: K;
  /** The large style, 168 wide instead of 112. */
  isLarge?: boolean;
  countSize?: number;
  /** Of a cell that is drawn smaller than its style. */
  width?: number;
  props?: Props<ComponentTypes[K]>;
}

/** The icon of something that a player can own; a tap on it tells more, where its `touchEnable` is on. */
export function itemCell<K extends CellKind = 'BaseItem'>(
  name: string,
  options: CellOptions<K> = {},
  more: NodeSpec[] = [],
): NodeSpec {
  const { type = 'BaseItem', isLarge = false, width, props, countSize: wanted = 25, ...spot } = options;
  const size = isLarge ? 168 : 112;
  const scale = width ? width / size : typeof spot.scale === 'number' ? spot.scale : 1;
  const readable = (letters: number) => Math.max(letters, smallestLetters / scale);
  const countSize = readable(wanted);
  const levelSize = readable(21);
  const levelWidth = levelSize * 3;
  const edge = size / 2;
  const icon = isLarge ? 124 : 84;
  // The point that entities give for the level lies beyond the corner of a small cell, and in that of a large one.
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
        component('MathLabel', { ...rimmed(levelSize), overflow: 'shrink', wrap: false, horizontalAlign: 'right' }),
      ],
    }),
    sprite('type', '', { at: [24 - edge, edge - 24] }),
    sprite('right_type', '', { at: [edge - 24, edge - 24] }),
    node('stars'),
    label('num', '', {
      at: [edge - 9, countSize - edge],
      size: [size, countSize * 1.4],
      align: 'right',
      active: false,
      style: { ...rimmed(countSize), size: countSize },
    }),
    label('runeLevel', '', { at: [12 - edge, edge - 22], align: 'left', active: false, style: rimmed(levelSize) }),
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
  return node(name, { size: [width ?? size, width ?? size], ...spot, components: [cell] }, children);
}

/** Adds the ring that shows while the cell is chosen. */
export const choosable = (cell: NodeSpec): NodeSpec => ({
  ...cell,
  children: [...cell.children!, hidden(sprite('chosen', 'item_frame/chosen'))],
});

interface TickOptions {
  /** Where the box stands: in the item's upper right corner, unless that is elsewhere. */
  corner?: [x: number, y: number];
  /** Shows while the item is ticked. */
  more?: NodeSpec[];
}

/** Puts a box to tick on an item, for lists from which the player chooses several. */
export function tickable(item: NodeSpec, { corner, more = [] }: TickOptions = {}): NodeSpec {
  const [width, height] = item.size!;
  const [x, y] = corner ?? [width / 2 - 14, height / 2 - 14];
  // The whole item answers the tap.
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

/** An icon with a count behind it, as in a line of costs. */
export const simpleItem = (name: string, spot: NodeOptions = {}): NodeSpec =>
  bindComponent(
    node(name, { size: [150, 50], ...spot }, [
      sprite('icon', '', { at: [-50, 0], size: [48, 48] }),
      label('num', '', { at: [-20, 0], align: 'left', style: { size: 26 } }),
    ]),
    'SimpleItem',
    { icon: 'GameSprite', num: 'Label' },
  );
