import type { Key, Motion } from '../rig/action';
import type { Figure, Point } from '../rig/figure';

/** A picture that moves on its own. */
export interface Piece {
  drawing: string;
  at?: Point;
  lean?: number;
  motion?: Motion;
  fade?: readonly Key[];
}

/** Pieces, from the back to the front, as a skeleton with one animation. They are drawn in design pixels. */
export function effectFigure(name: string, pieces: readonly Piece[]): Figure {
  const named = pieces.map((piece, i) => ({ ...piece, name: `piece${i + 1}` }));
  return {
    units: 1,
    bones: named.map(({ name, at = [0, 0] }) => ({ name, parent: 'root', at })),
    parts: named.map(({ name, drawing, at, lean }) => ({ name, bone: name, drawing, at, lean })),
    actions: {
      [name]: {
        bones: Object.fromEntries(named.map(({ name, motion }) => [name, motion])),
        fades: Object.fromEntries(named.flatMap(({ name, fade }) => (fade ? [[name, fade]] : []))),
      },
    },
  };
}
