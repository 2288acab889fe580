import {
  bindComponent,
  component,
  costButton,
  frame,
  heroModel,
  hidden,
  iconButton,
  label,
  list,
  type NodeSpec,
  node,
  patternedWall,
  redDot,
  row,
  screen,
  scrollerList,
  sprite,
  TEXT_COLORS,
  title,
} from '#component/kit';

const uiPath = (name: string): string => `hero/ui/wardrobe/${name}`;

/** Distance between two hangers, in pixels. */
const HANGER_DISTANCE = 154;
const CARD_HEIGHT = 328;

/**
 * Card of a costume on the rail. `size` is the scale of the card's content. The card's component also scales the whole
 * card, depending on whether the costume is chosen.
 */
export function costumeCard(type: 'HeroSkinPanelItem' | 'SummonerSkinItem', size = 1): NodeSpec {
  const clippedFigure = node('cut', { at: [0, -177], size: [124, 216], components: [component('Mask')] }, [
    node('figure', { at: [12, 24], scale: 0.74 }, [sprite('dermaImg', '', { scale: 0.7 })]),
  ]);
  const grayableCard = node('look', { components: [component('GrayEffect', { enabled: false })] }, [
    clippedFigure,
    sprite('bone', uiPath('bone'), { at: [0, -63] }),
    sprite('qualityBg', '', { at: [0, -63] }),
    label('dermaQuality', '', { at: [0, -62], size: [86, 30], style: { size: 22, color: 0xffffff, outline: 3 } }),
    frame('name_ground', 'panel/tip', { at: [0, -266], size: [124, 40] }, [
      label('dermaName', '', { size: [112, 34], style: { size: 25 } }),
    ]),
  ]);
  const card = node('card', { scale: size }, [
    sprite('hanger', uiPath('hanger'), { at: [3, -34] }),
    sprite('itemBg', uiPath('card'), { at: [0, -177] }),
    sprite('halo', uiPath('halo'), { at: [0, -166] }),
    hidden(sprite('selectImg', uiPath('card_ring'), { at: [0, -177] })),
    grayableCard,
    hidden(
      frame('dressedImg', 'pill/green', { at: [0, -226], size: [92, 48], scale: 0.9 }, [
        label('dressed', '已穿戴', {
          at: [0, 2],
          style: { size: 24, color: 0xffffff, outline: 3, outlineColor: 0x235c1f },
        }),
      ]),
    ),
    redDot('redImg', { at: [65, -88] }),
  ]);
  const item = node(
    'costume',
    { size: [138 * size, CARD_HEIGHT], anchor: [0.5, 1], components: [component('GameButton', { Scale: false })] },
    [card],
  );
  return bindComponent(item, type, {
    itemBg: 'Node',
    dermaImg: 'GameSprite',
    dressedImg: 'Node',
    selectImg: 'Node',
    dermaName: 'Label',
    qualityBg: 'GameSprite',
    dermaQuality: 'Label',
    redImg: 'Node',
    look: 'GrayEffect',
    cut: 'Mask',
  });
}

const attributeLabel = (): NodeSpec => {
  const row = node('attr', { size: [200, 44] }, [
    sprite('iconSprite', '', { at: [-82, 0], size: [36, 36] }),
    label('attrName', '', {
      at: [-58, 0],
      align: 'left',
      size: [92, 36],
      style: { size: 22, color: TEXT_COLORS.lightSoft },
    }),
    label('attrValue', '', {
      at: [98, 0],
      align: 'right',
      size: [66, 36],
      style: { size: 24, color: TEXT_COLORS.number },
    }),
  ]);
  return bindComponent(row, 'HeroAttrItemComponent', {
    iconSprite: 'GameSprite',
    attrName: 'Label',
    attrValue: 'Label',
  });
};

interface WardrobeOptions {
  /** Name of the node with the wearer's model. */
  modelNode: string;
  card: NodeSpec;
  /** Nodes below the costumes. */
  footerNodes: NodeSpec[];
  /** Height of the window with the costumes, in pixels. */
  height?: number;
}

/**
 * Lower part of a wardrobe: a line of text about attributes, and the button that buys a costume or puts it on.
 * `besideText` contains nodes to the right of the text.
 */
export const wardrobeFooter = (besideText: NodeSpec[] = []): NodeSpec[] => [
  frame('sum', 'panel/biscuit', { at: [0, -436], size: [628, 62] }, [
    label('sum_tip', '所有激活的皮肤属性将累加', {
      at: [-290, 0],
      align: 'left',
      size: [420, 40],
      style: { size: 23, color: TEXT_COLORS.soft },
    }),
    ...besideText,
  ]),
  costButton('operateBtn', '激活', { at: [0, -532], size: [300, 108] }),
];

/** An open wardrobe with the wearer in front of it and the costumes on a rail below. */
export function wardrobe({ modelNode, card, footerNodes, height = 610 }: WardrobeOptions): NodeSpec {
  const openWardrobe = node('cupboard', {}, [
    sprite('place', '', { at: [0, 230] }),
    sprite('carcass', uiPath('carcass'), { at: [0, 290] }),
    sprite('door_left', uiPath('door_mirror'), { at: [-232, 540], anchor: [1, 1] }),
    sprite('door_right', uiPath('door_closet'), { at: [232, 540], anchor: [0, 1] }),
    sprite('shadow', 'shadow', { at: [0, 22], scale: 1.8 }),
  ]);
  const costumeWindow = frame('counter', 'window/teal', { at: [0, -24], anchor: [0.5, 1], size: [696, height] }, []);
  return screen([
    ...patternedWall('teal'),
    openWardrobe,
    heroModel(modelNode, { at: [0, 20], scale: 0.8 }),
    title('衣柜', [0, 541]),
    iconButton('btn_close', 'btn/close', { at: [316, 594] }),
    costumeWindow,
    node('quality', { at: [-166, 40] }, [
      sprite('qualityBg', '', { scale: 1.2 }),
      label('qualityName', '', { at: [0, 1], style: { size: 26, color: 0xffffff, outline: 3.4 } }),
    ]),
    frame('attrBg', 'pill/cocoa', { at: [0, -27], size: [648, 56] }, [
      list('attrList', { at: [0, 2], gap: 8, item: attributeLabel() }),
    ]),
    frame('rail', uiPath('rail'), { at: [0, -91], size: [656, 34] }),
    // The hangers are as far apart as the costumes, so each costume covers the hanger behind it.
    row(
      'hangers',
      { at: [3, -103], gap: HANGER_DISTANCE - 40, opacity: 100 },
      [0, 1, 2, 3].map((i) => sprite(`hanger${i}`, uiPath('hanger'), { size: [40, 64] })),
    ),
    scrollerList('content', {
      at: [0, -68 - CARD_HEIGHT / 2],
      size: [4 * HANGER_DISTANCE + 32, CARD_HEIGHT],
      type: 'horizontal',
      gap: HANGER_DISTANCE - card.size![0],
      padding: [24, 0],
      item: card,
      props: { autoFitCenter: true },
    }),
    ...footerNodes,
  ]);
}
