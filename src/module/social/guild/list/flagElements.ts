/*
 * Builds the node specs from which guild windows assemble their flag parts: a preview room, a pair
 * of pagers and field captions. The functions only return trees, in which components are named by
 * strings and find nodes through refs. flagPartPager wraps pager, which in turn links the pages
 * with the two buttons. A name in a ref must therefore match the name of the node it points to.
 */
import {
  bindComponent,
  characterModel,
  component,
  componentRef,
  countEveryTap,
  frame,
  iconButton,
  label,
  type NodeOptions,
  type NodeSpec,
  node,
  nodeRef,
  renderedBy,
  sprite,
  TEXT_COLORS,
  withComponents,
} from '#component/kit';

const uiPath = (name: string): string => `guild/ui/sewn/${name}`;

/** Height of the sewing room, and y of its floor. */
const [ROOM_HEIGHT, FLOOR_Y] = [440, -200];

/**
 * The model hangs in a place node, which holds the position: y is -200 + 8 = -192 for both dogs.
 * The tailor at x 218 is flipped, the helper at x -222 isn't.
 */
const dogFigure = (name: string, model: string, x: number, isFlipX = false): NodeSpec =>
  node(`${name}_place`, { at: [x, FLOOR_Y + 8] }, [characterModel(name, model, { props: { isFlipX, scale: 0.46 } })]);

/** Preview of the chosen flag in a sewing room. */
export const flagPreview = (at: NodeOptions['at']): NodeSpec =>
  bindComponent(
    node('sewing_room', { at, size: [632, ROOM_HEIGHT] }, [
      sprite('workshop', uiPath('workshop')),
      sprite('cloth', '', { at: [0, 178], anchor: [0.5, 0.976] }),
      sprite('patch', '', { at: [0, 54] }),
      sprite('sewn_rod', uiPath('rod'), { at: [0, 178] }),
      label('preview_caption', '联盟旗帜预览', {
        at: [0, FLOOR_Y + 50],
        style: { size: 24, color: TEXT_COLORS.light, outline: 3.5 },
      }),
      dogFigure('helper', 'husky_page', -222),
      sprite('tangle', uiPath('tangle'), { at: [-192, FLOOR_Y + 54] }),
      dogFigure('tailor', 'poodle_sweet', 218, true),
      withComponents(
        node('sewing', { at: [112, -116] }, [
          sprite('thread', uiPath('thread'), { at: [-30, 44] }),
          sprite('needle', uiPath('needle'), { at: [22, -22], angle: 45 }),
        ]),
        component('SwayAnimation', { x: 9, y: 5, angle: 5, seconds: 1.4 }),
      ),
    ]),
    'FlagPreview',
    { cloth: 'GameSprite', patch: 'GameSprite', tailor: 'RoleSpine', helper: 'RoleSpine' },
  );

interface PagerOptions {
  readonly name: string;
  readonly buttons: readonly [left: string, right: string];
  readonly at: [x: number, y: number];
  readonly size: [width: number, height: number];
}

/** `PageView` with a button on each side. `content` holds the pages side by side. */
export function pager({ name, buttons: [left, right], at, size }: PagerOptions, content: NodeSpec): NodeSpec {
  const [width, height] = size;
  // The content's upper left corner is pinned to that of the page area. With a size of 130 x 104
  // it lies at [-65, 52], so the first page fills the area and later ones continue to the right.
  const pages = node(name, { size, components: [component('PageView', { content: nodeRef(content.name) })] }, [
    { ...content, at: [-width / 2, height / 2], anchor: [0, 1], size },
  ]);
  const pageButtons = component('PageButtons', {
    pages: componentRef('PageView', name),
    left: componentRef('GameButton', left),
    right: componentRef('GameButton', right),
  });
  // Puts each button 40 outside the page area: at -105 and 105 for a width of 130. Both use the
  // same arrow picture; the negative x scale mirrors the right one.
  const x = width / 2 + 40;
  // The mask sits on the pages and not on this outer node, because the buttons lie beside the page
  // area and must stay visible.
  return node(`${name}_turner`, { at, components: [pageButtons] }, [
    withComponents(pages, component('Mask')),
    countEveryTap(iconButton(left, 'btn/arrow', { at: [-x, 0], scale: 0.8 })),
    countEveryTap(iconButton(right, 'btn/arrow', { at: [x, 0], scale: [-0.8, 0.8] })),
  ]);
}

const rowArrangement = component('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center' });

/**
 * size and at are taken out of the options since at places the card, while the pager gets its own
 * spot inside it. The rest, name and buttons, passes through.
 */
const flagPartPager = (caption: string, { size, at, ...options }: PagerOptions): NodeSpec => {
  // Pattern for the list's pages. It is added to the pages node as an inactive child, so the list
  // can refer to it without it showing as a page.
  const page = renderedBy(
    node('part_page', { size }, [sprite('part_picture', '', { size: [84, 96] })]),
    'FlagPartPage',
  );
  const pages = `${options.name}_pages`;
  const list = component('ListView', { content: componentRef('Arrangement', pages), item: nodeRef('part_page') });
  return frame(`${options.name}_card`, 'panel/card', { at, size: [304, 146] }, [
    label(`${options.name}_caption`, caption, { at: [0, 52], style: { size: 23, color: TEXT_COLORS.soft } }),
    pager(
      { ...options, size, at: [0, -16] },
      node(pages, { components: [rowArrangement, list] }, [{ ...page, active: false }]),
    ),
  ]);
};

/** Two pagers side by side: one for flag backgrounds, one for emblems. */
export const flagPagers = (y: number): NodeSpec[] => [
  flagPartPager('选择旗帜背景', {
    name: 'bgPageView',
    buttons: ['bgLeftbtn', 'bgRightbtn'],
    at: [-158, y],
    size: [130, 104],
  }),
  flagPartPager('选择旗帜图标', {
    name: 'avatarPageView',
    buttons: ['avatarLeftbtn', 'avatarRightbtn'],
    at: [158, y],
    size: [130, 104],
  }),
];

/** Caption at the left of a form field. */
export const fieldCaption = (name: string, caption: string, y: number): NodeSpec =>
  label(`${name}_caption`, caption, { at: [-304, y], align: 'left', style: { size: 25 } });
