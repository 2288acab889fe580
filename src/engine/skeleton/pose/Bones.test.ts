/*
 * Checks world matrices of bones against values that can be worked out by hand. Each case
 * describes a small skeleton as JSON, poses it at rest, applies its constraints and compares
 * rounded matrices. The cases cover inheritance from a parent, shearing, and constraints that
 * bend, turn or move bones.
 */
import { expect, test } from 'vitest';
import { createSkeleton, roundAll } from '../fixture';
import { Bones } from './Bones';
import { applyConstraint } from './constraints';

/** Returns the matrix of each bone by name, as a, b, c, d, x, y. */
function computeBoneMatrices(json: object): Record<string, number[]> {
  const { bones, restPose, constraints } = createSkeleton(json);
  const posedBones = new Bones(bones);
  // Constraints work on matrices that are already computed, so this comes first. Changing the rest
  // pose is harmless here, because the skeleton is created anew for each call.
  posedBones.updateMatrices(restPose);
  for (const constraint of constraints) applyConstraint(constraint, restPose, posedBones);
  // Each bone takes six numbers, so bone 2 starts at 12. Rounding also turns -0 into 0, which
  // `toEqual` would tell apart.
  return Object.fromEntries(
    bones.map(({ name, index }) => [name, roundAll(posedBones.matrices.slice(index * 6, index * 6 + 6))]),
  );
}

/**
 * Gives the parent the axes (0, 2) and (-1, 0). The child's x of 10 therefore ends up at (0, 20)
 * in all rows, as `transform` affects only the axes.
 */
const ROTATED_PARENT = { rotation: 90, scaleX: 2 };
const MIRRORED_PARENT = { scaleY: -1 };

test.each([
  ['normal', [0, 2, -1, 0], [0, -1, -1, 0]],
  ['onlyTranslation', [1, 0, 0, 1], [0, 1, -1, 0]],
  ['noRotationOrReflection', [1, 0, 0, 2], [0, 1, -1, 0]],
  ['noScale', [0, 1, -1, 0], [0, -1, -1, 0]],
  ['noScaleOrReflection', [0, 1, -1, 0], [0, -1, 1, 0]],
])(
  'a bone that inherits "%s" gets the right axes from a rotated and from a mirrored parent',
  (transform, underTurned, underMirrored) => {
    const child = { name: 'child', parent: 'root', x: 10, transform };
    expect(computeBoneMatrices({ bones: [{ name: 'root', ...ROTATED_PARENT }, child] }).child).toEqual([
      ...underTurned,
      0,
      20,
    ]);
    // The rotation makes reflection visible: mirroring turns the child's x axis from (0, 1) to (0,
    // -1). Its y axis stays (-1, 0), except in the last row, where it is flipped to undo the
    // reflection.
    const rotatedChild = { ...child, rotation: 90 };
    expect(computeBoneMatrices({ bones: [{ name: 'root', ...MIRRORED_PARENT }, rotatedChild] }).child).toEqual([
      ...underMirrored,
      10,
      0,
    ]);
  },
);

test('shearing rotates the two axes of a bone independently', () => {
  const { root } = computeBoneMatrices({ bones: [{ name: 'root', shearX: 90, shearY: 30 }] });
  // The x axis points to 90°, and the y axis to 90° + 30° = 120°, which is (-0.5, 0.866).
  expect(root).toEqual([0, 1, -0.5, 0.866, 0, 0]);
});

/**
 * The mirrored body makes the arm extend to the left from x = 5, with a reach of 20.
 */
const ARM = [
  { name: 'body', x: 5, scaleX: -1 },
  { name: 'upper', parent: 'body', length: 10 },
  { name: 'lower', parent: 'upper', x: 10, length: 10 },
  { name: 'hand', parent: 'lower', x: 10 },
];

test('two bones bend to either side so that the tip reaches the target, also when mirrored', () => {
  const bendArm = (x: number, y: number, bendPositive: boolean) => {
    const ik = [{ name: 'ik', bones: ['upper', 'lower'], target: 'goal', bendPositive }];
    const { lower, hand } = computeBoneMatrices({ bones: [...ARM, { name: 'goal', x, y }], ik });
    return [...lower.slice(4), ...hand.slice(4)];
  };
  // The goal is 10 to the left and 10 up from the shoulder at (5, 0), so the elbow forms a right
  // angle at one of two corners of a square.
  expect(bendArm(-5, 10, true)).toEqual([-5, 0, -5, 10]);
  expect(bendArm(-5, 10, false)).toEqual([5, 10, -5, 10]);
  // The goal is 100 away, out of reach, so the arm is stretched straight towards it.
  expect(bendArm(-95, 0, true)).toEqual([-5, 0, -15, 0]);
});

test('one bone turns towards its target in proportion to the mix', () => {
  const bones = [{ name: 'root' }, { name: 'eye', parent: 'root' }, { name: 'goal', parent: 'root', y: 5 }];
  const { eye } = computeBoneMatrices({ bones, ik: [{ name: 'ik', bones: ['eye'], target: 'goal', mix: 1 / 3 }] });
  // The goal is at 90°, and a third of that is 30°.
  expect(eye.slice(0, 2)).toEqual([0.866, 0.5]);
});

test('a transform constraint copies the position and rotation of its target, and child bones follow', () => {
  const bones = [
    { name: 'root' },
    { name: 'holder', parent: 'root', rotation: 30, transform: 'onlyTranslation' },
    { name: 'tip', parent: 'holder', x: 1 },
    { name: 'goal', parent: 'root', x: 10, y: 4, rotation: 180 },
  ];
  const constraint = { name: 'c', bones: ['holder'], target: 'goal', x: 2, scaleMix: 0, shearMix: 0 };
  const { holder, tip } = computeBoneMatrices({ bones, transform: [constraint] });
  // The offset x of 2 is turned by the goal's 180°, which gives 10 - 2 = 8. The tip, 1 along the
  // turned holder, lands at 7.
  expect(holder).toEqual([-1, 0, 0, -1, 8, 4]);
  expect(tip.slice(4)).toEqual([7, 4]);
  const halfMixed = computeBoneMatrices({
    bones,
    transform: [{ ...constraint, local: true, rotateMix: 0, translateMix: 0.5 }],
  });
  // With `local`, the offset isn't turned: half of (10 + 2, 4) is (6, 2).
  expect(halfMixed.holder.slice(4)).toEqual([6, 2]);
});
