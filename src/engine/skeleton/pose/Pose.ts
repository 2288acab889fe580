import { normalizeAngle } from './matrix';

// Offsets of a bone's values from its first value, which is at the bone's index × `BONE_SIZE` in `Pose.values`.
export const X = 0;
export const Y = 1;
export const ROTATION = 2;
export const SCALE_X = 3;
export const SCALE_Y = 4;
export const SHEAR_X = 5;
export const SHEAR_Y = 6;
export const BONE_SIZE = 7;

/**
 * Everything that animations can change. All numbers are in one array, so that resetting, animating and mixing treat
 * them alike: first the bones, then the colours of the slots, the mixes of the constraints and the deformed vertices.
 */
export class Pose {
  constructor(
    private readonly boneCount: number,
    readonly values: Float32Array,
    /** Name of the attachment in each slot. */
    readonly attachments: (string | null)[],
    /** Indices of the slots, from back to front. */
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

  /**
   * Moves the pose towards another one by a ratio from 0 to 1. If necessary, angles in `to` are changed by full turns,
   * so that bones turn the shorter way.
   */
  mix(to: Pose, ratio: number): void {
    const { values } = this;
    const target = to.values;
    for (let bone = 0, i = ROTATION; bone < this.boneCount; bone++, i += BONE_SIZE) {
      target[i] = values[i] + normalizeAngle(target[i] - values[i]);
    }
    for (let i = 0; i < values.length; i++) values[i] += (target[i] - values[i]) * ratio;
    this.order.set(to.order);
    for (let i = 0; i < this.attachments.length; i++) this.attachments[i] = to.attachments[i];
  }
}
