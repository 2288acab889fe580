import type { Action, BoneKeyframe, BoneTracks } from '../rig/action';
import type { Figure, Point } from '../rig/figure';

/** One animated drawing of an effect. */
export interface EffectPart {
  drawing: string;
  at?: Point;
  /** Rotation in degrees, clockwise. */
  lean?: number;
  motion?: BoneTracks;
  fade?: readonly BoneKeyframe[];
  /** Colour for the white parts of the drawing. */
  tint?: string;
  /** Start and end of the time in which the drawing is visible, in seconds. Default: the drawing is always visible. */
  seen?: readonly [from: number, until: number];
  /** Events for the client, with their times. */
  events?: Action['events'];
}

/** Opacity that jumps from 0 to 1 at `time`, in seconds. */
export const appearAt = (time: number): BoneKeyframe[] => [
  [0, 0],
  [time, 1, 'jump'],
];

/** Effects by the names of their animations. Each lists its drawings from back to front. */
export type Effects = Readonly<Record<string, readonly EffectPart[]>>;

/**
 * Builds one skeleton for several effects, with an animation for each. Drawings are in design pixels. All effects share
 * the same slots and one page of pictures.
 */
export function effectFigure(effects: Effects): Figure {
  const list = Object.values(effects);
  const drawings = [...new Set(list.flat().map(({ drawing }) => drawing))];
  const nameOf = (drawing: string) => `${drawings.indexOf(drawing) + 1}`;
  const names = Array.from({ length: Math.max(...list.map(({ length }) => length)) }, (_, i) => `piece${i + 1}`);
  const mapPartsByName = <Value>(
    parts: readonly EffectPart[],
    get: (piece: EffectPart) => Value | undefined,
  ): Record<string, Value> =>
    Object.fromEntries(
      parts.flatMap((piece, i) => {
        const value = get(piece);
        return value === undefined ? [] : [[names[i], value]];
      }),
    );
  return {
    units: 1,
    bones: names.map((name) => ({ name, parent: 'root', at: [0, 0] })),
    parts: names.map((name, i) => {
      const slotDrawings = list.flatMap((parts) => parts[i]?.drawing ?? []);
      return {
        name,
        bone: name,
        hidden: true,
        drawing: Object.fromEntries(slotDrawings.map((text) => [nameOf(text), text])),
      };
    }),
    actions: Object.fromEntries(
      Object.entries(effects).map(([name, parts]) => [
        name,
        {
          bones: mapPartsByName(parts, positionedMotion),
          shows: mapPartsByName(parts, ({ drawing, seen: [from, until] = [0, Infinity] }) => [
            ...(from > 0 ? [[0, null] as const] : []),
            [from, nameOf(drawing)] as const,
            ...(until < Infinity ? [[until, null] as const] : []),
          ]),
          fades: mapPartsByName(parts, ({ fade, tint }) => fade ?? (tint ? [[0, 1]] : undefined)),
          tints: mapPartsByName(parts, ({ tint }) => tint),
          events: parts.flatMap(({ events = [] }) => events),
        },
      ]),
    ),
  };
}

/**
 * Returns the movement of a drawing, combined with its position and rotation. The bones can't contain the position and
 * rotation, because all effects share the same bones.
 */
function positionedMotion({ at, lean = 0, motion = {} }: EffectPart): BoneTracks {
  const turn: BoneTracks['turn'] = motion.turn ?? (lean ? [[0, 0]] : undefined);
  const move: BoneTracks['move'] = motion.move ?? (at ? [[0, 0, 0]] : undefined);
  const [x, y] = at ?? [0, 0];
  return {
    ...(turn && { turn: turn.map(([time, angle, ease]) => [time, angle + lean, ease]) }),
    ...(move && { move: move.map(([time, dx, dy, ease]) => [time, x + dx, y + dy, ease]) }),
    size: motion.size,
  };
}
