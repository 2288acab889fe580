interface Position {
  readonly x: number;
  readonly y: number;
}

/** Positions of the twelve prizes relative to the middle of the road, clockwise from the first one. */
// biome-ignore format: a side a line
export const LuckyTableItemPos: readonly Position[] = [
  { x: -264, y: 372 }, { x: -88, y: 372 }, { x: 88, y: 372 }, { x: 264, y: 372 },
  { x: 276, y: 166 }, { x: 276, y: 4 },
  { x: 264, y: -190 }, { x: 88, y: -190 }, { x: -88, y: -190 }, { x: -264, y: -190 },
  { x: -276, y: 4 }, { x: -276, y: 166 },
];

/** Arrows between the prizes and the road. `rotation` is in degrees, clockwise. */
// biome-ignore format: a side a line
export const luckyTable_arrow: readonly (Position & { readonly rotation: number })[] = [
  { x: -202, y: 298, rotation: -45 }, { x: -88, y: 294, rotation: 0 }, { x: 88, y: 294, rotation: 0 }, { x: 202, y: 298, rotation: 45 },
  { x: 212, y: 166, rotation: 90 }, { x: 212, y: 4, rotation: 90 },
  { x: 202, y: -128, rotation: 135 }, { x: 88, y: -124, rotation: 180 }, { x: -88, y: -124, rotation: 180 }, { x: -202, y: -128, rotation: 225 },
  { x: -212, y: 4, rotation: 270 }, { x: -212, y: 166, rotation: 270 },
];
