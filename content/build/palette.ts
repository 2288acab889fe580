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
const TOLERANCE = 5.7;
/** Squares with fewer pixels hold edges, where nobody sees a step. */
const FEWEST = 64;

/** Further ones change nothing that anybody sees. */
const ROUNDS = 3;

/** Each colour once, with the number of its pixels. */
interface Colors {
  values: Uint32Array;
  counts: Uint32Array;
}

/** The mean colours of all groups, four numbers each, and the group of each known colour. */
interface Groups {
  means: Float32Array;
  places: Uint8Array;
}

/** Colours that lie near one another. */
interface Box extends Colors {
  /** The channel in which they differ most, and the sum of the squares by which they do. */
  channel: number;
  spread: number;
  mean: readonly number[];
}

/** Makes do with so few colours that a byte names each: such pictures are less than half as large. Nothing when it would show. */
export function indexColors({ width, pixels }: Raster): Indexed | null {
  const words = new Uint32Array(Uint8Array.from(pixels).buffer);
  const known = countColors(words);
  const groups = settle(known, sortOut(known));
  const indices = indicesOf(words, known, groups);
  if (showsSteps(words, width, indices, groups.means)) return null;
  return { colors: Uint8Array.from(groups.means, Math.round), indices };
}

/** Sorting is many times faster than a map of all colours. */
function countColors(words: Uint32Array): Colors {
  const sorted = words.slice().sort();
  const isNew = (value: number, i: number) => i === 0 || value !== sorted[i - 1];
  const size = sorted.reduce((sum, value, i) => (isNew(value, i) ? sum + 1 : sum), 0);
  const [values, counts] = [new Uint32Array(size), new Uint32Array(size)];
  let last = -1;
  for (let i = 0; i < sorted.length; i++) {
    if (isNew(sorted[i], i)) values[++last] = sorted[i];
    counts[last]++;
  }
  return { values, counts };
}

/** Splits the colours where they differ most until there are as many groups as a palette has places. */
function sortOut(colors: Colors): Box[] {
  const boxes = [boxOf(colors)];
  while (boxes.length < MOST_COLORS) {
    const widest = boxes.reduce((most, box) => (box.spread > most.spread ? box : most));
    if (widest.spread === 0) break;
    const { values, counts, channel, mean } = widest;
    const isLow = values.map((value) => (part(value, channel) <= mean[channel] ? 1 : 0));
    const [low, high] = [1, 0].map((wanted) => {
      const isIn = (_: number, i: number) => isLow[i] === wanted;
      return boxOf({ values: values.filter(isIn), counts: counts.filter(isIn) });
    });
    boxes.splice(boxes.indexOf(widest), 1, low, high);
  }
  return boxes;
}

/** Splitting leaves many a colour nearer to another group: each goes there, and the means follow. */
function settle({ values, counts }: Colors, boxes: readonly Box[]): Groups {
  const means = Float32Array.from(boxes.flatMap(({ mean }) => mean));
  const places = new Uint8Array(values.length);
  for (let round = 0; round < ROUNDS; round++) {
    const sums = new Float64Array(means.length);
    const totals = new Float64Array(boxes.length);
    for (let i = 0; i < values.length; i++) {
      const place = nearest(means, values[i]);
      places[i] = place;
      totals[place] += counts[i];
      for (let channel = 0; channel < 4; channel++) sums[place * 4 + channel] += counts[i] * part(values[i], channel);
    }
    for (let i = 0; i < means.length; i++) if (totals[i >> 2] > 0) means[i] = sums[i] / totals[i >> 2];
  }
  return { means, places };
}

function nearest(means: Float32Array, color: number): number {
  const [red, green, blue, opacity] = [part(color, 0), part(color, 1), part(color, 2), part(color, 3)];
  let place = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i < means.length; i += 4) {
    const distance =
      (means[i] - red) ** 2 + (means[i + 1] - green) ** 2 + (means[i + 2] - blue) ** 2 + (means[i + 3] - opacity) ** 2;
    if (distance >= least) continue;
    place = i / 4;
    least = distance;
  }
  return place;
}

function indicesOf(words: Uint32Array, { values }: Colors, { places }: Groups): Uint8Array {
  const placeOf = new Map(Array.from(values, (value, i) => [value, places[i]]));
  const indices = new Uint8Array(words.length);
  // Neighbours often have the same colour.
  for (let i = 0; i < words.length; i++) {
    indices[i] = i > 0 && words[i] === words[i - 1] ? indices[i - 1] : placeOf.get(words[i])!;
  }
  return indices;
}

function showsSteps(words: Uint32Array, width: number, indices: Uint8Array, means: Float32Array): boolean {
  const across = Math.ceil(width / SQUARE);
  const changes = new Float64Array(across * Math.ceil(words.length / width / SQUARE));
  const seen = new Uint32Array(changes.length);
  for (let i = 0; i < words.length; i++) {
    if (words[i] === 0) continue;
    let change = 0;
    for (let channel = 0; channel < 4; channel++) {
      change = Math.max(change, Math.abs(means[indices[i] * 4 + channel] - part(words[i], channel)));
    }
    const square = Math.floor(i / width / SQUARE) * across + Math.floor((i % width) / SQUARE);
    changes[square] += change;
    seen[square]++;
  }
  return changes.some((change, square) => seen[square] >= FEWEST && change > seen[square] * TOLERANCE);
}

const part = (color: number, channel: number): number => (color >>> (channel * 8)) & 255;

function boxOf({ values, counts }: Colors): Box {
  const sums = [0, 0, 0, 0];
  const squares = [0, 0, 0, 0];
  let total = 0;
  for (let i = 0; i < values.length; i++) {
    const count = counts[i];
    total += count;
    for (let channel = 0; channel < 4; channel++) {
      const value = part(values[i], channel);
      sums[channel] += count * value;
      squares[channel] += count * value * value;
    }
  }
  const spreads = values.length < 2 ? [0] : squares.map((square, channel) => square - sums[channel] ** 2 / total);
  const spread = Math.max(...spreads);
  return { values, counts, channel: spreads.indexOf(spread), spread, mean: sums.map((sum) => sum / total) };
}
