/*
 * Tests the readers together, mostly through skeletons that `createSkeleton` builds from small
 * pieces of JSON. Motion is checked by applying an animation to a clone of the rest pose and
 * comparing raw pose values, so the expected numbers depend on the order in which the rig reader
 * appends them: seven for each bone, then four for each slot. Atlas positions are checked
 * directly, and the last test compares the error messages of broken files.
 */
import { expect, test } from 'vitest';
import { ATLAS_TEXT, createSkeleton, roundAll } from '../fixture';
import { Atlas, writePageUv } from './Atlas';

/** Returns the pose of a skeleton at a time of the given animation. */
function poseAt(time: number, json: object, animation: object) {
  const { animations, restPose } = createSkeleton({ ...json, animations: { a: animation } });
  const pose = restPose.clone();
  animations.get('a')!.apply(time, pose);
  return pose;
}

test('reads the same motion from the formats of both versions', () => {
  const bones = [{ name: 'root', x: 100, rotation: 10, scaleX: 2 }];
  // The angle of 270 here and the value of -90 below must give the same turn, the shorter one.
  const oldFormat = {
    rotate: [{}, { time: 1, angle: 270 }],
    translate: [
      { curve: 0.42, c3: 0.58 },
      { time: 2, x: 10, y: 20 },
    ],
    scale: [{ curve: 'stepped' }, { time: 1, x: 3 }],
  };
  // Same curve as above in absolute numbers: the segment lasts 2, so 0.42 and 0.58 become 0.84 and
  // 1.16, and the control values 0 and 1 become 0 and 10 for x, 0 and 20 for y.
  const newFormat = {
    rotate: [{}, { time: 1, value: -90 }],
    translate: [{ curve: [0.84, 0, 1.16, 10, 0.84, 0, 1.16, 20] }, { time: 2, x: 10, y: 20 }],
    scalex: [{ curve: 'stepped' }, { time: 1, value: 3 }],
  };
  for (const root of [oldFormat, newFormat]) {
    const valuesAt = (time: number) => roundAll(poseAt(time, { bones }, { bones: { root } }).values);
    const [x, y, ...rest] = valuesAt(0.6);
    expect([x, y]).toEqual([expect.closeTo(101.87, 1), expect.closeTo(3.75, 1)]);
    // Rotation is 10 - 90 * 0.6 = -44. The stepped scale stays at 2 until time 1, when it becomes
    // 2 * 3 = 6.
    expect(rest).toEqual([-44, 2, 1, 0, 0]);
    expect(valuesAt(1)).toEqual([105, 10, -80, 6, 1, 0, 0]);
    expect(valuesAt(9)).toEqual([110, 20, -80, 6, 1, 0, 0]);
  }
});

test('animates the colours, attachments and drawing order of slots', () => {
  const slots = ['a', 'b', 'c', 'd'].map((name) => ({ name, bone: 'root', attachment: 'box' }));
  const animation = {
    slots: {
      a: { color: [{ color: 'ff000000' }, { time: 1, color: 'ff0000ff' }] },
      b: { attachment: [{ time: 0.5, name: null }], alpha: [{ value: 0.2 }] },
    },
    drawOrder: [{ offsets: [{ slot: 'a', offset: 2 }] }, { time: 1 }],
  };
  const early = poseAt(0.25, { slots }, animation);
  // Skips the seven values of the root bone and takes the colours of slots a and b.
  expect(roundAll(early.values.slice(7, 15))).toEqual([1, 0, 0, 0.25, 1, 1, 1, 0.2]);
  // Moving a by two places gives b, c, a, d. The key at time 1 has no offsets, which restores the
  // original order.
  expect([...early.order]).toEqual([1, 2, 0, 3]);
  const late = poseAt(1, { slots }, animation);
  expect([...late.order]).toEqual([0, 1, 2, 3]);
  expect(late.attachments).toEqual(['box', null, 'box', 'box']);
});

test('finds pictures on the atlas page, including rotated and trimmed ones', () => {
  const { regions } = new Atlas('test', ATLAS_TEXT);
  const pagePosition = (name: string, u: number, v: number) => {
    const out = new Float32Array(2);
    writePageUv(regions.get(name)!, u, v, out, 0);
    return roundAll(out);
  };
  expect([pagePosition('box', 0, 0), pagePosition('box', 1, 1)]).toEqual([
    [0.1, 0.2],
    [0.5, 0.4],
  ]);
  // The picture is 40 by 40. Only an area of 20 by 10 is on the page: at the top, 10 from the left edge.
  expect([pagePosition('lying', 0.25, 0), pagePosition('lying', 0.75, 0.25)]).toEqual([
    [0.6, 0.2],
    [0.7, 0],
  ]);
  // `bounds` and `offsets` each pack four numbers that the other format spreads over two keys.
  const newFormat = new Atlas(
    'test',
    'page.png\nsize: 10, 10\nbox\nbounds: 1, 2, 3, 4\noffsets: 5, 6, 7, 8\nrotate: 90',
  );
  expect(newFormat.regions.get('box')).toMatchObject({ x: 1, y: 2, width: 3, height: 4, offsetX: 5, wholeHeight: 8 });
});

const SLOTS = [{ name: 'slot', bone: 'root' }];
const withAttachment = (attachment: object) => {
  return { slots: SLOTS, skins: [{ name: 'default', attachments: { slot: { box: attachment } } }] };
};
const withRotation = (rotate: unknown) => ({ animations: { run: { bones: { root: { rotate } } } } });

// `toThrow` looks for the text anywhere in the message, so an entry may leave out the start of the
// path. In the broken vertices, the leading 1 announces one bone with four numbers, but only two
// follow.
test.each<[problem: string, json: object, atlas?: string]>([
  ['skeleton test has no bones', { bones: [] }],
  ['skeleton test.bones.0 names an unknown parent "x"', { bones: [{ name: 'a', parent: 'x' }] }],
  ['skeleton test.slots.0 names an unknown bone "x"', { slots: [{ name: 's', bone: 'x' }] }],
  ['skeleton test.skins.0 is not an object', { skins: [3] }],
  ['slot.box has triangles without corners', withAttachment({ type: 'mesh', uvs: [0, 0], triangles: [0, 0, 1] })],
  ['has broken vertices', withAttachment({ type: 'mesh', uvs: [0, 0], triangles: [0, 0, 0], vertices: [1, 0, 3] })],
  ['has a vertex on an unknown bone', withAttachment({ type: 'clipping', vertexCount: 1, vertices: [1, 7, 0, 0, 1] })],
  ['run.bones.root.rotate.1 has an earlier time than the key before it', withRotation([{ time: 2 }, { time: 1 }])],
  ['run.bones.root.rotate.0 has no number "angle"', withRotation([{ angle: '9' }])],
  ['run.bones.root has no list "rotate"', withRotation({})],
  ['atlas test names no page', {}, '\n\n'],
  ['atlas test has "xy: 1"', {}, 'page.png\nsize: 1, 1\nbox\nxy: 1'],
])('a broken file causes the error: %s', (errorMessage, json, atlas) => {
  expect(() => createSkeleton(json, atlas)).toThrow(errorMessage);
});
