import { addCurve, LINEAR, STEPPED } from '../pose/curves';
import { Timeline } from '../pose/Timeline';
import type { Fields } from './Fields';

/** What a list of keys does to a pose. */
export interface Target {
  /** The first of `width` neighbouring numbers in the pose. */
  at: number;
  width: number;
  read(key: Fields): ArrayLike<number>;
  /** Turns the file's number into the pose's. It must keep straight lines straight, since curves go through it too. */
  toPose?(value: number, index: number): number;
  /** All numbers follow one curve, which goes from 0 to 1. */
  isShared?: boolean;
  /** The numbers jump, whatever curve the keys have. */
  isStepped?: boolean;
}

export function readTimes(keys: readonly Fields[]): Float64Array {
  const times = Float64Array.from(keys, (key) => key.number('time', 0));
  times.forEach((time, i) => {
    if (time < (i > 0 ? times[i - 1] : 0)) keys[i].fail('comes before the key in front of it');
  });
  return times;
}

export function readTimeline(keys: readonly Fields[], times: Float64Array, target: Target): Timeline {
  const { at, width, toPose = (value: number) => value } = target;
  const values = new Float32Array(keys.length * width);
  keys.forEach((key, k) => {
    const numbers = target.read(key);
    for (let i = 0; i < width; i++) values[k * width + i] = toPose(numbers[i], i);
  });

  // 3.8 writes both corners of the one curve as shares of the way.
  const isOld = keys.some((key) => typeof key.raw('curve') === 'number');
  const isShared = isOld || target.isShared === true;
  const ways = new Int32Array(keys.length).fill(STEPPED);
  const points: number[] = [];
  for (let k = 0; k < keys.length - 1; k++) {
    const key = keys[k];
    const curve = key.raw('curve');
    if (target.isStepped || curve === 'stepped') continue;
    ways[k] = curve == null ? LINEAR : points.length;
    if (curve == null) continue;
    if (isOld) {
      addCurve(points, 0, key.number('curve'), key.number('c2', 0), key.number('c3', 1), key.number('c4', 1), 1);
      continue;
    }
    // 4.x writes time and value of both corners, for each number in turn.
    const corners = key.numbers('curve');
    const count = isShared ? 1 : width;
    if (corners.length < count * 4) key.fail('has too few numbers in "curve"');
    const share = (time: number) => (time - times[k]) / (times[k + 1] - times[k] || 1);
    for (let i = 0; i < count; i++) {
      const [x1, y1, x2, y2] = corners.slice(i * 4);
      const [from, near, far, to] = isShared
        ? [0, y1, y2, 1]
        : [values[k * width + i], toPose(y1, i), toPose(y2, i), values[(k + 1) * width + i]];
      addCurve(points, from, share(x1), near, share(x2), far, to);
    }
  }
  return new Timeline(at, width, times, values, ways, Float32Array.from(points), isShared);
}
