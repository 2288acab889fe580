import type { Raster } from './raster';

/** A picture whose pixels name their colours by number. */
export interface Indexed {
  /** Four bytes each, as in a raster. */
  colors: Uint8Array;
  indices: Uint8Array;
}

const MOST_COLORS = 256;
/** By so much of 255 a pixel may change on average. Beyond that, soft fades show steps. */
const TOLERANCE = 1.4;

/** Colours that lie near one another. */
interface Box {
  colors: Uint32Array;
  /** The channel in which they differ most, and the sum of the squares by which they do. */
  channel: number;
  spread: number;
  mean: readonly number[];
}

/** Makes do with so few colours that a byte names each: such pictures are less than half as large. Nothing when it would show. */
export function indexColors({ pixels }: Raster): Indexed | null {
  const words = new Uint32Array(Uint8Array.from(pixels).buffer);
  const counts = new Map<number, number>();
  for (const word of words) counts.set(word, (counts.get(word) ?? 0) + 1);
  const boxes = [boxOf(Uint32Array.from(counts.keys()), counts)];
  while (boxes.length < MOST_COLORS) {
    const widest = boxes.reduce((most, box) => (box.spread > most.spread ? box : most));
    if (widest.spread === 0) break;
    const { channel, mean, colors } = widest;
    const isLow = (color: number) => part(color, channel) <= mean[channel];
    boxes[boxes.indexOf(widest)] = boxOf(colors.filter(isLow), counts);
    boxes.push(
      boxOf(
        colors.filter((color) => !isLow(color)),
        counts,
      ),
    );
  }

  const indexOf = new Map<number, number>();
  let change = 0;
  let seen = 0;
  boxes.forEach(({ colors, mean }, index) => {
    for (const color of colors) {
      const count = counts.get(color)!;
      indexOf.set(color, index);
      if (color === 0) continue;
      seen += count;
      change += count * Math.max(...mean.map((value, channel) => Math.abs(value - part(color, channel))));
    }
  });
  if (change > seen * TOLERANCE) return null;
  return {
    colors: Uint8Array.from(boxes.flatMap(({ mean }) => mean.map(Math.round))),
    indices: Uint8Array.from(words, (word) => indexOf.get(word)!),
  };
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
