/*
 * Computes a matrix in the skeleton's space for each bone from the numbers of a pose. Each matrix
 * builds on the one of the parent, so a parent must come before its children, and a bone's `index`
 * must be its place in the list. `updateMatrices` starts afresh; constraints then change bones
 * through `updateMatricesFrom` or `moveBone`, which keep the matrices of later bones up to date.
 */
import { type Axes, inherit } from './inherit';
import { applyInverse, MATRIX_SIZE, type Placement, RADIANS_PER_DEGREE, readPlacement, writePlacement } from './matrix';
import { BONE_SIZE, type Pose, ROTATION, SCALE_X, SCALE_Y, SHEAR_X, SHEAR_Y, X, Y } from './Pose';
import type { Bone } from './rig';

/**
 * Scratch values shared by all instances. They are valid only within one call.
 */
const axes: Axes = { a: 1, b: 0, c: 0, d: 1 };
const localMatrix = new Float32Array(MATRIX_SIZE);
const placement: Placement = [0, 0, 0, 1, 1, 0];

/** Matrices of the bones of a posed skeleton, in the skeleton's space. */
export class Bones {
  readonly matrices: Float32Array;
  /**
   * Bones that were positioned by a constraint. Their pose is relative to the whole transform of the parent, even if
   * they usually inherit only a part of it.
   */
  private readonly constrainedBones = new Set<Bone>();

  constructor(private readonly bones: readonly Bone[]) {
    this.matrices = new Float32Array(bones.length * MATRIX_SIZE);
  }

  updateMatrices(pose: Pose): void {
    // Otherwise bones constrained earlier would still take the whole transform of their parent.
    this.constrainedBones.clear();
    this.updateMatricesFrom(0, pose);
  }

  /** Updates the matrices of all bones from `index` on. Called after the pose of the bone at `index` has changed. */
  updateMatricesFrom(index: number, pose: Pose): void {
    const { bones } = this;
    for (let i = index; i < bones.length; i++) this.updateMatrix(bones[i], pose.values);
  }

  /** Positions a bone in the skeleton's space and updates the pose to match. */
  moveBone(bone: Bone, target: Placement, pose: Pose): void {
    const { matrices } = this;
    const m = bone.index * MATRIX_SIZE;
    writePlacement(target, matrices, m);
    let local: Float32Array = matrices;
    if (bone.parent) {
      const p = bone.parent.index * MATRIX_SIZE;
      local = localMatrix;
      // The axes are directions, so the parent's translation must not affect them. Only the
      // position is converted as a point.
      applyInverse(matrices, p, matrices[m], matrices[m + 1], false, local, 0);
      applyInverse(matrices, p, matrices[m + 2], matrices[m + 3], false, local, 2);
      applyInverse(matrices, p, matrices[m + 4], matrices[m + 5], true, local, 4);
    }
    readPlacement(local, bone.parent ? 0 : m, placement);
    const { values } = pose;
    const v = bone.index * BONE_SIZE;
    values[v + ROTATION] = placement[0];
    values[v + X] = placement[1];
    values[v + Y] = placement[2];
    values[v + SCALE_X] = placement[3];
    values[v + SCALE_Y] = placement[4];
    // `readPlacement` measures the x axis as rotation and puts all shear into the y axis. A
    // remaining x shear would turn the x axis a second time.
    values[v + SHEAR_X] = 0;
    values[v + SHEAR_Y] = placement[5];
    this.constrainedBones.add(bone);
    // The bone's own matrix is already written, so the update begins after it.
    this.updateMatricesFrom(bone.index + 1, pose);
  }

  private updateMatrix(bone: Bone, values: Float32Array): void {
    const v = bone.index * BONE_SIZE;
    const rotation = values[v + ROTATION] * RADIANS_PER_DEGREE;
    const shearX = values[v + SHEAR_X] * RADIANS_PER_DEGREE;
    const shearY = values[v + SHEAR_Y] * RADIANS_PER_DEGREE;
    let xx = Math.cos(rotation + shearX);
    let xy = Math.sin(rotation + shearX);
    let yx = -xy;
    let yy = xx;
    // With equal shears the axes stay perpendicular, and the y axis above, a quarter turn from the
    // x axis, is already right.
    if (shearX !== shearY) {
      yx = -Math.sin(rotation + shearY);
      yy = Math.cos(rotation + shearY);
    }
    xx *= values[v + SCALE_X];
    xy *= values[v + SCALE_X];
    yx *= values[v + SCALE_Y];
    yy *= values[v + SCALE_Y];

    const { matrices } = this;
    const m = bone.index * MATRIX_SIZE;
    const x = values[v + X];
    const y = values[v + Y];
    if (!bone.parent) {
      matrices[m] = xx;
      matrices[m + 1] = xy;
      matrices[m + 2] = yx;
      matrices[m + 3] = yy;
      matrices[m + 4] = x;
      matrices[m + 5] = y;
      return;
    }
    const p = bone.parent.index * MATRIX_SIZE;
    let a = matrices[p];
    let b = matrices[p + 1];
    let c = matrices[p + 2];
    let d = matrices[p + 3];
    // Uses the parent's whole axes, before `inherit` reduces them, because the position is always
    // inherited.
    matrices[m + 4] = a * x + c * y + matrices[p + 4];
    matrices[m + 5] = b * x + d * y + matrices[p + 5];
    if (bone.inherit !== 'normal' && !this.constrainedBones.has(bone)) {
      axes.a = a;
      axes.b = b;
      axes.c = c;
      axes.d = d;
      // Changes `axes` in place, so the result has to be copied back.
      inherit(bone.inherit, axes, rotation);
      ({ a, b, c, d } = axes);
    }
    matrices[m] = a * xx + c * xy;
    matrices[m + 1] = b * xx + d * xy;
    matrices[m + 2] = a * yx + c * yy;
    matrices[m + 3] = b * yx + d * yy;
  }
}
