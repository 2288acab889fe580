import type { Pose } from './Pose';
import { keyAt, type Timeline } from './Timeline';

/** Something that an animation says at a moment. */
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
    /** Seconds. */
    readonly duration: number,
    private readonly timelines: readonly Timeline[],
    private readonly attachments: readonly AttachmentTimeline[],
    private readonly order: OrderTimeline | null,
    /** By time. */
    readonly events: readonly SkeletonEvent[],
  ) {}

  /** What the animation doesn't touch stays as it is. */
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
