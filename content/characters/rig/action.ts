/** What happens in one named animation. Times are seconds, angles and distances count from the pose at rest. */
export interface Action<BoneName extends string = string> {
  bones: Motions<BoneName>;
  /** Which drawing a part shows from a time on; null hides it. */
  shows?: Readonly<Record<string, readonly (readonly [time: number, drawing: string | null])[]>>;
  /** How opaque a part is. */
  fades?: Readonly<Record<string, readonly Key[]>>;
  /** In which colour a part shines that is drawn in white. */
  tints?: Readonly<Record<string, string>>;
  /** Parts that lie in front of all others from a time on, from the back to the front. */
  front?: readonly (readonly [time: number, parts: readonly string[]])[];
  events?: readonly (readonly [time: number, name: string])[];
}

export type Motions<BoneName extends string = string> = { readonly [name in BoneName]?: Motion };

export interface Motion {
  /** Degrees, clockwise. */
  turn?: Key[];
  move?: PairKey[];
  size?: PairKey[];
}

export type Key = readonly [time: number, value: number, ease?: Ease];
export type PairKey = readonly [time: number, x: number, y: number, ease?: Ease];

/** How a value gets to its key: by name, or by the two control points of the curve in the unit square. */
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
 * How a bone stands away from its rest: by an angle alone, or by everything that differs.
 * A squashed figure is as much wider as it is flatter; a negative number stretches it.
 */
type Pose = number | Partial<typeof REST>;
const REST = { turn: 0, x: 0, y: 0, grow: 1, squash: 0 };

/** Poses that are reached together. */
export type Moment<BoneName extends string> = readonly [
  time: number,
  ease: Ease,
  poses: { readonly [name in BoneName]?: Pose },
];

/** Bones that go from pose to pose; one that a moment does not name passes it on its way to the next that does. */
export function poses<BoneName extends string>(duration: number, moments: readonly Moment<BoneName>[]) {
  const motions: { [name in BoneName]?: Motion } = {};
  for (const name of new Set(moments.flatMap(([, , posed]) => Object.keys(posed) as BoneName[]))) {
    const steps: Step[] = [];
    for (const [time, ease, posed] of moments) {
      const pose = posed[name];
      if (pose !== undefined) steps.push([time, ease, pose]);
    }
    motions[name] = through(duration, steps);
  }
  return motions;
}

export type Step = readonly [time: number, ease: Ease, pose: Pose];

/** One bone's way through its poses. It begins at rest and returns there, unless it has a pose for the very time. */
export function through(duration: number, steps: readonly Step[]): Motion {
  const way = [...steps];
  if (steps[0][0] > 0) way.unshift([0, 'linear', 0]);
  if (steps[steps.length - 1][0] < duration) way.push([duration, 'smooth', 0]);
  const full = way.map(([time, ease, pose]) => ({
    ...REST,
    ...(typeof pose === 'number' ? { turn: pose } : pose),
    time,
    ease,
  }));
  const motion: Motion = {};
  if (full.some(({ turn }) => turn !== 0)) motion.turn = full.map(({ time, turn, ease }) => [time, turn, ease]);
  if (full.some(({ x, y }) => x !== 0 || y !== 0)) motion.move = full.map(({ time, x, y, ease }) => [time, x, y, ease]);
  if (full.some(({ grow, squash }) => grow !== 1 || squash !== 0)) {
    motion.size = full.map(({ time, grow, squash, ease }) => [time, grow * (1 + squash), grow * (1 - squash), ease]);
  }
  return motion;
}

/** A swing that goes on for ever, as keys for a loop of `duration`, which has to hold whole periods. */
export function wave(duration: number, period: number, amplitude: number, lag = 0, middle = 0): Key[] {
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
    // The curve leaves and reaches its keys as steeply as the sine does there.
    const steepness = (t: number) => (amplitude * 2 * Math.PI * Math.cos(turns(t)) * (time - from)) / period / rise / 3;
    return [time, at(time), [1 / 3, steepness(from), 2 / 3, 1 - steepness(time)]];
  });
}

/** Gives each value of the keys two directions. */
export const spread = (keys: readonly Key[], pair: (value: number) => readonly [x: number, y: number]): PairKey[] =>
  keys.map(([time, value, ease]) => [time, ...pair(value), ease]);

/** The same keys, later and weaker or stronger: how a soft part follows the body. */
export const follow = (keys: readonly Key[], lag: number, factor: number): Key[] =>
  keys.map(([time, value, ease = 'smooth']) => [time === 0 ? 0 : time + lag, value * factor, ease]);
