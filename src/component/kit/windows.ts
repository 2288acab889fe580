import { component, componentRef, type NodeSpec, node, nodeRef } from '#engine/layout/kit';
import { frame, label, sprite } from './basics';
import { addSpaceToCaption, iconButton } from './buttons';
import {
  bindComponent,
  FILL_SCREEN,
  type FILL_TO_BOTTOM,
  type NodeOptions,
  pinned,
  scaledWithHeight,
  screen,
  withComponents,
} from './nodeHelpers';

const TITLE_STYLE = { size: 42, outline: 5, outlineColor: 0x6e1710, color: 0xfff6d8 };

/**
 * Returns the length of a text, measured in Chinese characters. A Latin character counts as 0.6, because it is
 * narrower.
 */
const getLengthInHanzi = (text: string): number => text.length - 0.4 * (text.match(/[!-~]/g)?.length ?? 0);

const getTitleWidth = (text: string): number => Math.max(260, 52 * getLengthInHanzi(text) + 130);

/**
 * Red title plate with two dog's ears, used by every window. `labelName` and `plateName` are the names of its nodes,
 * for views that change them.
 */
export function title(
  text: string,
  at: [number, number],
  labelName = 'title_text',
  plateName = 'title_plate',
): NodeSpec {
  const width = getTitleWidth(text);
  const ear = (side: 1 | -1) => {
    const nodeOptions: NodeOptions = { at: [side * (width / 2 - 46), 54], scale: [-side, 1] };
    return withComponents(
      sprite(side < 0 ? 'ear_left' : 'ear_right', 'window/ear', nodeOptions),
      component('PopUpAnimation'),
    );
  };
  return node('title_group', { at }, [
    ear(-1),
    ear(1),
    frame(plateName, 'window/title', { size: [width, 83] }, [
      label(labelName, addSpaceToCaption(text), { at: [0, 4], size: [width - 40, 60], style: TITLE_STYLE }),
    ]),
  ]);
}

/** Width of a window's frame. */
const FRAME_THICKNESS = 22;

/** Frame of a window. It blocks touches, because a tap on the mask behind the frame would close the window. */
const windowFrame = (color: string, size: [width: number, height: number], children: NodeSpec[]): NodeSpec =>
  withComponents(frame('window', `window/${color}`, { size }, children), component('BlockInput'));

export interface WindowOptions {
  title: string;
  /** Name of the title's label, for views that change the title. */
  titleName?: string;
  /** Name of the plate behind the title. */
  plateName?: string;
  size: [width: number, height: number];
  color?: 'teal' | 'leather' | 'navy' | 'brass';
  /** Whether the window has a close button. False for windows that can only be closed by their own buttons. */
  canClose?: boolean;
  closeName?: string;
  /** Name of the scrolling list whose rows determine the window's height. `size` contains the maximum height. */
  fitToRows?: string;
  /** Name of a scrolling list and the height of its rows. On tall screens, the window is higher and shows more rows. */
  tallRows?: [list: string, rowHeight: number];
}

/**
 * Horizontal distance between the close button and the window's centre. The button lies over the window's corner, but
 * always inside the screen.
 */
const getCloseButtonX = (width: number): number => Math.min(width / 2 - 18, 320);

/**
 * A window in the middle of the screen. `parts` are positioned relative to the window's centre. The outer 24 pixels
 * belong to the window's frame. The close button is called "btn_close", unless `closeName` is set.
 */
export function window(options: WindowOptions, parts: NodeSpec[]): NodeSpec {
  const {
    title: text,
    titleName,
    plateName,
    size,
    color = 'teal',
    canClose = true,
    closeName = 'btn_close',
    fitToRows,
    tallRows,
  } = options;
  const [width, height] = size;
  const body = node('window_body', { at: [0, 6] }, [
    ...parts,
    title(text, [0, height / 2 - 7], titleName, plateName),
    ...(canClose ? [iconButton(closeName, 'btn/close', { at: [getCloseButtonX(width), height / 2 - 18] })] : []),
  ]);
  const frame = windowFrame(color, [width, height + 12], [body]);
  const fields = { body: nodeRef('window_body') };
  if (tallRows) {
    const [list, rowHeight] = tallRows;
    return screen([withComponents(frame, component('ExtraRows', { list: nodeRef(list), rowHeight, ...fields }))]);
  }
  if (!fitToRows) return screen([frame]);
  return screen([
    withComponents(frame, component('FitToRows', { list: componentRef('ScrollView', fitToRows), ...fields })),
  ]);
}

/**
 * A window that fills the height of any screen, above the tabs at the bottom. `parts` are positioned relative to the
 * centre of the window's lowest 1060 pixels. On tall screens there is free space above this area, for example for a
 * `tallStage`.
 */
export function tallWindow(
  { title: text, titleName }: Pick<WindowOptions, 'title' | 'titleName'>,
  parts: NodeSpec[],
  tabs: NodeSpec,
): NodeSpec {
  const body = pinned(node('window_body', { size: [680, 1060] }, parts), { bottom: 12 });
  const corners = pinned(frame('window_corners', 'window/corners', { size: [680, 46] }), { top: 0 });
  const plate = pinned(title(text, [0, 0], titleName), { top: 7 });
  const closeButton = pinned(iconButton('btn_close', 'btn/close'), { top: -21, right: -19 });
  return screen([
    pinned(windowFrame('teal', [680, 1072], [body, corners, plate, closeButton]), { top: 92, bottom: 116 }),
    tabs,
  ]);
}

/**
 * Background picture behind a hero, which is enlarged on tall screens. The picture reaches up to the title of a
 * `tallWindow`. `at` is the middle of its lower edge.
 */
