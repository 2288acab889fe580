import { EditBox } from '#engine/form/EditBox';
import { engine } from '#engine/frame/Engine';
import type { Rect } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import type { LetterStyle, Line, Paragraph } from '#engine/text/Paragraph';
import { TextRenderer } from '#engine/text/TextRenderer';
import { blendOver, type Color, calculateContrast, colorOf } from './colors';
import { type DrawnNode, findDrawnNodes, getBackgroundColor, getNodeColor } from './drawnNodes';
import { centerOf, containsRect, createPointGrid, getOverlap, isInside, toWorldRect } from './rects';

/** Minimum height of letters on the screen, in design pixels. */
const MIN_LETTER_HEIGHT = 20;
/**
 * Minimum contrast between letters and their background: `small` for letters below 24 pixels, `large` for all others.
 */
const MIN_CONTRAST = { small: 4.5, large: 3 };
/** Components whose texts move, and may therefore pass over others. */
const MOVING_COMPONENTS = ['BattleEntityUIInfo', 'CommonBarrage'];
const SPACE_CODE = 32;

interface ShownText extends DrawnNode {
  readonly paragraph: Paragraph;
  readonly words: string;
  /** Rectangles around the letters of each visible line, in world space. */
  readonly lines: readonly Rect[];
  readonly size: number;
  readonly isMoving: boolean;
}

/** Describes each text on the screen that is too small, cut off, covered, or hardly stands out from its background. */
export function findTextFaults(): string[] {
  const drawnNodes = findDrawnNodes();
  return drawnNodes.flatMap((drawnNode, i) => {
    const text = readText(drawnNode);
    if (!text) return [];
    const contrastRatio = contrastOf(text, drawnNodes.slice(0, i));
    const faults = [
      text.size < MIN_LETTER_HEIGHT - 0.1 && `is ${text.size.toFixed(1)} high`,
      !text.isMoving && isTextCutOff(text) && 'is cut off',
      describeCover(text, drawnNodes.slice(i + 1)),
      contrastRatio < (text.size < 24 ? MIN_CONTRAST.small : MIN_CONTRAST.large) - 0.05 &&
        `has a contrast of ${contrastRatio.toFixed(1)}`,
    ];
    return faults.filter((fault) => fault).map((fault) => `"${text.words}" (${text.node.name}) ${fault}`);
  });
}

/** Returns null if the renderer isn't a text, or if no line of the text is in sight. */
function readText(drawnNode: DrawnNode): ShownText | null {
  const { renderer, node, clippingNodes } = drawnNode;
  if (!(renderer instanceof TextRenderer)) return null;
  const paragraph: Paragraph = Reflect.get(renderer, 'paragraph');
  const words = String.fromCodePoint(...paragraph.codes.slice(0, paragraph.letterCount)).replaceAll('\n', ' ');
  const nonEmptyLines = paragraph.lines.slice(0, paragraph.lineCount).filter(({ start, end }) => end > start);
  const visibleAreas = [engine.root, ...clippingNodes].map((area) => area.worldRect());
  const lines = nonEmptyLines
    .map((line) => getLineRect(line, paragraph, node))
    .filter((line) => visibleAreas.every((area) => isInside(centerOf(line), area)));
  if (words.trim() === '' || lines.length === 0) return null;
  const [origin, above] = [node.toWorld(0, 0), node.toWorld(0, 1)];
  const size = Math.min(...nonEmptyLines.map((line) => line.size)) * Math.hypot(above.x - origin.x, above.y - origin.y);
  const isMoving = MOVING_COMPONENTS.some((name) => isInsideComponent(node, name));
  return { ...drawnNode, paragraph, words, lines, size, isMoving };
}

/** Rectangle around the letters of a line, without the space above and below them. */
function getLineRect({ start, end, baseline, size }: Line, { xs, advances }: Paragraph, node: Node): Rect {
  const width = xs[end - 1] + advances[end - 1] - xs[start];
  return toWorldRect(node, { x: xs[start], y: baseline - size * 0.05, width, height: size * 0.8 });
}

function isTextCutOff({ node, clippingNodes, lines, paragraph, renderer }: ShownText): boolean {
  const overflow = Reflect.get(renderer, 'overflow');
  const shownCount = paragraph.lines
    .slice(0, paragraph.lineCount)
    .reduce((sum, { start, end }) => sum + end - start, 0);
  // A text in an edit box may be cut off: the player sees the rest while editing.
  const editBox = node.parent?.getComponent(EditBox);
  if (overflow === 'clamp' && shownCount < paragraph.letterCount && !editBox) return true;
  if (overflow === 'shrink' && paragraph.height > node.height + 1) return true;
  const screen = engine.root.worldRect();
  return lines.some((line) => !containsRect(screen, line) || clippingNodes.some((clip) => isLineCutOff(line, clip)));
}

/** Whether `clip` cuts off a line of text. A list may cut off lines in its scrolling direction. */
function isLineCutOff(line: Rect, clip: Node): boolean {
  const scroll = clip.getComponent(ScrollView);
  const clipRect = clip.worldRect();
  if (scroll?.horizontal) Object.assign(clipRect, { x: line.x, width: line.width });
  if (scroll?.vertical) Object.assign(clipRect, { y: line.y, height: line.height });
  return !containsRect(clipRect, line);
}

/**
 * Describes what covers a text: another text, or a picture over more than a sixth of the letters. If the text moves,
 * only buttons that cover it are reported.
 */
function describeCover({ lines, isMoving }: ShownText, above: readonly DrawnNode[]): string | false {
  const points = lines.flatMap((line) => createPointGrid(line, 5, 2));
  for (const drawnNode of above) {
    if (isMoving && !isInsideComponent(drawnNode.node, 'GameButton')) continue;
    const other = readText(drawnNode);
    if (other && !other.isMoving && lines.some((line) => other.lines.some((cover) => getOverlap(line, cover) > 3))) {
      return `lies under "${other.words}"`;
    }
    const coveredPoints = points.filter((point) => getNodeColor(drawnNode, point)[3] > 0.8);
    if (coveredPoints.length > points.length / 6) return `lies under the picture "${drawnNode.node.name}"`;
  }
  return false;
}

/** Contrast between the letters, in their least readable colour, and the average colour behind them. */
function contrastOf({ paragraph, lines, opacity }: ShownText, below: readonly DrawnNode[]): number {
  const colors = lines.flatMap((line) => createPointGrid(line, 5, 1)).map((point) => getBackgroundColor(point, below));
  const meanColor = ([0, 1, 2, 3] as const).map(
    (i) => colors.reduce((sum, color) => sum + color[i], 0) / colors.length,
  );
  const background = meanColor as unknown as Color;
  const styles = paragraph.styles.slice(0, paragraph.letterCount).filter((_, i) => paragraph.codes[i] !== SPACE_CODE);
  return Math.min(...[...new Set(styles)].map((style) => contrastWith(style, opacity, background)));
}

function contrastWith(style: LetterStyle, opacity: number, background: Color): number {
  const hasOutline = style.outlineWidth >= 2;
  // Ignores the contrast if the colours behind the letters are unknown, for example in front of a character.
  if (!hasOutline && background[3] < 0.9) return Number.POSITIVE_INFINITY;
  const adjacentColor = hasOutline ? colorOf(style.outlineColor) : background;
  return calculateContrast(blendOver(colorOf(style.color, opacity), adjacentColor), adjacentColor);
}

function isInsideComponent(node: Node, component: string): boolean {
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent)
    if (ancestor.getComponent(component)) return true;
  return false;
}
