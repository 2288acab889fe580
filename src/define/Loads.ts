/** A heap whose foot is `width` wide and has its middle at x, y; each piece is `size` high. */
export interface Pile {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly rows: number;
  readonly size: number;
}

/**
 * What somebody carries home: from how many on it takes this carrier, and where the goods lie on him. His feet are at
 * 0, 0 with y down.
 */
export const LOADS: readonly (Pile & { readonly from: number })[] = [
  { from: 1, x: 2, y: -150, width: 46, rows: 1, size: 46 },
  { from: 2, x: 70, y: -46, width: 62, rows: 2, size: 34 },
  { from: 5, x: -46, y: -148, width: 50, rows: 2, size: 34 },
  { from: 10, x: 58, y: -62, width: 116, rows: 3, size: 38 },
  { from: 30, x: 4, y: -170, width: 150, rows: 3, size: 38 },
  { from: 100, x: -52, y: -66, width: 190, rows: 5, size: 44 },
];

/** The pictures of carriers, in which feet stand so high above the lower edge. */
export const CARRIER = { width: 390, height: 286, feet: 18, scale: 1.18 } as const;

interface Piece {
  readonly x: number;
  readonly y: number;
  /** In degrees, clockwise. */
  readonly angle: number;
}

/** The same numbers each time, between −0.5 and 0.5. */
const jitter = (i: number, seed: number): number => {
  const value = Math.sin(i * 127.1 + seed * 311.7) * 43_758.5453;
  return value - Math.floor(value) - 0.5;
};

/** The pieces of a heap, from the hindmost to the foremost. */
export const piecesOf = ({ x, y, width, rows, size }: Pile): Piece[] =>
  Array.from({ length: rows }, (_, i) => rows - 1 - i).flatMap((row) => {
    const num = Math.max(1, Math.round(((width / size) * 1.25 * (rows - row)) / rows));
    return Array.from({ length: num }, (_, i) => {
      const seed = i + row * 9;
      return {
        x: x + (i - (num - 1) / 2) * size * 0.74 + jitter(seed, 2) * 6,
        y: y - row * size * 0.52,
        angle: jitter(seed, 4) * 50,
      };
    });
  });