export const tallStage = (
  name: string,
  path: string,
  size: [width: number, height: number],
  at: [number, number],
  pictureHeight = size[1],
) =>
  tallArea(name, size, at, [scaledWithHeight(sprite(`${name}_picture`, path, { anchor: [0.5, 0] }), pictureHeight, 2)]);

/**
 * Group of nodes in front of a `tallStage`, positioned relative to the middle of the group's lower edge. The group is
 * enlarged on tall screens.
 */
export const tallGroup = (
  name: string,
  size: [width: number, height: number],
  at: [number, number],
  parts: NodeSpec[],
  maxScale = 1.25,
): NodeSpec => tallArea(`${name}_room`, size, at, [scaledWithHeight(node(name, {}, parts), size[1], maxScale)]);

/**
 * An area that is higher on tall screens and clips its children. The children are positioned relative to the middle of
 * the area's lower edge, or pinned to its edges.
 */
export const tallArea = (name: string, size: [number, number], at: [number, number], children: NodeSpec[]): NodeSpec =>
  node(
    name,
    {
      at,
      size,
      anchor: [0.5, 0],
      components: [component('AutoSuitHeight', { useExtHeight: true }), component('Mask')],
    },
    children,
  );

/**
 * A window that is as high as its content. `parts` are placed below one another with `gap` between them, and hidden
 * parts take no space. `answers` are the names of the "no" and "yes" buttons. If `answers` is set, a pup holds up the
 * window and looks at these buttons.
 */
export function columnWindow(
  options: Omit<WindowOptions, 'size'> & {
    width: number;
    gap?: number;
    answers?: [no: string, yes: string];
    /** Scene in the upper part of the window, 44 pixels narrower than the window. */
    scene?: NodeSpec;
  },
  parts: NodeSpec[],
): NodeSpec {
  const {
    title: text,
    titleName,
    width,
    gap = 16,
    color = 'teal',
    canClose = true,
    closeName = 'btn_close',
    answers,
    scene,
  } = options;
  // Padding at the bottom of the window. If a pup holds up the window, the column adds a gap above the pup's node. This
  // gap is subtracted here.
  const paddingBottom = answers ? 56 - gap : 56;
  const column = {
    type: 'vertical',
    resizeMode: 'container',
    align: 'center',
    spacingY: gap,
    paddingBottom,
  } as const;
  const headHeight = scene ? FRAME_THICKNESS + scene.size![1] : 60;
  const head = node('window_head', { size: [width, headHeight] }, [
    ...(scene ? [{ ...scene, at: [0, -FRAME_THICKNESS / 2] as [number, number] }] : []),
    title(text, [0, headHeight / 2 - 7], titleName),
    ...(canClose ? [iconButton(closeName, 'btn/close', { at: [getCloseButtonX(width), headHeight / 2 - 18] })] : []),
  ]);
  const pupHolder = answers
    ? [node('holder', { size: [width, 0] }, [questionPup([0, 6 - paddingBottom], ...answers)])]
    : [];
  return screen([
    withComponents(windowFrame(color, [width, 400], [head, ...parts, ...pupHolder]), component('Arrangement', column)),
  ]);
}

/** Title in the upper left corner of a full-screen view. */
export const cornerTitle = (text: string, labelName?: string, plateName?: string): NodeSpec =>
  pinned(node('title_corner', { size: [10, 10] }, [title(text, [0, 0], labelName, plateName)]), {
    top: 100,
    left: Math.max(168, getTitleWidth(text) / 2 + 10),
  });

type WallColor = 'teal' | 'leather' | 'navy';

/** A wall with a pattern of paws. `edges` are those of the area that it fills. */
export const patternedWall = (
  color: WallColor,
  edges: typeof FILL_SCREEN | typeof FILL_TO_BOTTOM = FILL_SCREEN,
): NodeSpec[] => [
  pinned(sprite('wall', `wall/${color}`, { size: [720, 1280] }), edges),
  pinned(sprite('wall_pattern', 'wall/paws', { size: [720, 1280] }, { type: 'tiled' }), edges),
];

/**
 * Plain colour behind a scene whose pictures don't fill the whole screen. `top` is its distance from the upper edge, for
 * a ground below the sky.
 */
export const plainBackground = (color: number, top = 0): NodeSpec =>
  pinned(frame('plain_background', 'battle/ui/line', { size: [720, 1280], color }), { ...FILL_SCREEN, top });

/**
 * A full-screen view on a patterned wall, with its title in the upper left corner. `parts` are positioned relative to
 * the middle.
 */
export const page = (text: string, color: WallColor, parts: NodeSpec[], titleName?: string): NodeSpec =>
  screen([...patternedWall(color), ...parts, cornerTitle(text, titleName)]);

/**
 * A pup that holds up a window. `at` is the middle of the window's lower edge. `no` and `yes` are the names of the
 * answer buttons at which the pup looks.
 */
export const questionPup = (at: [number, number], no?: string, yes?: string): NodeSpec => {
  const paw = (side: -1 | 1) => sprite(side < 0 ? 'paw_left' : 'paw_right', 'pup/paw', { at: [156 * side, 2] });
  const ear = (name: string, side: -1 | 1) =>
    node(name, { at: [84 * side, -14] }, [sprite('ear', 'pup/ear', { scale: [side, 1] })]);
  const pup = node('pup', { at }, [
    ear('leftEar', -1),
    ear('rightEar', 1),
    sprite('face', 'pup/face', { at: [0, -40] }),
    sprite('eyes', 'pup/eyes', { at: [0, -30] }),
    paw(-1),
    paw(1),
  ]);
  return bindComponent(
    pup,
    'QuestionPup',
    { eyes: 'Node', leftEar: 'Node', rightEar: 'Node' },
    { ...(no && { no: componentRef('GameButton', no) }), ...(yes && { yes: componentRef('GameButton', yes) }) },
  );
};
