import {
  bindComponent,
  commonButton,
  component,
  frame,
  greyable,
  hidden,
  label,
  list,
  type NodeOptions,
  type NodeSpec,
  node,
  plainTab,
  sprite,
  TEXT_COLORS,
  tabBar,
  withComponents,
} from '#component/kit';

const levelLabel = (name: string, size: number, options: NodeOptions): NodeSpec =>
  label(name, '', { ...options, style: { size, color: 0xffffff, outline: size * 0.16 } });

export const runeSlot = (name: string, options: NodeOptions = {}): NodeSpec => {
  const lock = node('lockIcon', { opacity: 0 }, [
    sprite('lock', 'rune/ui/fuwen_lock'),
    label('lockLabel', '', { at: [0, -24], style: { size: 20, color: TEXT_COLORS.number, outline: 3.6 } }),
  ]);
  const slot = node(name, { size: [62, 62], ...options, components: [component('GameButton')] }, [
    sprite('emptyBtn', ''),
    sprite('addIcon', 'rune/ui/fuwen_add'),
    sprite('runeIcon', '', { size: [68, 68] }),
    levelLabel('runeLevel', 22, { at: [0, -21] }),
    lock,
    sprite('choose', 'rune/ui/fuwen_choose', { opacity: 0 }),
  ]);
  return bindComponent(greyable(slot), 'RuneBaseItemComp', {
    emptyBtn: 'GameSprite',
    runeIcon: 'GameSprite',
    runeLevel: 'Label',
    addIcon: 'Node',
    lockIcon: 'Node',
    lockLabel: 'Label',
    choose: 'Node',
  });
};

/**
 * Picture of a rune with its level. The names of both nodes start with `name`, for example `runeIcon` and `runeLevel`.
 */
export const runePicture = (size: number, options: NodeOptions = {}, name = 'rune'): NodeSpec =>
  node('rune_stone', options, [
    sprite(`${name}Icon`, '', { size: [size, size] }),
    levelLabel(`${name}Level`, size * 0.3, { at: [0, -size * 0.33] }),
  ]);

/** List of a rune's attributes, one below the other. */
export const runeAttrList = (name: string, width: number, options: NodeOptions = {}, size = 21): NodeSpec => {
  const row = node('attr', { size: [width, size * 1.33] }, [
    label('attrName', '', { at: [-width / 2, 0], align: 'left', style: { size, color: TEXT_COLORS.soft } }),
    label('attrValue', '', { at: [width / 2, 0], align: 'right', style: { size } }),
  ]);
  const fields = { attrName: 'Label', attrValue: 'Label' } as const;
  return list(name, { ...options, type: 'vertical', item: bindComponent(row, 'HeroAttrItemComponent', fields) });
};

/** Default node names of a rune card. Lists that fill their rows in another way use other names. */
const DEFAULT_NODE_NAMES = { name: 'runeName', group: 'numGroup', count: 'haveNum', button: 'operateBtn' };

/**
 * Row for choosing a rune, filled by a `RuneCard` component. The nodes in `background` are drawn behind the rune's
 * picture.
 */
export const runeCard = (names = DEFAULT_NODE_NAMES, caption = '穿戴', background: NodeSpec[] = []): NodeSpec =>
  frame('bigBg', 'panel/card', { size: [604, 132] }, [
    ...background,
    runePicture(100, { at: [-240, 4] }),
    frame('nameBg', 'rank/ui/rank/phb_img_mingzik', { at: [-92, 36], size: [180, 44] }, [
      label(names.name, '', { at: [0, 3], size: [156, 36], style: { size: 25, color: 0xfbdf9f } }),
    ]),
    node(names.group, { at: [4, 37] }, [
      label(names.count, '', {
        at: [4, 0],
        align: 'left',
        size: [148, 32],
        style: { size: 22, color: TEXT_COLORS.stress },
      }),
    ]),
    runeAttrList('attrList', 180, { at: [-88, -22] }),
    commonButton(names.button, caption, { at: [218, -8], size: [144, 78] }),
  ]);

/** Pictures of the four runes of a suit, filled by `showSuit`. */
export const suitPictures = (gap: number, options: NodeOptions = {}): NodeSpec =>
  node(
    'suit_stones',
    options,
    [0, 1, 2, 3].map((i) => sprite(`suit${i}`, '', { at: [(i - 1.5) * gap, 0], size: [50, 50] })),
  );

/** Name and progress of a suit, with pictures of its runes, in one line. */
export const suitProgress = (options: NodeOptions = {}): NodeSpec =>
  node('suit_line', options, [
    label('suitName', '', { at: [-226, 16], align: 'left', size: [140, 32], style: { size: 24 } }),
    label('suitNum', '', { at: [-80, 16], align: 'left', style: { size: 24, color: TEXT_COLORS.stress } }),
    label('suitActive', '', {
      at: [-226, -11],
      align: 'left',
      size: [190, 28],
      style: { size: 20, color: TEXT_COLORS.soft },
    }),
    suitPictures(52, { at: [86, 0] }),
  ]);

const levelTabBar = (): NodeSpec =>
  tabBar('levelTabs', {
    gap: 0,
    tab: plainTab([50, 50]),
    marker: sprite('level_marker', 'rune/ui/fuwen_img_filter'),
  });

/** Tabs to choose a rune level. */
export const levelTabs = (options: NodeOptions = {}): NodeSpec =>
  frame('level_filter', 'pill/biscuit', { size: [300, 62], ...options }, [levelTabBar()]);

/** Button that shows and hides the tabs to choose a rune level. */
export const levelFilter = (caption: string, options: NodeOptions = {}): NodeSpec => {
  const panel = frame('screeningNode', 'pill/biscuit', { at: [62, -64], size: [320, 62], anchor: [1, 0.5] }, [
    levelTabBar(),
  ]);
  return node('level_filter', options, [
    commonButton('filterBtn', caption, { size: [124, 54], skin: 'brown' }),
    hidden(withComponents(panel, component('BlockInput'))),
  ]);
};

/** Tabs to choose a colour of runes, or all colours. */
export const colorFilter = (options: NodeOptions = {}): NodeSpec =>
  frame('color_filter', 'pill/biscuit', { size: [300, 62], ...options }, [
    tabBar('colorTabs', {
      gap: 4,
      tab: plainTab([68, 50]),
      marker: frame('color_marker', 'pill/gold', { size: [68, 50] }),
    }),
  ]);

/** Adds a puppy that chews runes to a bowl. `x` and `y` are the puppy's position. */
export const withRuneChewer = (bowl: NodeSpec, [x, y]: [number, number]): NodeSpec[] => [
  bindComponent(
    node('chewer', { at: [x, y] }, [
      node('head', { at: [0, -34] }, [sprite('face', 'rune/ui/fuwen_chewer', { anchor: [0.5, 0] })]),
      node(
        'splinters',
        { at: [0, 14] },
        [-1, 0, 1, 2].map((i) => sprite(`splinter${i}`, 'rune/ui/fuwen_splinter', { opacity: 0 })),
      ),
    ]),
    'RuneChewer',
    { head: 'Node', splinters: 'Node' },
  ),
  bowl,
  ...[-72, 72].map((side) => sprite('paw', 'pup/paw', { at: [x + side, y], scale: 0.7 })),
];
