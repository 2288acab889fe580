/*
 * Changes the pose so that bones aim at a target bone or follow it. Positions come from the
 * matrices in `Bones`, which must be up to date beforehand, and strengths come from the pose
 * itself, so animations can change them. After each change the matrices are updated, so that the
 * next constraint sees the result.
 */
import type { Bones } from './Bones';
import { applyInverse, MATRIX_SIZE, normalizeAngle, type Placement, RADIANS_PER_DEGREE, readPlacement } from './matrix';
import { BONE_SIZE, type Pose, ROTATION, SCALE_X, SCALE_Y, SHEAR_X, SHEAR_Y, X, Y } from './Pose';
import type { Bone, Constraint, IkConstraint, TransformConstraint } from './rig';

/** Applies a constraint to the pose and the bones. */
export function applyConstraint(constraint: Constraint, pose: Pose, bones: Bones): void {
  if (constraint.kind === 'ik') applyIk(constraint, pose, bones);
  else applyTransform(constraint, pose, bones);
}

const targetPoint = new Float32Array(2);

/**
 * Works in the space of the first bone's parent, because the pose stores rotations relative to it.
 */
function applyIk({ bones: [first, second], target, mixIndex }: IkConstraint, pose: Pose, bones: Bones): void {
  const { values } = pose;
  const mix = values[mixIndex];
  if (mix === 0) return;
  const { matrices } = bones;
  const t = target.index * MATRIX_SIZE;
  targetPoint[0] = matrices[t + 4];
  targetPoint[1] = matrices[t + 5];
  // Input and output can share `targetPoint`, since the coordinates are passed by value. A root
  // bone needs no conversion.
  if (first.parent)
    applyInverse(matrices, first.parent.index * MATRIX_SIZE, targetPoint[0], targetPoint[1], true, targetPoint, 0);
  const v = first.index * BONE_SIZE;
  const dx = targetPoint[0] - values[v + X];
  const dy = targetPoint[1] - values[v + Y];
  if (second) bendBones(v, second, dx, dy, values[mixIndex + 1], mix, values);
  else turnBone(v, Math.atan2(dy, dx), mix, values);
  // This also covers the second bone, provided that it comes after the first.
  bones.updateMatricesFrom(first.index, pose);
}

/** Turns a bone towards `direction`, which is an angle in radians in the space of its parent. */
function turnBone(v: number, direction: number, mix: number, values: Float32Array): void {
  // A negative x scale makes the bone point backwards, so it needs another half turn.
  const mirrorAngle = values[v + SCALE_X] < 0 ? 180 : 0;
  // `updateMatrix` adds the x shear to the rotation. For a direction of 90 degrees and a shear of
  // 10, the rotation must be 80.
  const rotation = direction / RADIANS_PER_DEGREE + mirrorAngle - values[v + SHEAR_X];
  // Turns the shorter way: from 170 towards -170 with a mix of 0.5, the difference is 20 and the
  // result 180.
  values[v + ROTATION] += normalizeAngle(rotation - values[v + ROTATION]) * mix;
}

/**
 * Bends two bones so that the tip of the second one reaches the point (`dx`, `dy`), measured from the start of the
 * first one.
 */
function bendBones(
  v: number,
  second: Bone,
  dx: number,
  dy: number,
  bendDirection: number,
  mix: number,
  values: Float32Array,
): void {
  // Keeps the divisions by the scale below finite.
  const scaleX = values[v + SCALE_X] || 1e-6;
  const scaleY = values[v + SCALE_Y] || 1e-6;
  const w = second.index * BONE_SIZE;
  const jointX = values[w + X] * scaleX;
  const jointY = values[w + Y] * scaleY;
  const upper = Math.hypot(jointX, jointY);
  const lower = Math.abs(second.length * values[w + SCALE_X] * scaleX);
  const distance = Math.hypot(dx, dy);
  // Uses the law of cosines. If the target is out of reach, the bones point straight towards it.
  const cosine = (upper ** 2 + distance ** 2 - lower ** 2) / (2 * upper * distance || 1e-6);
  // With lengths of 100 and 100 and a distance of 300, the cosine would be 1.5, for which `acos`
  // returns NaN. Limited to 1, it gives an angle of 0.
  const innerAngle = Math.acos(Math.min(1, Math.max(-1, cosine)));
  // If just one scale is negative, the bone is mirrored and the bend changes sides.
  const bendAngle = bendDirection * Math.sign(scaleX * scaleY) * innerAngle;
  const rotation = Math.atan2(dy, dx) - bendAngle - Math.atan2(jointY, jointX);

  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  // Converts the target to the first bone's space, relative to the joint. This uses the full
  // rotation, not the mixed one, so both bones are solved for a mix of 1 and mixed afterwards.
  const x = (dx * cos + dy * sin) / scaleX - values[w + X];
  const y = (dy * cos - dx * sin) / scaleY - values[w + Y];
  values[v + ROTATION] += normalizeAngle(rotation / RADIANS_PER_DEGREE - values[v + ROTATION]) * mix;
  turnBone(w, Math.atan2(y, x), mix, values);
}

