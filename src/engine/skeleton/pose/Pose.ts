import { shortWay } from './matrix';

// Where `Pose.values` keeps a bone's numbers, counted from its index times `BONE_SIZE`.
export const X = 0;
export const Y = 1;
export const ROTATION = 2;
export const SCALE_X = 3;
export const SCALE_Y = 4;
export const SHEAR_X = 5;
export const SHEAR_Y = 6;
export const BONE_SIZE = 7;

/**
 * Everything that animations change. All numbers lie in one array: first the bones', then the slots' colours, the
 * constraints' mixes and the deformed vertices. So resetting, animating and mixing need no knowledge of what they mean.
 */
export class Pose {
  constructor(
    private readonly boneCount: number,
    readonly values: Float32Array,
    /** By slot. */
    readonly attachments: (string | null)[],
    /** Indices of slots, the hindmost first. */
    readonly order: Uint16Array,
  ) {}

  clone(): Pose {
    return new Pose(this.boneCount, this.values.slice(), this.attachments.slice(), this.order.slice());
  }

  copy(from: Pose): void {
    this.values.set(from.values);
    this.order.set(from.order);
    for (let i = 0; i < this.attachments.length; i++) this.attachments[i] = from.attachments[i];
  }

  /** Moves towards another pose by a share. That one's angles may change by whole turns. */
  mix(to: Pose, share: number): void {
    const { values } = this;
    const target = to.values;
    for (let bone = 0, i = ROTATION; bone < this.boneCount; bone++, i += BONE_SIZE) {
      target[i] = values[i] + shortWay(target[i] - values[i]);
    }
    for (let i = 0; i < values.length; i++) values[i] += (target[i] - values[i]) * share;
    this.order.set(to.order);
    for (let i = 0; i < this.attachments.length; i++) this.attachments[i] = to.attachments[i];
  }
}
