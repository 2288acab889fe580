import {
  bindComponent,
  component,
  componentRef,
  frame,
  heroModel,
  hidden,
  itemCell,
  label,
  type NodeOptions,
  type NodeSpec,
  namePlate,
  node,
  richText,
  row,
  sprite,
  stars,
  TEXT_COLORS,
  tallGroup,
  tallStage,
  withComponents,
} from '#component/kit';

const picturePath = (name: string) => `magical/ui/${name}`;

const STAR_OPTIONS = { scale: 1.7, gap: -10 };
const STARS_X = -88;

const STAGE_SIZE: [number, number] = [636, 446];
const FLOOR_POSITION: [number, number] = [0, 62];

/** Stars above the chair. Missing ones are dark. */
const starsAboveChair = (y: number): NodeSpec[] => [
  row(
    'emptyStars',
    { at: [STARS_X, y], anchor: [0, 0.5], ...STAR_OPTIONS },
    [0, 1, 2, 3, 4].map((i) => sprite(`emptyStar${i}`, 'star/common_img_xingxing3')),
  ),
  stars('stars', { at: [STARS_X, y], anchor: [0, 0.5], ...STAR_OPTIONS }),
];

/** The nurse and the hero, only one of which is visible. Both are at the same position and look to the left. */
const feeder = (): NodeSpec => {
  const mirroredScale: NodeOptions['scale'] = [-1.12, 1.12];
  const rootNode = node('feeder', { at: [180, -201] }, [
    node('nurse', {}, [
      node('spoon_place', { at: [-27, 74], scale: mirroredScale }, [
        node('spoon', {}, [sprite('arm', picturePath('spoon'), { at: [90, 80] })]),
      ]),
      sprite('nurse_body', picturePath('nurse'), { at: [0, 134], scale: mirroredScale }),
    ]),
    hidden(
      node('parent', {}, [
        heroModel('hero', { scale: [-0.56, 0.56] }, true),
        sprite('apron', picturePath('apron'), { at: [-4, 54], scale: mirroredScale }),
        node('ladle', { at: [-69, 56] }, [sprite('ladle_img', picturePath('ladle'))]),
      ]),
    ),
  ]);
  const fields = { nurse: 'Node', parent: 'Node', hero: 'HeroDynamicModel', spoon: 'Node', ladle: 'Node' } as const;
  return bindComponent(rootNode, 'MagicalFeeder', fields);
};

/**
 * Scene of the pages that upgrade a relic: a baby in a high chair, a nurse or hero who feeds the baby, and another baby
 * who looks on. The scene's upper edge lies below the window's title.
 */
export const highChairScene = (name: string): NodeSpec => {
  const babyBody = node('body', { at: [0, 26], size: [220, 220] }, [
    sprite('baby', '', { scale: 0.94 }),
    sprite('mood', picturePath('mood/hungry'), { scale: 0.94 }),
    node('mouth', { at: [2, -34] }),
  ]);
  const figures = node('figures', { at: [0, 223] }, [
    sprite('envious', picturePath('envious'), { at: [-244, -87], scale: 0.9 }),
    ...starsAboveChair(178),
    sprite('legs', picturePath('legs'), { at: [0, -145] }),
    frame('back', picturePath('back_7'), { at: [0, 28], size: [266, 252] }),
    sprite('back_light', picturePath('back_light'), { at: [0, 28] }),
    sprite('arms', picturePath('arms'), { at: [0, -55] }),
    babyBody,
    sprite('tray', picturePath('tray'), { at: [0, -89] }),
    node('fist_place', { at: [-100, -33] }, [node('fist', {}, [sprite('fork', picturePath('fist'))])]),
    sprite('bib', picturePath('bib'), { at: [0, -84] }),
    label('level', '', { at: [0, -88], size: [84, 36], style: { size: 27, color: 0x2469b4 } }),
    node('touch', { at: [0, 20], size: [250, 250], components: [component('GameButton', { Scale: false })] }),
    feeder(),
    hidden(
      node('burp', { at: [126, 120] }, [
        sprite('bubble', picturePath('burp')),
        label('lb_burp', '嗝~', { at: [0, 8], style: { size: 30 } }),
      ]),
    ),
  ]);
  const rootNode = node(name, {}, [
    tallStage('ground', picturePath('stage'), STAGE_SIZE, FLOOR_POSITION),
    tallGroup('nursery', STAGE_SIZE, FLOOR_POSITION, [figures], 1.12),
  ]);
  return bindComponent(rootNode, 'MagicalBigItem', {
    back: 'GameSprite',
    body: 'Node',
    baby: 'GameSprite',
    mood: 'GameSprite',
    mouth: 'Node',
    level: 'Label',
    stars: 'HeroStarComponent',
    touch: 'GameButton',
    fist: 'Node',
    feeder: 'MagicalFeeder',
    burp: 'Node',
  });
};

/** Name of the relic, at the edge of the scene. */
export const magicalName = (): NodeSpec => namePlate('lb_name', { at: [0, 68], height: 52, style: { size: 29 } });

/** Row with an attribute, or with a skill and its description. Its height depends on the text. */
export const attrRow = (name: string, width: number, options: NodeOptions = {}): NodeSpec => {
  const left = -width / 2;
  const entry = frame(name, 'panel/value', { ...options, size: [width, 40] }, [
    sprite('icon', '', { at: [left + 26, 0], size: [34, 34] }),
    label('attrName', '', {
      at: [left + 50, 0],
      align: 'left',
      size: [width * 0.34, 36],
      style: { color: TEXT_COLORS.soft },
    }),
    label('attrValue', '', { at: [-left - 14, 0], align: 'right', size: [width * 0.5, 36] }),
    richText('skill', width - 66, {
      at: [left + 50, 0],
      anchor: [0, 0.5],
      style: { fontSize: 24, lineHeight: 31, color: TEXT_COLORS.light },
    }),
  ]);
  const fields = { icon: 'GameSprite', attrName: 'Label', attrValue: 'Label', skill: 'RichText' } as const;
  return bindComponent(entry, 'MagicalDetailPanelRandomAttrItem', fields, { ground: componentRef('GameSprite', name) });
};

/**
 * Card with a relic. A tap on its cell shows details. `more` contains further nodes, such as the button at the right.
 */
export const magicalCard = (name: string, size: [number, number], more: NodeSpec[]): NodeSpec => {
  const left = -size[0] / 2;
  return frame(name, 'panel/card', { size }, [
    withComponents(itemCell('cell', { at: [left + 72, 3], props: { isShowNumLabel: false } }), component('GameButton')),
    hidden(sprite('lock', 'shuzhi/lock', { at: [left + 72, 3], size: [56, 56] })),
    namePlate('lb_name', { at: [left + 142, size[1] / 2 - 32], anchor: [0, 0.5] }),
    ...more,
  ]);
};
