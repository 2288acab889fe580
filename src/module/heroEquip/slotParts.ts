/*
 * Builds node trees for equipment and hero cells and ties each to a component class, given by
 * name, through `wired`. The piece card and the treasure slot share the helpers for cell, plate
 * and texts, because both are driven by 'HeroEquipMainViewEquipItem' and need nodes of the same
 * names. Each field map repeats the node names of its tree, so a renamed node must be renamed in
 * the map too.
 */
import { frame, ink, label, list, node, part, redDot, sprite, stars, type Tree, wired } from '#component/kit';
import { growthButton } from '../growth/growthParts';

/** A number of a piece, in the corner of its cell. */
export const cornerLevel = (name: string, at: [number, number]): Tree =>
  node(name, {
    at,
    anchor: [0, 0.5],
    parts: [part('MathLabel', { fontSize: 21, color: 0xffffff, outlineWidth: 3.2, outlineColor: ink.outline })],
  });

/**
 * The height is fixed at 36, so children have to fit it; the labels from `texts` are 32 high.
 * Callers pass a plate 10 wider than its texts: 148 for 138, and 136 for 126.
 */
const nameplate = (name: string, width: number, children: Tree[], y: number): Tree =>
  frame(name, 'panel/leather', { at: [0, y], size: [width, 36] }, children);

/** The cell itself is 112 wide; its corner lies beside its dots. */
const cell = (y: number, scale: number): Tree =>
  node('cell', { at: [0, y], size: [112, 112], scale }, [
    sprite('itemBg', '', { size: [112, 112] }),
    sprite('emptyImg', '', { at: [0, 1], size: [84, 84] }),
    sprite('itemIcon', '', { at: [0, 1], size: [88, 88] }),
    stars('startNode', { at: [0, -40] }),
    cornerLevel('itemLevel', [-46, 36]),
    redDot('redImg1', { at: [50, 50] }),
    redDot('redImg2', { at: [50, 50] }),
  ]);

/**
 * Keys are node names, and values name what is looked up on those nodes. Only names found in both
 * `pieceCard` and `treasureSlot` belong here; `attrList` is added by the card alone, as the slot
 * has no such list.
 */
const fields = {
  itemBg: 'GameSprite',
  emptyImg: 'GameSprite',
  itemIcon: 'GameSprite',
  startNode: 'Node',
  operateBtn: 'GrowthButton',
  itemLevel: 'MathLabel',
  emptyTips: 'Label',
  equipName: 'Label',
  redImg1: 'GameSprite',
  redImg2: 'GameSprite',
} as const;

/**
 * Both labels get the same position and size, so they lie on top of each other. They start empty,
 * and only one should hold text at a time, or the two would overlap.
 */
const texts = (width: number): Tree[] =>
  ['equipName', 'emptyTips'].map((name) =>
    label(name, '', { at: [0, 1], size: [width, 32], style: { size: 20, color: ink.lightSoft } }),
  );

/** An attribute in little room. */
export const smallAttribute = wired(
  node('attr', { size: [128, 23] }, [
    label('attrName', '', { at: [-64, 0], align: 'left', style: { size: 20, color: ink.soft } }),
    label('attrValue', '', { at: [64, 0], align: 'right', size: [84, 23], style: { size: 20 } }),
  ]),
  'HeroAttrItemComponent',
  { attrName: 'Label', attrValue: 'Label' },
);

/** One of the four pieces, to be read from top to bottom. */
export const pieceCard = wired(
  node('piece', { size: [160, 290] }, [
    frame('card', 'panel/card', { size: [160, 290] }),
    cell(109, 0.92),
    nameplate('name_ground', 148, texts(138), 39),
    frame('attr_ground', 'panel/biscuit', { at: [0, -20], size: [144, 76] }, [
      list('attrList', { type: 'vertical', item: smallAttribute }),
    ]),
    { ...growthButton('operateBtn', { size: [200, 104] }), at: [0, -99], scale: 0.72 },
  ]),
  'HeroEquipMainViewEquipItem',
  { ...fields, attrList: 'ListView' },
  { touchEnable: true },
);

/** A toy or a 神器, or the place for one. */
export const treasureSlot = wired(
  node('treasure', { size: [140, 206] }, [
    cell(47, 1),
    nameplate('name_ground', 136, texts(126), -30),
    { ...growthButton('operateBtn', { size: [190, 76] }), at: [0, -77], scale: 0.7 },
  ]),
  'HeroEquipMainViewEquipItem',
  fields,
  { touchEnable: true },
);

/** A hero to switch to; the chosen one steps out of the row. */
export const heroChoice = wired(
  node('hero_choice', { size: [104, 100] }, [
    node('body', { size: [96, 96] }, [
      node('picture', {}, [
        sprite('ground', 'item_frame/common_img_wppzk_0', { size: [96, 96] }),
        sprite('itemBg', '', { size: [96, 96] }),
        sprite('heroIcon', '', { size: [88, 88] }),
      ]),
      node('heroLevel', {
        at: [41, -32],
        anchor: [1, 0.5],
        parts: [part('MathLabel', { fontSize: 25, color: 0xffffff, outlineWidth: 3.8, outlineColor: ink.outline })],
      }),
      sprite('selectImg', 'item_frame/chosen', { scale: 0.86 }),
      redDot('redNode', { at: [43, 42] }),
    ]),
  ]),
  'HeroEquipMainViewHeroItem',
  {
    body: 'Node',
    picture: 'Node',
    itemBg: 'GameSprite',
    heroIcon: 'GameSprite',
    selectImg: 'GameSprite',
    redNode: 'Node',
    heroLevel: 'MathLabel',
  },
);
