/*
 * Describes the sewing room, the flag pagers and the field captions as trees for a window to
 * include. partPager builds a card around pager, and pager joins a PageView to its buttons by
 * their names. The names in wired, partRef and nodeRef have to equal those of the nodes, so
 * renaming a node means changing its references too.
 */
import {
  figure,
  frame,
  iconButton,
  ink,
  label,
  node,
  nodeRef,
  part,
  partRef,
  quick,
  type Spot,
  shownBy,
  sprite,
  type Tree,
  wired,
  withParts,
} from '#component/kit';

const ui = (name: string): string => `guild/ui/sewn/${name}`;

/** Both are 632 wide, as the body of a window is. */
const [ROOM_HEIGHT, FLOOR] = [440, -200];

/**
 * Both dogs stand at FLOOR + 8 = -192. The outer node takes the position, which leaves the figure
 * itself at its origin.
 */
const dog = (name: string, model: string, x: number, isFlipX = false): Tree =>
  node(`${name}_place`, { at: [x, FLOOR + 8] }, [figure(name, model, { props: { isFlipX, scale: 0.46 } })]);

/** Where the flag is sewn that the player chooses. */
export const sewingRoom = (at: Spot['at']): Tree =>
  wired(
    node('sewing_room', { at, size: [632, ROOM_HEIGHT] }, [
      sprite('workshop', ui('workshop')),
      sprite('cloth', '', { at: [0, 178], anchor: [0.5, 0.976] }),
      sprite('patch', '', { at: [0, 54] }),
      sprite('sewn_rod', ui('rod'), { at: [0, 178] }),
      label('preview_caption', '联盟旗帜预览', {
        at: [0, FLOOR + 50],
        style: { size: 24, color: ink.light, outline: 3.5 },
      }),
      dog('helper', 'husky_page', -222),
      sprite('tangle', ui('tangle'), { at: [-192, FLOOR + 54] }),
      dog('tailor', 'poodle_sweet', 218, true),
      withParts(
        node('sewing', { at: [112, -116] }, [
          sprite('thread', ui('thread'), { at: [-30, 44] }),
          sprite('needle', ui('needle'), { at: [22, -22], angle: 45 }),
        ]),
        part('Swinging', { x: 9, y: 5, angle: 5, seconds: 1.4 }),
      ),
    ]),
    'SewingRoom',
    { cloth: 'GameSprite', patch: 'GameSprite', tailor: 'RoleSpine', helper: 'RoleSpine' },
  );

interface Pager {
  readonly name: string;
  readonly buttons: readonly [left: string, right: string];
  readonly at: [x: number, y: number];
  readonly size: [width: number, height: number];
}

/** Pages with a button on each side. `content` holds them side by side. */
export function pager({ name, buttons: [left, right], at, size }: Pager, content: Tree): Tree {
  const [width, height] = size;
  // Children are placed from the centre of their parent, so half the size leads to the upper left
  // corner: [-65, 52] for pages of 130 x 104. Anchor [0, 1] makes the content start there and
  // extend right and down.
  const pages = node(name, { size, parts: [part('PageView', { content: nodeRef(content.name) })] }, [
    { ...content, at: [-width / 2, height / 2], anchor: [0, 1], size },
  ]);
  // Finds the PageView by its node name and the buttons by theirs, so two pagers in one window
  // need different names for all three.
  const turner = part('PageTurner', {
    pages: partRef('PageView', name),
    left: partRef('GameButton', left),
    right: partRef('GameButton', right),
  });
  const x = width / 2 + 40;
  return node(`${name}_turner`, { at, parts: [turner] }, [
    withParts(pages, part('Mask')),
    quick(iconButton(left, 'btn/arrow', { at: [-x, 0], scale: 0.8 })),
    quick(iconButton(right, 'btn/arrow', { at: [x, 0], scale: [-0.8, 0.8] })),
  ]);
}

const line = part('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center' });

/**
 * at is the card's position in the window, so it must not reach pager, which gets [0, -16] within
 * the card to leave room for the caption at y 52.
 */
const partPager = (caption: string, { size, at, ...options }: Pager): Tree => {
  const page = shownBy(node('part_page', { size }, [sprite('part_picture', '', { size: [84, 96] })]), 'FlagPartPage');
  // The row of pages needs a name of its own: 'bgPageView' itself goes to the PageView node, so
  // the row becomes 'bgPageView_pages'.
  const pages = `${options.name}_pages`;
  const list = part('ListView', { content: partRef('Arrangement', pages), item: nodeRef('part_page') });
  return frame(`${options.name}_card`, 'panel/card', { at, size: [304, 146] }, [
    label(`${options.name}_caption`, caption, { at: [0, 52], style: { size: 23, color: ink.soft } }),
    pager({ ...options, size, at: [0, -16] }, node(pages, { parts: [line, list] }, [{ ...page, active: false }])),
  ]);
};

/** Cloth and emblem side by side. */
export const flagPagers = (y: number): Tree[] => [
  partPager('选择旗帜背景', {
    ...{ name: 'bgPageView', buttons: ['bgLeftbtn', 'bgRightbtn'] },
    ...{ at: [-158, y], size: [130, 104] },
  }),
  partPager('选择旗帜图标', {
    ...{ name: 'avatarPageView', buttons: ['avatarLeftbtn', 'avatarRightbtn'] },
    ...{ at: [158, y], size: [130, 104] },
  }),
];

/** A caption with what it asks for beside it. */
export const field = (name: string, caption: string, y: number): Tree =>
  label(`${name}_caption`, caption, { at: [-304, y], align: 'left', style: { size: 25 } });