/** For each number of a `Placement`: its offset among the values of a bone in the pose. */
const PLACEMENT_OFFSETS = [ROTATION, X, Y, SCALE_X, SCALE_Y, SHEAR_Y];
/**
 * Both placements are refilled for each bone and read by `computeMixedValue`.
 */
const currentPlacement: Placement = [0, 0, 0, 1, 1, 0];
const targetPlacement: Placement = [0, 0, 0, 1, 1, 0];

function applyTransform(constraint: TransformConstraint, pose: Pose, bones: Bones): void {
  const { target, offsets, mixIndex, isLocal, isRelative } = constraint;
  const { values } = pose;
  const { matrices } = bones;
  let totalMix = 0;
  // Absolute values prevent mixes of opposite sign from cancelling out.
  for (let i = 0; i < PLACEMENT_OFFSETS.length; i++) totalMix += Math.abs(values[mixIndex + i]);
  if (totalMix === 0) return;
  for (const bone of constraint.bones) {
    if (isLocal) {
      for (let i = 0; i < PLACEMENT_OFFSETS.length; i++) {
        currentPlacement[i] = values[bone.index * BONE_SIZE + PLACEMENT_OFFSETS[i]];
        targetPlacement[i] = values[target.index * BONE_SIZE + PLACEMENT_OFFSETS[i]] + offsets[i];
      }
    } else {
      const t = target.index * MATRIX_SIZE;
      // Read anew for each bone, because moving the previous one may have changed these matrices.
      readPlacement(matrices, bone.index * MATRIX_SIZE, currentPlacement);
      readPlacement(matrices, t, targetPlacement);
      for (let i = 0; i < PLACEMENT_OFFSETS.length; i++) targetPlacement[i] += offsets[i];
      // Converts the position offset from the target's space to the skeleton's space.
      targetPlacement[1] += (matrices[t] - 1) * offsets[1] + matrices[t + 2] * offsets[2];
      // The loop has already added the plain offsets, hence the -1. For a target turned by 90
      // degrees, an offset of (10, 0) ends up as (0, 10).
      targetPlacement[2] += matrices[t + 1] * offsets[1] + (matrices[t + 3] - 1) * offsets[2];
    }
    for (let i = 0; i < PLACEMENT_OFFSETS.length; i++)
      currentPlacement[i] = computeMixedValue(i, values[mixIndex + i], isRelative);
    if (isLocal) {
      for (let i = 0; i < PLACEMENT_OFFSETS.length; i++)
        values[bone.index * BONE_SIZE + PLACEMENT_OFFSETS[i]] = currentPlacement[i];
      bones.updateMatricesFrom(bone.index, pose);
    } else {
      // Also writes the pose and marks the bone as constrained.
      bones.moveBone(bone, currentPlacement, pose);
    }
  }
}

/**
 * In relative mode, scales multiply and other values add up: a scale of 2 with a target of 1.5 and
 * a mix of 0.5 becomes 2.5.
 */
function computeMixedValue(i: number, mix: number, isRelative: boolean): number {
  const isScale = i === 3 || i === 4;
  if (isRelative)
    return isScale
      ? currentPlacement[i] * (1 + (targetPlacement[i] - 1) * mix)
      : currentPlacement[i] + targetPlacement[i] * mix;
  const difference = targetPlacement[i] - currentPlacement[i];
  return currentPlacement[i] + (i === 0 || i === 5 ? normalizeAngle(difference) : difference) * mix;
}
