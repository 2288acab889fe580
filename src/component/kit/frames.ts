import { component, componentRef, type NodeSpec, node, nodeRef } from '#engine/layout/kit';
import { frame, label, sprite } from './basics';
import { iconButton, spaced } from './buttons';
import { bindComponent, fillParent, type NodeOptions, pinned, scaledWithHeight, screen, withComponents } from './tree';

const titleStyle = { size: 42, outline: 5, outlineColor: 0x6e1710, color: 0xfff6d8 };

/** Latin ones are narrower. */
const lettersIn = (text: string): number => text.length - 0.4 * (text.match(/[!-~]/g)?.length ?? 0);

const titleWidth = (text: string): number => Math.max(260, 52 * lettersIn(text) + 130);

/** The red plate with the ears of the pack: the mark of every window. Views that set its text or its picture name these. */
export function title(
  text: string,
  at: [number, number],
  labelName = 'title_text',
  plateName = 'title_plate',
): NodeSpec {
  const width = titleWidth(text);
  const ear = (side: 1 | -1) => {
    const spot: NodeOptions = { at: [side * (width / 2 - 46), 54], scale: [-side, 1] };
    return withComponents(sprite(side < 0 ? 'ear_left' : 'ear_right', 'window/ear', spot), component('PopUpAnimation'));
  };
  return node('title_group', { at }, [
    ear(-1),
    ear(1),
    frame(plateName, 'window/title', { size: [width, 83] }, [
      label(labelName, spaced(text), { at: [0, 4], size: [width - 40, 60], style: titleStyle }),
    ]),
  ]);
}

/** Between the edge of a window and its body. */
const RIM = 22;

/** The box of a window. A tap on it is none beside the window, which would close it. */
const box = (color: string, size: [width: number, height: number], children: NodeSpec[]): NodeSpec =>
  withComponents(frame('window', `window/${color}`, { size }, children), component('BlockInput'));

export interface WindowOptions {
  title: string;
  /** For windows that set their title themselves, or its plate. */
  titleName?: string;
  plateName?: string;
  size: [width: number, height: number];
  color?: 'teal' | 'leather' | 'navy' | 'brass';
  /** Off for windows that close only by their own buttons. */
  canClose?: boolean;
  closeName?: string;
  /** The name of a scrolled list: the window is only as high as its rows need, and at most as high as `size` says. */
  hugs?: string;
  /** The name of a scrolled list and the height of its rows: on tall screens the window shows more of them. */
  tallRows?: [list: string, rowHeight: number];
}

/** How far right of the middle a window's close button stands: over its corner, but whole on the screen. */
const closeX = (width: number): number => Math.min(width / 2 - 18, 320);

/**
 * A window in the middle of the screen. Its parts stand relative to its middle; the cream body ends 24 inside the edge.
 * The button that closes it is called "btn_close", unless its view knows it by another name.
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
    hugs,
    tallRows,
  } = options;
  const [width, height] = size;
  const body = node('window_body', { at: [0, 6] }, [
    ...parts,
    title(text, [0, height / 2 - 7], titleName, plateName),
    ...(canClose ? [iconButton(closeName, 'btn/close', { at: [closeX(width), height / 2 - 18] })] : []),
  ]);
  const frame = box(color, [width, height + 12], [body]);
  const fields = { body: nodeRef('window_body') };
  if (tallRows) {
    const [list, rowHeight] = tallRows;
    return screen([withComponents(frame, component('ExtraRows', { list: nodeRef(list), rowHeight, ...fields }))]);
  }
  if (!hugs) return screen([frame]);
  return screen([withComponents(frame, component('FitToRows', { list: componentRef('ScrollView', hugs), ...fields }))]);
}

/**
 * A window that stands on the tabs of its pages and reaches up to its title on any screen. Its parts stand relative to the
 * middle of 1060 above its lower edge; what a screen is higher lies above them, for a `tallStage`. The upper corners of the
 * frame lie over whatever scene the pages bring.
 */
