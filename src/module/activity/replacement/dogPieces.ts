/**
 * A piece of the glass dog. The colour runs from the tail (0) to the nose (1), and `fillSpan` is the part of this way
 * that leads through the piece.
 */
export interface DogPiece {
  readonly name: string;
  readonly shape: string;
  readonly at: readonly [x: number, y: number];
  /** Degrees, anticlockwise. */
  readonly angle?: number;
  readonly fillDirection: 'right' | 'up' | 'down';
  readonly fillSpan: readonly [from: number, until: number];
  /**
   * Colour of this piece: 0 is the colour of the old rune, 1 is that of the new one, and values between them are a mix.
   */
  readonly colorMix: number;
}

/** Pieces of the body, from back to front. Positions are relative to the ground below the belly. */
// biome-ignore format: a piece a line
export const BODY_PIECES: readonly DogPiece[] = [
  { name: 'far_hind', shape: 'far_leg', at: [-70, 68], angle: 8, fillDirection: 'down', fillSpan: [0.24, 0.44], colorMix: 0.26 },
  { name: 'far_front', shape: 'far_leg', at: [76, 68], angle: -8, fillDirection: 'down', fillSpan: [0.6, 0.8], colorMix: 0.76 },
  { name: 'tail', shape: 'tail', at: [-158, 258], angle: 24, fillDirection: 'down', fillSpan: [0, 0.16], colorMix: 0 },
  { name: 'hind', shape: 'leg', at: [-124, 68], angle: -7, fillDirection: 'down', fillSpan: [0.2, 0.4], colorMix: 0.22 },
  { name: 'front', shape: 'leg', at: [126, 68], angle: 7, fillDirection: 'down', fillSpan: [0.64, 0.84], colorMix: 0.78 },
  { name: 'belly', shape: 'belly', at: [0, 164], angle: 2, fillDirection: 'right', fillSpan: [0.16, 0.7], colorMix: 0.57 },
  { name: 'hip', shape: 'knot', at: [-132, 136], fillDirection: 'up', fillSpan: [0.18, 0.22], colorMix: 0.22 },
  { name: 'shoulder', shape: 'knot', at: [134, 138], fillDirection: 'up', fillSpan: [0.64, 0.7], colorMix: 0.78 },
  { name: 'neck', shape: 'neck', at: [134, 248], angle: -12, fillDirection: 'up', fillSpan: [0.66, 0.84], colorMix: 0.8 },
  { name: 'throat', shape: 'knot', at: [116, 188], fillDirection: 'up', fillSpan: [0.64, 0.7], colorMix: 0.78 },
];

/** Where the head sits on the neck. */
export const HEAD_POSITION = { x: 148, y: 296 } as const;

/** Pieces of the head, from back to front. Positions are relative to `HEAD_POSITION`. */
// biome-ignore format: a piece a line
export const HEAD_PIECES: readonly DogPiece[] = [
  { name: 'far_ear', shape: 'far_ear', at: [26, 132], angle: -17, fillDirection: 'up', fillSpan: [0.88, 1], colorMix: 1 },
  { name: 'ear', shape: 'ear', at: [-50, 128], angle: 24, fillDirection: 'up', fillSpan: [0.86, 1], colorMix: 1 },
  { name: 'skull', shape: 'head', at: [46, 36], angle: -5, fillDirection: 'right', fillSpan: [0.8, 1], colorMix: 0.97 },
  { name: 'nape', shape: 'knot', at: [-34, 54], fillDirection: 'up', fillSpan: [0.8, 0.86], colorMix: 0.97 },
];
