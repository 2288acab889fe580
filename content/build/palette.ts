import type { Raster } from './raster';

/** A picture with a palette: each pixel is the index of a colour. */
export interface Indexed {
  /** Four bytes for each colour, as in `Raster`. */
  colors: Uint8Array;
  indices: Uint8Array;
}

const MOST_COLORS = 256;
/**
 * Side length of the squares that are checked separately, in pixels. A gradient may be small in the file and stretched
 * over the whole screen.
 */
const SQUARE = 16;
/** Maximum average change of the pixels in a square, from 0 to 255. Larger changes make gradients look stepped. */
const TOLERANCE = 5.7;
/** Squares with fewer visible pixels aren't checked. They only contain edges, where steps can't be seen. */
const MIN_VISIBLE_PIXELS = 64;

/** Number of times that the groups are improved. More rounds make no visible difference. */
const REFINEMENT_ROUNDS = 3;

/** All different colours, and the number of pixels of each. */
interface Colors {
  values: Uint32Array;
  counts: Uint32Array;
}

/** Mean colour of each group (four numbers), and the group of each colour in `Colors.values`. */
interface Groups {
  means: Float32Array;
  places: Uint8Array;
}

/** A group of similar colours. */
interface Box extends Colors {
  /** Channel in which the colours differ most, and the sum of their squared deviations in it. */
  channel: number;
  spread: number;
  mean: readonly number[];
}

/**
 * Reduces a picture to 256 colours, which more than halves its file. Returns null if the difference would be visible.
 */
export function indexColors({ width, pixels }: Raster): Indexed | null {
  const words = new Uint32Array(Uint8Array.from(pixels).buffer);
  const known = countColors(words);
  const groups = settle(known, splitIntoGroups(known));
  const indices = indicesOf(words, known, groups);
  if (hasVisibleSteps(words, width, indices, groups.means)) return null;
  return { colors: Uint8Array.from(groups.means, Math.round), indices };
}

/** Counts the colours by sorting them, which is many times faster than using a map. */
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

/** Splits the group with the largest differences until there are 256 groups. */
function splitIntoGroups(colors: Colors): Box[] {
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

/** Moves each colour to the group with the nearest mean, and updates the means. */
function settle({ values, counts }: Colors, boxes: readonly Box[]): Groups {
  const means = Float32Array.from(boxes.flatMap(({ mean }) => mean));
  const places = new Uint8Array(values.length);
  for (let round = 0; round < REFINEMENT_ROUNDS; round++) {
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
  // Neighbouring pixels often have the same colour, which saves the lookup.
  for (let i = 0; i < words.length; i++) {
    indices[i] = i > 0 && words[i] === words[i - 1] ? indices[i - 1] : placeOf.get(words[i])!;
  }
  return indices;
}

function hasVisibleSteps(words: Uint32Array, width: number, indices: Uint8Array, means: Float32Array): boolean {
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
  return changes.some((change, square) => seen[square] >= MIN_VISIBLE_PIXELS && change > seen[square] * TOLERANCE);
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
