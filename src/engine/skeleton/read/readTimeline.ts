import { addCurve, LINEAR, STEPPED } from '../pose/curves';
import { Timeline } from '../pose/Timeline';
import type { Fields } from './Fields';

/** Describes the values of a pose that a timeline changes, and how to read them. */
export interface TimelineTarget {
  /** Index of the first value in the pose. The others follow it. */
  firstIndex: number;
  valueCount: number;
  read(key: Fields): ArrayLike<number>;
  /**
   * Converts a value from the file to the value in the pose. Must be linear, because the control points of curves are
   * converted too.
   */
  toPose?(value: number, index: number): number;
  /** Whether all values share one curve, which goes from 0 to 1. */
  hasSharedCurve?: boolean;
  /** Whether the values change without transition, even if the keys have curves. */
  isStepped?: boolean;
}

export function readTimes(keys: readonly Fields[]): Float64Array {
  const times = Float64Array.from(keys, (key) => key.number('time', 0));
  times.forEach((time, i) => {
    if (time < (i > 0 ? times[i - 1] : 0)) keys[i].fail('has an earlier time than the key before it');
  });
  return times;
}

export function readTimeline(keys: readonly Fields[], times: Float64Array, target: TimelineTarget): Timeline {
  const { firstIndex, valueCount, toPose = (value: number) => value } = target;
  const values = new Float32Array(keys.length * valueCount);
  keys.forEach((key, k) => {
    const numbers = target.read(key);
    for (let i = 0; i < valueCount; i++) values[k * valueCount + i] = toPose(numbers[i], i);
  });

  // Whether the file has version 3.8, which writes one curve for all numbers of a key. The curve's control points range
  // from 0 to 1.
  const isOld = keys.some((key) => typeof key.raw('curve') === 'number');
  const hasSharedCurve = isOld || target.hasSharedCurve === true;
  const curveTypes = new Int32Array(keys.length).fill(STEPPED);
  const curves: number[] = [];
  for (let k = 0; k < keys.length - 1; k++) {
    const key = keys[k];
    const curve = key.raw('curve');
    if (target.isStepped || curve === 'stepped') continue;
    curveTypes[k] = curve == null ? LINEAR : curves.length;
    if (curve == null) continue;
    if (isOld) {
      addCurve(curves, 0, key.number('curve'), key.number('c2', 0), key.number('c3', 1), key.number('c4', 1), 1);
      continue;
    }
    // Version 4 writes time and value of both control points, for each number in turn.
    const controlPoints = key.numbers('curve');
    const count = hasSharedCurve ? 1 : valueCount;
    if (controlPoints.length < count * 4) key.fail('has too few numbers in "curve"');
    const ratioAt = (time: number) => (time - times[k]) / (times[k + 1] - times[k] || 1);
    for (let i = 0; i < count; i++) {
      const [x1, y1, x2, y2] = controlPoints.slice(i * 4);
      const [from, control1, control2, to] = hasSharedCurve
        ? [0, y1, y2, 1]
        : [values[k * valueCount + i], toPose(y1, i), toPose(y2, i), values[(k + 1) * valueCount + i]];
      addCurve(curves, from, ratioAt(x1), control1, ratioAt(x2), control2, to);
    }
  }
  return new Timeline(firstIndex, valueCount, times, values, curveTypes, Float32Array.from(curves), hasSharedCurve);
}
