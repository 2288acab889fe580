import { CURVE_SIZE, curveValueAt, LINEAR, STEPPED } from './curves';

/** Returns the index of the last key that is not after `time`, or -1 before the first key. */
export function keyAt(times: Float64Array, time: number): number {
  let low = 0;
  let high = times.length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (times[middle] <= time) low = middle + 1;
    else high = middle;
  }
  return low - 1;
}

/** Animates `width` consecutive numbers of a pose from key to key. */
export class Timeline {
  constructor(
    private readonly poseIndex: number,
    private readonly width: number,
    private readonly times: Float64Array,
    /** `width` numbers for each key, in the order of the pose. */
    private readonly values: Float32Array,
    /**
     * Transition after each key: `LINEAR`, `STEPPED`, or the index in `curves` where the key's curves begin. The last
     * key is stepped.
     */
    private readonly transitions: Int32Array,
    private readonly curves: Float32Array,
    /** Whether one curve from 0 to 1 applies to all numbers. Otherwise each number has its own curve. */
    private readonly hasSharedCurves: boolean,
  ) {}

  /** Writes the values at a time to the pose. Before the first key, the pose stays as it is. */
  apply(time: number, pose: Float32Array): void {
    const { poseIndex, width, times, values } = this;
    const key = keyAt(times, time);
    if (key < 0) return;
    const from = key * width;
    const transition = this.transitions[key];
    if (transition === STEPPED) {
      for (let i = 0; i < width; i++) pose[poseIndex + i] = values[from + i];
      return;
    }
    const to = from + width;
    let ratio = (time - times[key]) / (times[key + 1] - times[key]);
    if (transition !== LINEAR && !this.hasSharedCurves) {
      for (let i = 0; i < width; i++) {
        pose[poseIndex + i] = curveValueAt(
          this.curves,
          transition + i * CURVE_SIZE,
          ratio,
          values[from + i],
          values[to + i],
        );
      }
      return;
    }
    if (transition !== LINEAR) ratio = curveValueAt(this.curves, transition, ratio, 0, 1);
    for (let i = 0; i < width; i++)
      pose[poseIndex + i] = values[from + i] + (values[to + i] - values[from + i]) * ratio;
  }
}
