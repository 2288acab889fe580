/** One named animation. Times are in seconds. Angles and distances are relative to the pose at rest. */
export interface Action<BoneName extends string = string> {
  bones: BoneMotions<BoneName>;
  /** Changes a part's drawing at the given times. Null hides the part. */
  shows?: Readonly<Record<string, readonly (readonly [time: number, drawing: string | null])[]>>;
  /** Opacity of parts, from 0 to 1. */
  fades?: Readonly<Record<string, readonly BoneKeyframe[]>>;
  /** Colours of parts that are drawn in white. */
  tints?: Readonly<Record<string, string>>;
  /** From each given time on, draws the listed parts in front of all others. */
  front?: readonly (readonly [time: number, parts: readonly string[]])[];
  events?: readonly (readonly [time: number, name: string])[];
}

export type BoneMotions<BoneName extends string = string> = { readonly [name in BoneName]?: BoneTracks };

export interface BoneTracks {
  /** Rotation in degrees, clockwise. */
  turn?: BoneKeyframe[];
  move?: PointKeyframe[];
  size?: PointKeyframe[];
}

export type BoneKeyframe = readonly [time: number, value: number, ease?: Ease];
export type PointKeyframe = readonly [time: number, x: number, y: number, ease?: Ease];

/** How a value approaches its keyframe: a name, or the two control points of a curve between 0, 0 and 1, 1. */
export type Ease = keyof typeof EASES | BezierCurve;
type BezierCurve = readonly [x1: number, y1: number, x2: number, y2: number];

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
type BonePose = number | Partial<typeof REST_POSE>;
const REST_POSE = { turn: 0, x: 0, y: 0, grow: 1, squash: 0 };

/** Poses of several bones at one time. */
export type PoseKeyframe<BoneName extends string> = readonly [
  time: number,
  ease: Ease,
  poses: { readonly [name in BoneName]?: BonePose },
];

/** Animates several bones. A bone that a keyframe doesn't name moves on towards its next pose. */
export function animateBones<BoneName extends string>(duration: number, keyframes: readonly PoseKeyframe<BoneName>[]) {
  const motions: { [name in BoneName]?: BoneTracks } = {};
  for (const name of new Set(keyframes.flatMap(([, , posesByBone]) => Object.keys(posesByBone) as BoneName[]))) {
    const steps: PoseStep[] = [];
    for (const [time, ease, posesByBone] of keyframes) {
      const pose = posesByBone[name];
      if (pose !== undefined) steps.push([time, ease, pose]);
    }
    motions[name] = boneTracks(duration, steps);
  }
  return motions;
}

export type PoseStep = readonly [time: number, ease: Ease, pose: BonePose];

/** Animates one bone. It starts and ends at rest, unless `steps` contain a pose for the start or the end. */
export function boneTracks(duration: number, steps: readonly PoseStep[]): BoneTracks {
  const completeSteps = [...steps];
  if (steps[0][0] > 0) completeSteps.unshift([0, 'linear', 0]);
  if (steps[steps.length - 1][0] < duration) completeSteps.push([duration, 'smooth', 0]);
  const fullPoses = completeSteps.map(([time, ease, pose]) => ({
    ...REST_POSE,
    ...(typeof pose === 'number' ? { turn: pose } : pose),
    time,
    ease,
  }));
  const motion: BoneTracks = {};
  if (fullPoses.some(({ turn }) => turn !== 0))
    motion.turn = fullPoses.map(({ time, turn, ease }) => [time, turn, ease]);
  if (fullPoses.some(({ x, y }) => x !== 0 || y !== 0))
    motion.move = fullPoses.map(({ time, x, y, ease }) => [time, x, y, ease]);
  if (fullPoses.some(({ grow, squash }) => grow !== 1 || squash !== 0)) {
    motion.size = fullPoses.map(({ time, grow, squash, ease }) => [
      time,
      grow * (1 + squash),
      grow * (1 - squash),
      ease,
    ]);
  }
  return motion;
}

/** Keyframes of a sine wave that repeats without a jump. `duration` must be a multiple of `period`. */
export function sineKeyframes(
  duration: number,
  period: number,
  amplitude: number,
  delay = 0,
  center = 0,
): BoneKeyframe[] {
  const angleAt = (time: number) => ((time - delay) * 2 * Math.PI) / period;
  const valueAt = (time: number) => center + amplitude * Math.sin(angleAt(time));
  const halfPeriod = period / 2;
  const times = [0];
  for (let time = (delay + period / 4) % halfPeriod; time < duration - 0.01; time += halfPeriod)
    if (time > 0.01) times.push(time);
  times.push(duration);
  return times.map((time, i) => {
    if (i === 0) return [time, valueAt(time)];
    const from = times[i - 1];
    const difference = valueAt(time) - valueAt(from);
    if (Math.abs(difference) < 1e-6) return [time, valueAt(time), 'linear'];
    // Returns the slope of the sine at a key. The curve between two keys uses this slope at both ends.
    const slopeAt = (t: number) =>
      (amplitude * 2 * Math.PI * Math.cos(angleAt(t)) * (time - from)) / period / difference / 3;
    return [time, valueAt(time), [1 / 3, slopeAt(from), 2 / 3, 1 - slopeAt(time)]];
  });
}

/** Turns the value of each key into an x and a y value. */
export const toPointKeyframes = (
  keys: readonly BoneKeyframe[],
  toPoint: (value: number) => readonly [x: number, y: number],
): PointKeyframe[] => keys.map(([time, value, ease]) => [time, ...toPoint(value), ease]);

/** Returns the keys with a delay and scaled values. They make a soft part follow the body. */
export const delayKeyframes = (keys: readonly BoneKeyframe[], delay: number, factor: number): BoneKeyframe[] =>
  keys.map(([time, value, ease = 'smooth']) => [time === 0 ? 0 : time + delay, value * factor, ease]);
