import type { Bones } from './Bones';
import { MATRIX_SIZE, type Placement, RADIANS, readPlacement, shortestAngle, undo } from './matrix';
import { BONE_SIZE, type Pose, ROTATION, SCALE_X, SCALE_Y, SHEAR_X, SHEAR_Y, X, Y } from './Pose';
import type { Bone, Constraint, IkConstraint, TransformConstraint } from './rig';

/** Applies a constraint to the pose and the bones. */
export function constrain(constraint: Constraint, pose: Pose, bones: Bones): void {
  if (constraint.kind === 'ik') reach(constraint, pose, bones);
  else follow(constraint, pose, bones);
}

const goal = new Float32Array(2);

function reach({ bones: [first, second], target, at }: IkConstraint, pose: Pose, bones: Bones): void {
  const { values } = pose;
  const mix = values[at];
  if (mix === 0) return;
  const { matrices } = bones;
  const t = target.index * MATRIX_SIZE;
  goal[0] = matrices[t + 4];
  goal[1] = matrices[t + 5];
  if (first.parent) undo(matrices, first.parent.index * MATRIX_SIZE, goal[0], goal[1], true, goal, 0);
  const v = first.index * BONE_SIZE;
  const dx = goal[0] - values[v + X];
  const dy = goal[1] - values[v + Y];
  if (second) bend(v, second, dx, dy, values[at + 1], mix, values);
  else turn(v, Math.atan2(dy, dx), mix, values);
  bones.updateMatricesFrom(first.index, pose);
}

/** Turns a bone towards a direction in the space of its parent, in radians. */
function turn(v: number, direction: number, mix: number, values: Float32Array): void {
  const tip = values[v + SCALE_X] < 0 ? 180 : 0;
  const rotation = direction / RADIANS + tip - values[v + SHEAR_X];
  values[v + ROTATION] += shortestAngle(rotation - values[v + ROTATION]) * mix;
}

/** Bends two bones so that the tip of the second one reaches (dx, dy), relative to the joint of the first one. */
function bend(v: number, second: Bone, dx: number, dy: number, side: number, mix: number, values: Float32Array): void {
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
  const corner = Math.acos(Math.min(1, Math.max(-1, cosine)));
  const outward = side * Math.sign(scaleX * scaleY) * corner;
  const rotation = Math.atan2(dy, dx) - outward - Math.atan2(jointY, jointX);

  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  const x = (dx * cos + dy * sin) / scaleX - values[w + X];
  const y = (dy * cos - dx * sin) / scaleY - values[w + Y];
  values[v + ROTATION] += shortestAngle(rotation / RADIANS - values[v + ROTATION]) * mix;
  turn(w, Math.atan2(y, x), mix, values);
}

/** Offsets of the six numbers of a `Placement` within a bone's numbers in the pose. */
const places = [ROTATION, X, Y, SCALE_X, SCALE_Y, SHEAR_Y];
const current: Placement = [0, 0, 0, 1, 1, 0];
const wanted: Placement = [0, 0, 0, 1, 1, 0];

function follow(constraint: TransformConstraint, pose: Pose, bones: Bones): void {
  const { target, offsets, at, isLocal, isRelative } = constraint;
  const { values } = pose;
  const { matrices } = bones;
  let strength = 0;
  for (let i = 0; i < places.length; i++) strength += Math.abs(values[at + i]);
  if (strength === 0) return;
  for (const bone of constraint.bones) {
    if (isLocal) {
      for (let i = 0; i < places.length; i++) {
        current[i] = values[bone.index * BONE_SIZE + places[i]];
        wanted[i] = values[target.index * BONE_SIZE + places[i]] + offsets[i];
      }
    } else {
      const t = target.index * MATRIX_SIZE;
      readPlacement(matrices, bone.index * MATRIX_SIZE, current);
      readPlacement(matrices, t, wanted);
      for (let i = 0; i < places.length; i++) wanted[i] += offsets[i];
      // Converts the offset from the target's space.
      wanted[1] += (matrices[t] - 1) * offsets[1] + matrices[t + 2] * offsets[2];
      wanted[2] += matrices[t + 1] * offsets[1] + (matrices[t + 3] - 1) * offsets[2];
    }
    for (let i = 0; i < places.length; i++) current[i] = approach(i, values[at + i], isRelative);
    if (isLocal) {
      for (let i = 0; i < places.length; i++) values[bone.index * BONE_SIZE + places[i]] = current[i];
      bones.updateMatricesFrom(bone.index, pose);
    } else {
      bones.settle(bone, current, pose);
    }
  }
}

function approach(i: number, mix: number, isRelative: boolean): number {
  const isScale = i === 3 || i === 4;
  if (isRelative) return isScale ? current[i] * (1 + (wanted[i] - 1) * mix) : current[i] + wanted[i] * mix;
  const way = wanted[i] - current[i];
  return current[i] + (i === 0 || i === 5 ? shortestAngle(way) : way) * mix;
}
