import type { Raster } from './raster';

/** A picture whose pixels name their colours by number. */
export interface Indexed {
  /** Four bytes each, as in a raster. */
  colors: Uint8Array;
  indices: Uint8Array;
}

const MOST_COLORS = 256;
/** Squares of so many pixels are judged by themselves: a fade may be small, and be stretched over the screen. */
const SQUARE = 16;
/** By so much of 255 the pixels of a square may change on average. Beyond that, fades show steps. */
const TOLERANCE = 5;

/** Colours that lie near one another. */
interface Box {
  colors: Uint32Array;
  /** The channel in which they differ most, and the sum of the squares by which they do. */
  channel: number;
  spread: number;
  mean: readonly number[];
}

/** Makes do with so few colours that a byte names each: such pictures are less than half as large. Nothing when it would show. */
export function indexColors({ width, pixels }: Raster): Indexed | null {
  const words = new Uint32Array(Uint8Array.from(pixels).buffer);
  const boxes = sortOut(words);
  const indexOf = new Map<number, number>();
  const changeOf = new Map<number, number>();
  boxes.forEach(({ colors, mean }, index) => {
    for (const color of colors) {
      indexOf.set(color, index);
      changeOf.set(color, Math.max(...mean.map((value, channel) => Math.abs(value - part(color, channel)))));
    }
  });
  if (showsSteps(words, width, changeOf)) return null;
  return {
    colors: Uint8Array.from(boxes.flatMap(({ mean }) => mean.map(Math.round))),
    indices: Uint8Array.from(words, (word) => indexOf.get(word)!),
  };
}

/** Splits the colours where they differ most until there are as many groups as a palette has places. */
function sortOut(words: Uint32Array): Box[] {
  const counts = new Map<number, number>();
  for (const word of words) counts.set(word, (counts.get(word) ?? 0) + 1);
  const boxes = [boxOf(Uint32Array.from(counts.keys()), counts)];
  while (boxes.length < MOST_COLORS) {
    const widest = boxes.reduce((most, box) => (box.spread > most.spread ? box : most));
    if (widest.spread === 0) break;
    const { channel, mean, colors } = widest;
    const isLow = (color: number) => part(color, channel) <= mean[channel];
    const [low, high] = [colors.filter(isLow), colors.filter((color) => !isLow(color))];
    boxes.splice(boxes.indexOf(widest), 1, boxOf(low, counts), boxOf(high, counts));
  }
  return boxes;
}

function showsSteps(words: Uint32Array, width: number, changeOf: ReadonlyMap<number, number>): boolean {
  const across = Math.ceil(width / SQUARE);
  const changes = new Float64Array(across * Math.ceil(words.length / width / SQUARE));
  const seen = new Uint32Array(changes.length);
  words.forEach((color, i) => {
    if (color === 0) return;
    const square = Math.floor(i / width / SQUARE) * across + Math.floor((i % width) / SQUARE);
    changes[square] += changeOf.get(color)!;
    seen[square]++;
  });
  return changes.some((change, square) => seen[square] > SQUARE && change > seen[square] * TOLERANCE);
}

const part = (color: number, channel: number): number => (color >>> (channel * 8)) & 255;

function boxOf(colors: Uint32Array, counts: ReadonlyMap<number, number>): Box {
  const sums = [0, 0, 0, 0];
  const squares = [0, 0, 0, 0];
  let total = 0;
  for (const color of colors) {
    const count = counts.get(color)!;
    total += count;
    for (let channel = 0; channel < 4; channel++) {
      const value = part(color, channel);
      sums[channel] += count * value;
      squares[channel] += count * value * value;
    }
  }
  const spreads = colors.length < 2 ? [0] : squares.map((square, channel) => square - sums[channel] ** 2 / total);
  const spread = Math.max(...spreads);
  return { colors, channel: spreads.indexOf(spread), spread, mean: sums.map((sum) => sum / total) };
}
