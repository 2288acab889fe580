import type { Pose } from './Pose';
import { keyAt, type Timeline } from './Timeline';

/** An event that an animation triggers at a certain time. */
export interface SkeletonEvent {
  readonly time: number;
  readonly name: string;
  readonly int: number;
  readonly float: number;
  readonly string: string;
}

export interface AttachmentTimeline {
  readonly slot: number;
  readonly times: Float64Array;
  readonly names: readonly (string | null)[];
}

export interface OrderTimeline {
  readonly times: Float64Array;
  readonly orders: readonly Uint16Array[];
}

export class Animation {
  constructor(
    readonly name: string,
    /** In seconds. */
    readonly duration: number,
    private readonly timelines: readonly Timeline[],
    private readonly attachments: readonly AttachmentTimeline[],
    private readonly order: OrderTimeline | null,
    /** Sorted by time. */
    readonly events: readonly SkeletonEvent[],
  ) {}

  /** Sets a pose to the given time of the animation. Values that the animation doesn't change stay as they are. */
  apply(time: number, pose: Pose): void {
    for (const timeline of this.timelines) timeline.apply(time, pose.values);
    for (const { slot, times, names } of this.attachments) {
      const key = keyAt(times, time);
      if (key >= 0) pose.attachments[slot] = names[key];
    }
    if (!this.order) return;
    const key = keyAt(this.order.times, time);
    if (key >= 0) pose.order.set(this.order.orders[key]);
  }
}
