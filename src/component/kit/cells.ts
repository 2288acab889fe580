import { node, nodeRef, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import { common, ink, label, type Spot, sprite } from './basics';

/** Light letters with a dark rim, for texts on pictures. */
const rimmed = (size: number) => ({
  fontSize: size,
  color: 0xffffff,
  outlineWidth: size * 0.15,
  outlineColor: ink.outline,
});

/** Up to five stars around its point. */
export const stars = (name: string, spot: Spot = {}): Tree => {
  const names = [0, 1, 2, 3, 4].map((index) => `star${index}`);
  return node(
    name,
    {
      ...spot,
      parts: [
        part('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center', spacingX: -10 }),
        part('HeroStarComponent', {
          row: partRef('Arrangement', name),
          stars: names.map((star) => partRef('GameSprite', star)),
        }),
      ],
    },
    names.map((star) => sprite(star, '')),
  );
};

const levelWidth = 60;

export interface CellOptions extends Spot {
  /** The large style, 168 wide instead of 112. */
  isLarge?: boolean;
  countSize?: number;
  props?: Props<Parts['BaseItem']>;
}

/** The icon of something that a player can own. Lists of rewards scale it down. */
export function itemCell(name: string, options: CellOptions = {}): Tree {
  const { isLarge = false, props, countSize: wanted = 25, ...spot } = options;
  const size = isLarge ? 168 : 112;
  // In a small cell the count stays readable.
  const countSize = typeof spot.scale === 'number' ? Math.max(wanted, 18 / spot.scale) : wanted;
  const edge = size / 2;
  const icon = isLarge ? 124 : 84;
  // The point that entities give for the level lies beyond the corner of a small cell, and in that of a large one.
  const levelInset = isLarge ? 8 : 15;
  return node(
    name,
    {
      size: [size, size],
      ...spot,
      parts: [
        part('BaseItem', {
          itemType: isLarge ? 1 : 0,
          frame: partRef('GameSprite', 'frame'),
          iconFrame: partRef('GameSprite', 'iconFrame'),
          icon: partRef('GameSprite', 'icon'),
          level: partRef('MathLabel', 'level'),
          leftType: partRef('GameSprite', 'type'),
          rightType: partRef('GameSprite', 'right_type'),
          starParent: nodeRef('stars'),
          starPrefab: stars('heroStarBig'),
          num: partRef('Label', 'num'),
          runeLevel: partRef('Label', 'runeLevel'),
          ...props,
        }),
      ],
    },
    [
      sprite('bg', `${common}item_frame/common_img_wppzk_0`, { size: [size, size] }),
      sprite('frame', ''),
      sprite('iconFrame', ''),
      sprite('icon', '', { size: [icon, icon] }),
      node('level', {
        size: [levelWidth, 28],
        anchor: [1 + levelInset / levelWidth, 1.1],
        active: false,
        parts: [part('MathLabel', { ...rimmed(21), overflow: 'shrink', wrap: false, horizontalAlign: 'right' })],
      }),
      sprite('type', '', { at: [24 - edge, edge - 24] }),
      sprite('right_type', '', { at: [edge - 24, edge - 24] }),
      node('stars'),
      label('num', '', {
        at: [edge - 9, countSize - edge],
        size: [size - 14, countSize * 1.4],
        anchor: [1, 0.5],
        active: false,
        style: { ...rimmed(countSize), size: countSize, horizontalAlign: 'right', wrap: false },
      }),
      node('runeLevel', {
        at: [12 - edge, edge - 22],
        anchor: [0, 0.5],
        active: false,
        parts: [part('Label', rimmed(21))],
      }),
    ],
  );
}

/** Adds the ring that shows while the cell is chosen. */
export const choosable = (cell: Tree): Tree => ({
  ...cell,
  children: [...cell.children!, { ...sprite('chosen', `${common}item_frame/chosen`), active: false }],
});

/** Puts a box to tick on an item, for lists from which the player chooses several. */
export function tickable(item: Tree): Tree {
  const [width, height] = item.size!;
  const corner: [number, number] = [width / 2 - 14, height / 2 - 14];
  // The whole item answers the tap.
  const tick = node('tick', { size: item.size, parts: [part('Toggle', { checkMark: nodeRef('ticked') })] }, [
    sprite('unticked', `${common}toggle/check_off`, { at: corner }),
    sprite('ticked', `${common}toggle/check_on`, { at: [corner[0], corner[1] + 2] }),
  ]);
  const selecter = part('ItemSelecter', {
    selected: partRef('Toggle', 'tick'),
    item: nodeRef(item.name),
    itemComponentName: item.parts?.[0].type ?? '',
  });
  return node('tickable', { size: item.size, parts: [selecter] }, [item, tick]);
}

/** An icon with a count behind it, as in a line of costs. */
export const simpleItem = (name: string, spot: Spot = {}): Tree => {
  const parts = [part('SimpleItem', { icon: partRef('GameSprite', 'icon'), num: partRef('Label', 'num') })];
  return node(name, { size: [150, 50], ...spot, parts }, [
    sprite('icon', '', { at: [-50, 0], size: [48, 48] }),
    label('num', '', { at: [-20, 0], anchor: [0, 0.5], style: { size: 26 } }),
  ]);
};