export function tallWindow(
  { title: text, titleName }: Pick<WindowOptions, 'title' | 'titleName'>,
  parts: NodeSpec[],
  tabs: NodeSpec,
): NodeSpec {
  const body = pinned(node('window_body', { size: [680, 1060] }, parts), { bottom: 12 });
  const corners = pinned(frame('window_corners', 'window/corners', { size: [680, 46] }), { top: 0 });
  const plate = pinned(title(text, [0, 0], titleName), { top: 7 });
  const closer = pinned(iconButton('btn_close', 'btn/close'), { top: -21, right: -19 });
  return screen([pinned(box('teal', [680, 1072], [body, corners, plate, closer]), { top: 92, bottom: 116 }), tabs]);
}

/**
 * The scene behind a hero, whose lower edge is its point. It reaches up to the title of a `tallWindow`. A picture that is
 * lower than the scene is enlarged.
 */
export const tallStage = (
  name: string,
  path: string,
  size: [width: number, height: number],
  at: [number, number],
  pictureHeight = size[1],
) =>
  tallRoom(name, size, at, [scaledWithHeight(sprite(`${name}_picture`, path, { anchor: [0.5, 0] }), pictureHeight, 2)]);

/** What stands in such a scene, relative to its lower edge: on tall screens it is larger. */
export const tallGroup = (
  name: string,
  size: [width: number, height: number],
  at: [number, number],
  parts: NodeSpec[],
  most = 1.25,
): NodeSpec => tallRoom(`${name}_room`, size, at, [scaledWithHeight(node(name, {}, parts), size[1], most)]);

/** Shows only what lies in it; on tall screens it is higher. Its parts stand relative to its lower edge, or are pinned. */
export const tallRoom = (name: string, size: [number, number], at: [number, number], children: NodeSpec[]): NodeSpec =>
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
 * A window as high as what is in it: its parts stand below one another, `gap` apart, and those that are off take no room.
 * With `answers`, the names of two buttons, a pup holds it up.
 */
export function columnWindow(
  options: Omit<WindowOptions, 'size'> & {
    width: number;
    gap?: number;
    answers?: [no: string, yes: string];
    /** What the upper part of the window shows, 44 narrower than it. */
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
  // The pup's place in the column has no height, but a gap above it.
  const paddingBottom = answers ? 56 - gap : 56;
  const column = {
    type: 'vertical',
    resizeMode: 'container',
    align: 'center',
    spacingY: gap,
    paddingBottom,
  } as const;
  const headHeight = scene ? RIM + scene.size![1] : 60;
  const head = node('window_head', { size: [width, headHeight] }, [
    ...(scene ? [{ ...scene, at: [0, -RIM / 2] as [number, number] }] : []),
    title(text, [0, headHeight / 2 - 7], titleName),
    ...(canClose ? [iconButton(closeName, 'btn/close', { at: [closeX(width), headHeight / 2 - 18] })] : []),
  ]);
  const holder = answers
    ? [node('holder', { size: [width, 0] }, [holdingPup([0, 6 - paddingBottom], ...answers)])]
    : [];
  return screen([
    withComponents(box(color, [width, 400], [head, ...parts, ...holder]), component('Arrangement', column)),
  ]);
}

/** The title of a whole screen. */
export const cornerTitle = (text: string, labelName?: string, plateName?: string): NodeSpec =>
  pinned(node('title_corner', { size: [10, 10] }, [title(text, [0, 0], labelName, plateName)]), {
    top: 100,
    left: Math.max(168, titleWidth(text) / 2 + 10),
  });

/** A whole screen on a patterned wall. Its title hangs at the top left, its parts stand relative to the middle. */
export const page = (
  text: string,
  color: 'teal' | 'leather' | 'navy',
  parts: NodeSpec[],
  titleName?: string,
): NodeSpec =>
  screen([
    pinned(sprite('wall', `wall/${color}`, { size: [720, 1280] }), fillParent),
    pinned(sprite('wall_pattern', 'wall/paws', { size: [720, 1280] }, { type: 'tiled' }), fillParent),
    ...parts,
    cornerTitle(text, titleName),
  ]);

/** A pup that holds up a window: its point is the middle of the lower edge. `no` and `yes` name the answers, if there are any. */
export const holdingPup = (at: [number, number], no?: string, yes?: string): NodeSpec => {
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
