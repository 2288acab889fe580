/** One named animation. Times are in seconds. Angles and distances are relative to the pose at rest. */
export interface Action<BoneName extends string = string> {
  bones: Motions<BoneName>;
  /** The drawing that a part shows from a time on; null hides the part. */
  shows?: Readonly<Record<string, readonly (readonly [time: number, drawing: string | null])[]>>;
  /** Opacity of parts, from 0 to 1. */
  fades?: Readonly<Record<string, readonly BoneKeyframe[]>>;
  /** Colours of parts that are drawn in white. */
  tints?: Readonly<Record<string, string>>;
  /** Parts that are drawn in front of all others from a time on, from back to front. */
  front?: readonly (readonly [time: number, parts: readonly string[]])[];
  events?: readonly (readonly [time: number, name: string])[];
}

export type Motions<BoneName extends string = string> = { readonly [name in BoneName]?: BoneTracks };

export interface BoneTracks {
  /** Degrees, clockwise. */
  turn?: BoneKeyframe[];
  move?: PairKey[];
  size?: PairKey[];
}

export type BoneKeyframe = readonly [time: number, value: number, ease?: Ease];
export type PairKey = readonly [time: number, x: number, y: number, ease?: Ease];

/** Easing on the way to a key: a name, or the two control points of a curve in the unit square. */
export type Ease = keyof typeof EASES | Curve;
type Curve = readonly [x1: number, y1: number, x2: number, y2: number];

export const EASES = {
  linear: undefined,
  jump: 'stepped',
  smooth: [0.37, 0, 0.63, 1],
  in: [0.5, 0, 0.9, 0.6],
  out: [0.1, 0.5, 0.5, 1],
  back: [0.3, 1.5, 0.6, 1],
} as const;

/**
 * Difference of a bone from its pose at rest: an angle, or several values. `squash` makes a figure wider and flatter by
 * the same ratio; a negative value stretches it.
 */
type Pose = number | Partial<typeof REST>;
const REST = { turn: 0, x: 0, y: 0, grow: 1, squash: 0 };

/** Poses of several bones at one time. */
export type PoseKeyframe<BoneName extends string> = readonly [
  time: number,
  ease: Ease,
  poses: { readonly [name in BoneName]?: Pose },
];

/** Animates several bones. A bone that a keyframe doesn't name moves on towards its next pose. */
export function poses<BoneName extends string>(duration: number, moments: readonly PoseKeyframe<BoneName>[]) {
  const motions: { [name in BoneName]?: BoneTracks } = {};
  for (const name of new Set(moments.flatMap(([, , posed]) => Object.keys(posed) as BoneName[]))) {
    const steps: Step[] = [];
    for (const [time, ease, posed] of moments) {
      const pose = posed[name];
      if (pose !== undefined) steps.push([time, ease, pose]);
    }
    motions[name] = boneTracks(duration, steps);
  }
  return motions;
}

export type Step = readonly [time: number, ease: Ease, pose: Pose];

/** Animates one bone. It starts and ends at rest, unless there is a pose for that very time. */
export function boneTracks(duration: number, steps: readonly Step[]): BoneTracks {
  const way = [...steps];
  if (steps[0][0] > 0) way.unshift([0, 'linear', 0]);
  if (steps[steps.length - 1][0] < duration) way.push([duration, 'smooth', 0]);
  const full = way.map(([time, ease, pose]) => ({
    ...REST,
    ...(typeof pose === 'number' ? { turn: pose } : pose),
    time,
    ease,
  }));
  const motion: BoneTracks = {};
  if (full.some(({ turn }) => turn !== 0)) motion.turn = full.map(({ time, turn, ease }) => [time, turn, ease]);
  if (full.some(({ x, y }) => x !== 0 || y !== 0)) motion.move = full.map(({ time, x, y, ease }) => [time, x, y, ease]);
  if (full.some(({ grow, squash }) => grow !== 1 || squash !== 0)) {
    motion.size = full.map(({ time, grow, squash, ease }) => [time, grow * (1 + squash), grow * (1 - squash), ease]);
  }
  return motion;
}

/** Keys of a sine wave for a loop. `duration` must be a multiple of `period`. */
export function wave(duration: number, period: number, amplitude: number, lag = 0, middle = 0): BoneKeyframe[] {
  const turns = (time: number) => ((time - lag) * 2 * Math.PI) / period;
  const at = (time: number) => middle + amplitude * Math.sin(turns(time));
  const half = period / 2;
  const times = [0];
  for (let time = (lag + period / 4) % half; time < duration - 0.01; time += half) if (time > 0.01) times.push(time);
  times.push(duration);
  return times.map((time, i) => {
    if (i === 0) return [time, at(time)];
    const from = times[i - 1];
    const rise = at(time) - at(from);
    if (Math.abs(rise) < 1e-6) return [time, at(time), 'linear'];
    // At both keys the curve has the slope of the sine.
    const steepness = (t: number) => (amplitude * 2 * Math.PI * Math.cos(turns(t)) * (time - from)) / period / rise / 3;
    return [time, at(time), [1 / 3, steepness(from), 2 / 3, 1 - steepness(time)]];
  });
}

/** Turns the value of each key into an x and a y value. */
export const spread = (
  keys: readonly BoneKeyframe[],
  pair: (value: number) => readonly [x: number, y: number],
): PairKey[] => keys.map(([time, value, ease]) => [time, ...pair(value), ease]);

/** The same keys, delayed and scaled. Makes a soft part follow the body. */
export const follow = (keys: readonly BoneKeyframe[], lag: number, factor: number): BoneKeyframe[] =>
  keys.map(([time, value, ease = 'smooth']) => [time === 0 ? 0 : time + lag, value * factor, ease]);
