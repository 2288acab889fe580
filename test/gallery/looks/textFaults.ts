import { EditBox } from '#engine/form/EditBox';
import { engine } from '#engine/frame/Engine';
import type { Point, Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { Sprite } from '#engine/sprite/Sprite';
import type { LetterStyle, Line, Paragraph } from '#engine/text/Paragraph';
import { TextRenderer } from '#engine/text/TextRenderer';
import { type Color, colorAt, colorOf, contrast, over } from './colors';
import { holds, isInside, middleOf, overlap, pointsIn, worldRect } from './rects';

/** Minimum height of letters on the screen, in design pixels. */
const SMALLEST = 20;
/** Minimum contrast of letters below 24 pixels, and of larger ones. */
const CONTRAST = { small: 4.5, large: 3 };
/** Nodes with a lower opacity are skipped, because they are fading in or out. */
const FADING = 0.5;
/** Components whose texts move, and may therefore pass over others. */
const MOVING = ['BattleEntityUIInfo', 'CommonBarrage'];
const BLANK = 32;

interface Drawn {
  readonly renderer: object;
  readonly node: Node;
  readonly opacity: number;
  /** Nodes that clip this one, from the outermost to the innermost. */
  readonly clips: readonly Node[];
}

interface ShownText extends Drawn {
  readonly paragraph: Paragraph;
  readonly words: string;
  /** Rectangles around the letters of each visible line, in world space. */
  readonly lines: readonly Rect[];
  readonly size: number;
  readonly isMoving: boolean;
}

/** Describes each text on the screen that is too small, cut off, covered, or hardly stands out from its background. */
export function findTextFaults(): string[] {
  const drawn: Drawn[] = [];
  collect(engine.root, 1, [], drawn);
  return drawn.flatMap((one, i) => {
    const text = readText(one);
    if (!text) return [];
    const difference = contrastOf(text, drawn.slice(0, i));
    const faults = [
      text.size < SMALLEST - 0.1 && `is ${text.size.toFixed(1)} high`,
      !text.isMoving && isCut(text) && 'is cut off',
      coverOf(text, drawn.slice(i + 1)),
      difference < (text.size < 24 ? CONTRAST.small : CONTRAST.large) - 0.05 &&
        `has a contrast of ${difference.toFixed(1)}`,
    ];
    return faults.filter((fault) => fault).map((fault) => `"${text.words}" (${text.node.name}) ${fault}`);
  });
}

/** Collects the visible renderers in the order in which they are drawn. */
function collect(node: Node, around: number, outer: readonly Node[], drawn: Drawn[]): void {
  const opacity = (around * node.opacity) / 255;
  if (!node.active || !node.renderable || opacity < FADING) return;
  const clips = node.clip ? [...outer, node] : outer;
  if (node.renderer) drawn.push({ renderer: node.renderer, node, opacity, clips });
  for (const child of node.children) collect(child, opacity, clips, drawn);
}

/** Returns null if the renderer isn't a text, or if no line of the text is in sight. */
function readText(drawn: Drawn): ShownText | null {
  const { renderer, node, clips } = drawn;
  if (!(renderer instanceof TextRenderer)) return null;
  const paragraph: Paragraph = Reflect.get(renderer, 'paragraph');
  const words = String.fromCodePoint(...paragraph.codes.slice(0, paragraph.count)).replaceAll('\n', ' ');
  const filled = paragraph.lines.slice(0, paragraph.lineCount).filter(({ start, end }) => end > start);
  const rooms = [engine.root, ...clips].map((room) => room.worldRect());
  const lines = filled
    .map((line) => placeOf(line, paragraph, node))
    .filter((line) => rooms.every((room) => isInside(middleOf(line), room)));
  if (words.trim() === '' || lines.length === 0) return null;
  const [origin, above] = [node.toWorld(0, 0), node.toWorld(0, 1)];
  const size = Math.min(...filled.map((line) => line.size)) * Math.hypot(above.x - origin.x, above.y - origin.y);
  const isMoving = MOVING.some((name) => hasAround(node, name));
  return { ...drawn, paragraph, words, lines, size, isMoving };
}

/** Rectangle around the letters of a line, without the space above and below them. */
function placeOf({ start, end, baseline, size }: Line, { xs, advances }: Paragraph, node: Node): Rect {
  const width = xs[end - 1] + advances[end - 1] - xs[start];
  return worldRect(node, { x: xs[start], y: baseline - size * 0.05, width, height: size * 0.8 });
}

function isCut({ node, clips, lines, paragraph, renderer }: ShownText): boolean {
  const overflow = Reflect.get(renderer, 'overflow');
  const shown = paragraph.lines.slice(0, paragraph.lineCount).reduce((sum, { start, end }) => sum + end - start, 0);
  // A text in an edit box may be cut off: the player sees the rest while editing.
  const isEdited = node.parent?.getComponent(EditBox);
  if (overflow === 'clamp' && shown < paragraph.count && !isEdited) return true;
  if (overflow === 'shrink' && paragraph.height > node.height + 1) return true;
  const screen = engine.root.worldRect();
  return lines.some((line) => !holds(screen, line) || clips.some((clip) => isCutBy(line, clip)));
}

/** Whether `clip` cuts off a line. Edges towards which a list scrolls don't count. */
function isCutBy(line: Rect, clip: Node): boolean {
  const scroll = clip.getComponent(ScrollView);
  const room = clip.worldRect();
  if (scroll?.horizontal) Object.assign(room, { x: line.x, width: line.width });
  if (scroll?.vertical) Object.assign(room, { y: line.y, height: line.height });
  return !holds(room, line);
}

/**
 * Describes what covers a text: another text, or a picture over more than a sixth of the letters. Only buttons count
 * for texts that move.
 */
function coverOf({ lines, isMoving }: ShownText, above: readonly Drawn[]): string | false {
  const points = lines.flatMap((line) => pointsIn(line, 5, 2));
  for (const one of above) {
    if (isMoving && !hasAround(one.node, 'GameButton')) continue;
    const other = readText(one);
    if (other && !other.isMoving && lines.some((line) => other.lines.some((cover) => overlap(line, cover) > 3))) {
      return `lies under "${other.words}"`;
    }
    const hidden = points.filter((point) => colorOn(one, point)[3] > 0.8);
    if (hidden.length > points.length / 6) return `lies under the picture "${one.node.name}"`;
  }
  return false;
}

/** Contrast between the letters, in their least readable colour, and the average colour behind them. */
function contrastOf({ paragraph, lines, opacity }: ShownText, below: readonly Drawn[]): number {
  const colors = lines.flatMap((line) => pointsIn(line, 5, 1)).map((point) => colorBelow(point, below));
  const mean = ([0, 1, 2, 3] as const).map((i) => colors.reduce((sum, color) => sum + color[i], 0) / colors.length);
  const ground = mean as unknown as Color;
  const styles = paragraph.styles.slice(0, paragraph.count).filter((_, i) => paragraph.codes[i] !== BLANK);
  return Math.min(...[...new Set(styles)].map((style) => contrastWith(style, opacity, ground)));
}

function contrastWith(style: LetterStyle, opacity: number, ground: Color): number {
  const hasRim = style.outlineWidth >= 2;
  // The colours behind the letters are unknown here, for example those of a character.
  if (!hasRim && ground[3] < 0.9) return Number.POSITIVE_INFINITY;
  const around = hasRim ? colorOf(style.outlineColor) : ground;
  return contrast(over(colorOf(style.color, opacity), around), around);
}

function colorBelow(point: Point, below: readonly Drawn[]): Color {
  let color = colorOf(0, 0);
  for (let i = below.length - 1; i >= 0 && color[3] < 0.98; i--) color = over(color, colorOn(below[i], point));
  return color;
}

const colorOn = ({ renderer, node, opacity, clips }: Drawn, point: Point): Color =>
  renderer instanceof Sprite && clips.every((clip) => isInside(point, clip.worldRect()))
    ? colorAt(renderer, node.toLocal(point.x, point.y), opacity)
    : colorOf(0, 0);

function hasAround(node: Node, component: string): boolean {
  for (let at: Node | null = node; at; at = at.parent) if (at.getComponent(component)) return true;
  return false;
}
