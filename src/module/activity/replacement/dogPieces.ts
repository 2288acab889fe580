/**
 * A piece of the glass dog. `fillSpan` is the range in which the colour fills it, from 0 at the tail to 1 at the nose.
 */
export interface Piece {
  readonly name: string;
  readonly shape: string;
  readonly at: readonly [x: number, y: number];
  /** Degrees, anticlockwise. */
  readonly lean?: number;
  readonly flows: 'right' | 'up' | 'down';
  readonly way: readonly [from: number, until: number];
  /** Mix of the two runes' colours in this piece, from 0 for the old to 1 for the new one. */
  readonly hue: number;
}

/** Pieces of the body, from back to front. Positions are relative to the ground below the belly. */
// biome-ignore format: a piece a line
export const BODY: readonly Piece[] = [
  { name: 'far_hind', shape: 'far_leg', at: [-70, 68], lean: 8, flows: 'down', way: [0.24, 0.44], hue: 0.26 },
  { name: 'far_front', shape: 'far_leg', at: [76, 68], lean: -8, flows: 'down', way: [0.6, 0.8], hue: 0.76 },
  { name: 'tail', shape: 'tail', at: [-158, 258], lean: 24, flows: 'down', way: [0, 0.16], hue: 0 },
  { name: 'hind', shape: 'leg', at: [-124, 68], lean: -7, flows: 'down', way: [0.2, 0.4], hue: 0.22 },
  { name: 'front', shape: 'leg', at: [126, 68], lean: 7, flows: 'down', way: [0.64, 0.84], hue: 0.78 },
  { name: 'belly', shape: 'belly', at: [0, 164], lean: 2, flows: 'right', way: [0.16, 0.7], hue: 0.57 },
  { name: 'hip', shape: 'knot', at: [-132, 136], flows: 'up', way: [0.18, 0.22], hue: 0.22 },
  { name: 'shoulder', shape: 'knot', at: [134, 138], flows: 'up', way: [0.64, 0.7], hue: 0.78 },
  { name: 'neck', shape: 'neck', at: [134, 248], lean: -12, flows: 'up', way: [0.66, 0.84], hue: 0.8 },
  { name: 'throat', shape: 'knot', at: [116, 188], flows: 'up', way: [0.64, 0.7], hue: 0.78 },
];

/** Where the head sits on the neck. */
export const HEAD_POSITION = { x: 148, y: 296 } as const;

/** Pieces of the head, from back to front. Positions are relative to `HEAD_POSITION`. */
// biome-ignore format: a piece a line
export const HEAD: readonly Piece[] = [
  { name: 'far_ear', shape: 'far_ear', at: [26, 132], lean: -17, flows: 'up', way: [0.88, 1], hue: 1 },
  { name: 'ear', shape: 'ear', at: [-50, 128], lean: 24, flows: 'up', way: [0.86, 1], hue: 1 },
  { name: 'skull', shape: 'head', at: [46, 36], lean: -5, flows: 'right', way: [0.8, 1], hue: 0.97 },
  { name: 'nape', shape: 'knot', at: [-34, 54], flows: 'up', way: [0.8, 0.86], hue: 0.97 },
];
