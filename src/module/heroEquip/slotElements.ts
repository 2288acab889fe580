import {
  bindComponent,
  column,
  component,
  frame,
  hidden,
  label,
  list,
  type NodeSpec,
  node,
  redDot,
  sprite,
  stars,
  TEXT_COLORS,
} from '#component/kit';
import { growthButton } from '../growth/growthElements';

/** A number in the corner of a cell, such as the level of a piece. */
export const cornerLevel = (name: string, at: [number, number]): NodeSpec =>
  node(name, {
    at,
    anchor: [0, 0.5],
    components: [
      component('MathLabel', { fontSize: 22, color: 0xffffff, outlineWidth: 3.2, outlineColor: TEXT_COLORS.outline }),
    ],
  });

/** Cell of 112 × 112 pixels, with the level in the left corner and red dots in the right one. */
const gearCell = (y: number, scale: number): NodeSpec =>
  node('cell', { at: [0, y], size: [112, 112], scale }, [
    sprite('itemBg', '', { size: [112, 112] }),
    sprite('emptyImg', '', { at: [0, 1], size: [84, 84] }),
    sprite('itemIcon', '', { at: [0, 1], size: [88, 88] }),
    stars('startNode', { at: [0, -40] }),
    cornerLevel('itemLevel', [-46, 36]),
    redDot('redImg1', { at: [50, 50] }),
    redDot('redImg2', { at: [50, 50] }),
  ]);

const CELL_FIELDS = {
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

/** Plate with the name of the item, or with the reason why the slot is empty. The plate is as high as its text. */
const nameplate = (width: number, y: number): NodeSpec =>
  column('name_ground', { at: [0, y], background: 'panel/leather', size: [width, 36], padding: [0, 5] }, [
    label('equipName', '', { size: [width - 8, 27], style: { size: 21, color: TEXT_COLORS.lightSoft } }),
    label('emptyTips', '', {
      size: [width - 12, 26],
      style: { size: 20, lineHeight: 25, color: TEXT_COLORS.lightSoft, overflow: 'resize-height' },
    }),
  ]);

/** Row with an attribute, for narrow cards. */
export const smallAttributeRow = bindComponent(
  node('attr', { size: [132, 26] }, [
    label('attrName', '', { at: [-66, 0], align: 'left', style: { size: 20, color: TEXT_COLORS.soft } }),
    label('attrValue', '', { at: [66, 0], align: 'right', size: [84, 26], style: { size: 20 } }),
  ]),
  'HeroAttrItemComponent',
  { attrName: 'Label', attrValue: 'Label' },
);

/** Card of one of the four pieces of equipment. */
export const pieceCard = bindComponent(
  node('piece', { size: [160, 308] }, [
    frame('card', 'panel/card', { size: [160, 308] }),
    gearCell(118, 0.92),
    nameplate(150, 46),
    frame('attr_ground', 'panel/biscuit', { at: [0, -18], size: [146, 88] }, [
      list('attrList', { type: 'vertical', item: smallAttributeRow }),
    ]),
    { ...growthButton('operateBtn', { size: [200, 104] }), at: [0, -107], scale: 0.72 },
  ]),
  'HeroEquipMainViewEquipItem',
  { ...CELL_FIELDS, attrList: 'ListView' },
  { touchEnable: true },
);

/** Slot for a toy or a relic. */
export const treasureSlot = bindComponent(
  node('treasure', { size: [140, 230] }, [
    gearCell(59, 1),
    hidden(sprite('lock', 'shuzhi/lock', { at: [38, 22], size: [42, 42] })),
    nameplate(140, -32),
    { ...growthButton('operateBtn', { size: [190, 76] }), at: [0, -92], scale: 0.7 },
  ]),
  'HeroEquipMainViewEquipItem',
  { ...CELL_FIELDS, lock: 'Node' },
  { touchEnable: true },
);

/** Cell of a hero that the player can switch to. The chosen hero moves out of the row. */
export const heroChoiceCell = bindComponent(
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
        components: [
          component('MathLabel', {
            fontSize: 25,
            color: 0xffffff,
            outlineWidth: 3.8,
            outlineColor: TEXT_COLORS.outline,
          }),
        ],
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
