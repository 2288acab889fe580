import type { Action, Key, Motion } from '../rig/action';
import type { Figure, Point } from '../rig/figure';

/** A picture that moves on its own. */
export interface Piece {
  drawing: string;
  at?: Point;
  /** Degrees, clockwise. */
  lean?: number;
  motion?: Motion;
  fade?: readonly Key[];
  /** The colour of what is drawn in white. */
  tint?: string;
  /** When it shows; all the time without it. */
  seen?: readonly [from: number, until: number];
  /** What the client hears of, and when. */
  tells?: Action['events'];
}

/** Appears at a time that is not the start. */
export const appear = (time: number): Key[] => [
  [0, 0],
  [time, 1, 'jump'],
];

/** Effects by the names of their animations, each with its pieces from the back to the front. */
export type Effects = Readonly<Record<string, readonly Piece[]>>;

/**
 * Effects as one skeleton with an animation each. They are drawn in design pixels and take turns with its parts, so
 * however many they are, there is one page of pictures.
 */
export function effectFigure(effects: Effects): Figure {
  const list = Object.values(effects);
  const drawings = [...new Set(list.flat().map(({ drawing }) => drawing))];
  const nameOf = (drawing: string) => `${drawings.indexOf(drawing) + 1}`;
  const names = Array.from({ length: Math.max(...list.map(({ length }) => length)) }, (_, i) => `piece${i + 1}`);
  const byName = <Value>(pieces: readonly Piece[], get: (piece: Piece) => Value | undefined): Record<string, Value> =>
    Object.fromEntries(
      pieces.flatMap((piece, i) => {
        const value = get(piece);
        return value === undefined ? [] : [[names[i], value]];
      }),
    );
  return {
    units: 1,
    bones: names.map((name) => ({ name, parent: 'root', at: [0, 0] })),
    parts: names.map((name, i) => {
      const shown = list.flatMap((pieces) => pieces[i]?.drawing ?? []);
      return { name, bone: name, hidden: true, drawing: Object.fromEntries(shown.map((text) => [nameOf(text), text])) };
    }),
    actions: Object.fromEntries(
      Object.entries(effects).map(([name, pieces]) => [
        name,
        {
          bones: byName(pieces, placed),
          shows: byName(pieces, ({ drawing, seen: [from, until] = [0, Infinity] }) => [
            ...(from > 0 ? [[0, null] as const] : []),
            [from, nameOf(drawing)] as const,
            ...(until < Infinity ? [[until, null] as const] : []),
          ]),
          fades: byName(pieces, ({ fade, tint }) => fade ?? (tint ? [[0, 1]] : undefined)),
          tints: byName(pieces, ({ tint }) => tint),
          events: pieces.flatMap(({ tells = [] }) => tells),
        },
      ]),
    ),
  };
}

/** The parts belong to all effects, so each brings them to its own places. */
function placed({ at, lean = 0, motion = {} }: Piece): Motion {
  const turn: Motion['turn'] = motion.turn ?? (lean ? [[0, 0]] : undefined);
  const move: Motion['move'] = motion.move ?? (at ? [[0, 0, 0]] : undefined);
  const [x, y] = at ?? [0, 0];
  return {
    ...(turn && { turn: turn.map(([time, angle, ease]) => [time, angle + lean, ease]) }),
    ...(move && { move: move.map(([time, dx, dy, ease]) => [time, x + dx, y + dy, ease]) }),
    size: motion.size,
  };
}
