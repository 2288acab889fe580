/*
 * Turns the rig part of a skeleton's JSON into bones, slots and constraints that refer to each
 * other as objects instead of by name. The readers share one `RigData`: each adds its entry and
 * appends its starting values to `restValues`, and slots and constraints keep the index where
 * theirs begin. Bones are read first because slots and constraints look them up, and a name that
 * isn't known yet fails.
 */
import { type Bone, type Constraint, INHERIT_MODES, type Slot } from '../pose/rig';
import type { Fields } from './Fields';

/** Bones, slots and constraints that have been read from a skeleton's file. */
export interface RigData {
  readonly bones: Map<string, Bone>;
  readonly slots: Map<string, Slot>;
  readonly constraints: Constraint[];
  /** Values of the rest pose, in the order of `Pose.values`. */
  readonly restValues: number[];
}

export function readRig(root: Fields): RigData {
  const rigData: RigData = { bones: new Map(), slots: new Map(), constraints: [], restValues: [] };
  for (const fields of root.list('bones')) readBone(fields, rigData);
  if (rigData.bones.size === 0) root.fail('has no bones');
  for (const fields of root.list('slots')) readSlot(fields, rigData);
  for (const fields of root.list('ik')) readIk(fields, rigData);
  for (const fields of root.list('transform')) readTransform(fields, rigData);
  // The sort is stable, so an ik constraint stays ahead of a transform constraint with the same
  // order. `restValues` needn't be sorted along, because each constraint carries its `mixIndex`.
  rigData.constraints.sort((a, b) => a.order - b.order);
  return rigData;
}

/** Returns the bone or slot that a field names, and fails if it is unknown. */
export function resolveReference<T>(fields: Fields, key: string, known: ReadonlyMap<string, T>): T {
  const name = fields.text(key);
  return known.get(name) ?? fields.fail(`names an unknown ${key} "${name}"`);
}

/** Reads a colour written as RRGGBBAA or RRGGBB. Returns red, green, blue and alpha from 0 to 1. */
export function readColor(fields: Fields, key: string): number[] {
  const text = fields.text(key, 'ffffffff');
  if (!/^[\da-f]{6}([\da-f]{2})?$/i.test(text)) fields.fail(`has the invalid colour "${text}"`);
  // Padding and then cutting gives both forms eight digits: ff8000 becomes ff8000ff, which is 1,
  // 0.502, 0 and 1, while RRGGBBAA loses the added ff again.
  return `${text}ff`
    .slice(0, 8)
    .match(/../g)!
    .map((pair) => Number.parseInt(pair, 16) / 255);
}

function readChoice<T extends string>(fields: Fields, key: string, choices: readonly T[]): T {
  // A missing field means the first choice, so the order of `choices` matters.
  const text = fields.text(key, choices[0]);
  return choices.find((known) => known === text) ?? fields.fail(`has an unknown ${key} "${text}"`);
}

function readBone(fields: Fields, { bones, restValues }: RigData): void {
  // `bones` holds only the bones read so far, so a parent must come before its children in the
  // file. This also rules out cycles.
  const bone: Bone = {
    name: fields.text('name'),
    index: bones.size,
    parent: fields.has('parent') ? resolveReference(fields, 'parent', bones) : null,
    length: fields.number('length', 0),
    x: fields.number('x', 0),
    y: fields.number('y', 0),
    rotation: fields.number('rotation', 0),
    scaleX: fields.number('scaleX', 1),
    scaleY: fields.number('scaleY', 1),
    shearX: fields.number('shearX', 0),
    shearY: fields.number('shearY', 0),
    inherit: readChoice(fields, fields.has('inherit') ? 'inherit' : 'transform', INHERIT_MODES),
  };
  // A repeated name would replace the earlier bone without making the map larger, and the next
  // bone would get an index already in use.
  if (bones.has(bone.name)) fields.fail(`repeats the name "${bone.name}" of an earlier bone`);
  bones.set(bone.name, bone);
  // Each bone takes seven values, ahead of all slots and constraints, so those of bone 2 start at
  // 14.
  restValues.push(bone.x, bone.y, bone.rotation, bone.scaleX, bone.scaleY, bone.shearX, bone.shearY);
}

const BLEND_MODES = { normal: null, additive: 'add', multiply: 'multiply', screen: 'screen' } as const;
const BLEND_MODE_NAMES = Object.keys(BLEND_MODES) as (keyof typeof BLEND_MODES)[];

function readSlot(fields: Fields, { bones, slots, restValues }: RigData): void {
  const name = fields.text('name');
  if (slots.has(name)) fields.fail(`repeats the name "${name}" of an earlier slot`);
  const color = readColor(fields, 'color');
  // `colorIndex` is taken before the colour is appended. With one bone, the first slot's colour
  // starts at 7 and the second's at 11.
  slots.set(name, {
    name,
    index: slots.size,
    bone: resolveReference(fields, 'bone', bones),
    attachment: fields.optionalText('attachment'),
    blend: BLEND_MODES[readChoice(fields, 'blend', BLEND_MODE_NAMES)],
    colorIndex: restValues.length,
  });
  restValues.push(...color);
}

function readIk(fields: Fields, { bones, constraints, restValues }: RigData): void {
  const [first, second, ...others] = readBoneList(fields, bones);
  if (!first || others.length > 0) fields.fail('needs one or two bones');
  if (second && second.parent !== first) fields.fail('needs a second bone that is a child of the first one');
  constraints.push({
    kind: 'ik',
    name: fields.text('name'),
    order: fields.number('order', 0),
    bones: second ? [first, second] : [first],
    target: resolveReference(fields, 'target', bones),
    mixIndex: restValues.length,
  });
  // The direction is stored as 1 or -1, so that it fits among the numbers of the pose, right after
  // the mix.
  restValues.push(fields.number('mix', 1), fields.flag('bendPositive', true) ? 1 : -1);
}

function readTransform(fields: Fields, { bones, constraints, restValues }: RigData): void {
  constraints.push({
    kind: 'transform',
    name: fields.text('name'),
    order: fields.number('order', 0),
    bones: readBoneList(fields, bones),
    target: resolveReference(fields, 'target', bones),
    mixIndex: restValues.length,
    offsets: ['rotation', 'x', 'y', 'scaleX', 'scaleY', 'shearY'].map((key) => fields.number(key, 0)),
    isLocal: fields.flag('local', false),
    isRelative: fields.flag('relative', false),
  });
  restValues.push(...readMixes(fields));
}

/** Reads the six mixes of a transform constraint, in the order of `Placement`. Version 3.8 has one mix for x and y. */
export function readMixes(fields: Fields): number[] {
  // Falls back from the new name to the old one, then to 1. `mixY` falls back to x, so a lone
  // `mixX` of 0.5 sets both to 0.5. The old field is read even if the new one exists, so it must
  // be a number too.
  const x = fields.number('mixX', fields.number('translateMix', 1));
  const scaleX = fields.number('mixScaleX', fields.number('scaleMix', 1));
  return [
    fields.number('mixRotate', fields.number('rotateMix', 1)),
    x,
    fields.number('mixY', x),
    scaleX,
    fields.number('mixScaleY', scaleX),
    fields.number('mixShearY', fields.number('shearMix', 1)),
  ];
}

function readBoneList(fields: Fields, bones: RigData['bones']): Bone[] {
  return fields.texts('bones').map((name) => bones.get(name) ?? fields.fail(`names an unknown bone "${name}"`));
}
