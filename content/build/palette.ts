import type { Raster } from './raster';

/** A picture with a palette: each pixel is the index of a colour. */
export interface IndexedPicture {
  /** Four bytes for each colour, as in `Raster`. */
  colors: Uint8Array;
  indices: Uint8Array;
}

const MAX_COLORS = 256;
/**
 * Side length of the squares that are checked separately, in pixels. The squares are small, because even a small
 * gradient in the file may be stretched over the whole screen.
 */
const SQUARE_SIZE = 16;
/** Maximum average change of the pixels in a square, from 0 to 255. Larger changes make gradients look stepped. */
const TOLERANCE = 5.7;
/** Squares with fewer visible pixels aren't checked. They only contain edges, where steps can't be seen. */
const MIN_VISIBLE_PIXELS = 64;

/** Number of times that the colour groups are improved. More rounds make no visible difference. */
const REFINEMENT_ROUNDS = 3;

/** All different colours, and the number of pixels of each. */
interface ColorCounts {
  values: Uint32Array;
  counts: Uint32Array;
}

/** Groups of similar colours. */
interface ColorGroups {
  /** Mean colour of each group, as four numbers. */
  means: Float32Array;
  /** Index of the group for each colour in `ColorCounts.values`. */
  groupIndexes: Uint8Array;
}

/** A group of similar colours. */
interface ColorBox extends ColorCounts {
  /** Channel in which the group's colours differ most. */
  channel: number;
  /** Sum of the colours' squared deviations from the mean, in this channel. */
  spread: number;
  mean: readonly number[];
}

/**
 * Reduces a picture to 256 colours, which more than halves its file. Returns null if the difference would be visible.
 */
export function indexColors({ width, pixels }: Raster): IndexedPicture | null {
  const packedPixels = new Uint32Array(Uint8Array.from(pixels).buffer);
  const knownColors = countColors(packedPixels);
  const groups = refineGroups(knownColors, splitIntoGroups(knownColors));
  const indices = indicesOf(packedPixels, knownColors, groups);
  if (hasVisibleSteps(packedPixels, width, indices, groups.means)) return null;
  return { colors: Uint8Array.from(groups.means, Math.round), indices };
}

/** Counts the colours by sorting them, which is many times faster than counting them in a `Map`. */
function countColors(packedPixels: Uint32Array): ColorCounts {
  const sorted = packedPixels.slice().sort();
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
function splitIntoGroups(colors: ColorCounts): ColorBox[] {
  const boxes = [boxOf(colors)];
  while (boxes.length < MAX_COLORS) {
    const boxToSplit = boxes.reduce((widestSoFar, box) => (box.spread > widestSoFar.spread ? box : widestSoFar));
    if (boxToSplit.spread === 0) break;
    const { values, counts, channel, mean } = boxToSplit;
    const belowMeanFlags = values.map((value) => (channelValue(value, channel) <= mean[channel] ? 1 : 0));
    const [low, high] = [1, 0].map((wanted) => {
      const isInHalf = (_: number, i: number) => belowMeanFlags[i] === wanted;
      return boxOf({ values: values.filter(isInHalf), counts: counts.filter(isInHalf) });
    });
    boxes.splice(boxes.indexOf(boxToSplit), 1, low, high);
  }
  return boxes;
}

/** Moves each colour to the group with the nearest mean, and updates the means. */
function refineGroups({ values, counts }: ColorCounts, boxes: readonly ColorBox[]): ColorGroups {
  const means = Float32Array.from(boxes.flatMap(({ mean }) => mean));
  const groupIndexes = new Uint8Array(values.length);
  for (let round = 0; round < REFINEMENT_ROUNDS; round++) {
    const sums = new Float64Array(means.length);
    const totals = new Float64Array(boxes.length);
    for (let i = 0; i < values.length; i++) {
      const groupIndex = nearestGroup(means, values[i]);
      groupIndexes[i] = groupIndex;
      totals[groupIndex] += counts[i];
      for (let channel = 0; channel < 4; channel++)
        sums[groupIndex * 4 + channel] += counts[i] * channelValue(values[i], channel);
    }
    for (let i = 0; i < means.length; i++) if (totals[i >> 2] > 0) means[i] = sums[i] / totals[i >> 2];
  }
  return { means, groupIndexes };
}

function nearestGroup(means: Float32Array, color: number): number {
  const [red, green, blue, opacity] = [
    channelValue(color, 0),
    channelValue(color, 1),
    channelValue(color, 2),
    channelValue(color, 3),
  ];
  let groupIndex = 0;
  let minDistance = Number.POSITIVE_INFINITY;
  for (let i = 0; i < means.length; i += 4) {
    const distance =
      (means[i] - red) ** 2 + (means[i + 1] - green) ** 2 + (means[i + 2] - blue) ** 2 + (means[i + 3] - opacity) ** 2;
    if (distance >= minDistance) continue;
    groupIndex = i / 4;
    minDistance = distance;
  }
  return groupIndex;
}

function indicesOf(packedPixels: Uint32Array, { values }: ColorCounts, { groupIndexes }: ColorGroups): Uint8Array {
  const groupOfColor = new Map(Array.from(values, (value, i) => [value, groupIndexes[i]]));
  const indices = new Uint8Array(packedPixels.length);
  // Finds the group of each pixel's colour. Neighbouring pixels often have the same colour, so the previous result is
  // used again if possible.
  for (let i = 0; i < packedPixels.length; i++) {
    indices[i] = i > 0 && packedPixels[i] === packedPixels[i - 1] ? indices[i - 1] : groupOfColor.get(packedPixels[i])!;
  }
  return indices;
}

function hasVisibleSteps(packedPixels: Uint32Array, width: number, indices: Uint8Array, means: Float32Array): boolean {
  const columns = Math.ceil(width / SQUARE_SIZE);
  const changePerSquare = new Float64Array(columns * Math.ceil(packedPixels.length / width / SQUARE_SIZE));
  const visiblePixels = new Uint32Array(changePerSquare.length);
  for (let i = 0; i < packedPixels.length; i++) {
    if (packedPixels[i] === 0) continue;
    let change = 0;
    for (let channel = 0; channel < 4; channel++) {
      change = Math.max(change, Math.abs(means[indices[i] * 4 + channel] - channelValue(packedPixels[i], channel)));
    }
    const square = Math.floor(i / width / SQUARE_SIZE) * columns + Math.floor((i % width) / SQUARE_SIZE);
    changePerSquare[square] += change;
    visiblePixels[square]++;
  }
  return changePerSquare.some(
    (change, square) => visiblePixels[square] >= MIN_VISIBLE_PIXELS && change > visiblePixels[square] * TOLERANCE,
  );
}

const channelValue = (color: number, channel: number): number => (color >>> (channel * 8)) & 255;

function boxOf({ values, counts }: ColorCounts): ColorBox {
  const sums = [0, 0, 0, 0];
  const squares = [0, 0, 0, 0];
  let total = 0;
  for (let i = 0; i < values.length; i++) {
    const count = counts[i];
    total += count;
    for (let channel = 0; channel < 4; channel++) {
      const value = channelValue(values[i], channel);
      sums[channel] += count * value;
      squares[channel] += count * value * value;
    }
  }
  const spreads = values.length < 2 ? [0] : squares.map((square, channel) => square - sums[channel] ** 2 / total);
  const spread = Math.max(...spreads);
  return { values, counts, channel: spreads.indexOf(spread), spread, mean: sums.map((sum) => sum / total) };
}
