/*
 * Tests skeleton playback and drawing together by stepping the real engine and reading the mesh
 * that a character puts into its node's view. Most tests add characters to the engine's root,
 * advance time by hand and compare corner positions, colors or listener calls with numbers worked
 * out from small skeletons. The characters and the log sink are global state, so the hooks around
 * each test clear them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Log } from '../base/Log';
import { engine } from '../frame/Engine';
import type { Mesh } from '../render/BatchElement';
import { Node } from '../scene/Node';
import { createSkeletonData, roundAll } from './fixture';
import { SkeletonAnimation } from './SkeletonAnimation';
import type { SkeletonData } from './SkeletonData';

/**
 * Places one key per second, so two angles make an animation that lasts one second.
 */
const createRotateKeys = (...angles: number[]) => ({
  bones: { root: { rotate: angles.map((angle, time) => ({ time, angle })) } },
});

/**
 * Both slots show the same box, whose first corner is at (-20, -10) without rotation. The angles
 * 170 and -170 are only 20 degrees apart across the half turn, which the transition test relies
 * on.
 */
const testData = createSkeletonData({
  slots: [
    { name: 'back', bone: 'root', attachment: 'box' },
    { name: 'front', bone: 'root', attachment: 'box', color: 'ff000080' },
  ],
  skins: [{ name: 'default', attachments: { back: { box: {}, far: { path: 'box', x: 100 } }, front: { box: {} } } }],
  events: { step: { int: 7 } },
  animations: {
    swing: { ...createRotateKeys(170, 170), events: [{ name: 'step' }, { time: 0.5, name: 'step', string: 'left' }] },
    back: createRotateKeys(-170, -170),
    turn: createRotateKeys(0, 90),
  },
});

function addCharacter(
  settings: Partial<SkeletonAnimation> = {},
  skeleton: SkeletonData | null = testData,
): SkeletonAnimation {
  const node = new Node('character');
  engine.root.addChild(node);
  return node.addComponent(SkeletonAnimation, { skeletonData: skeleton, ...settings });
}

const meshOf = (skeleton: SkeletonAnimation) => skeleton.node.view.elements[0] as Mesh;
/**
 * Positions hold x and y for each vertex, so corner 1 is read from offsets 2 and 3.
 */
const cornerOf = (skeleton: SkeletonAnimation, index = 0) =>
  roundAll(meshOf(skeleton).positions.slice(index * 2, index * 2 + 2));

const logged: unknown[] = [];
beforeEach(() => Log.setSink((_, values) => logged.push(...values)));

afterEach(() => {
  engine.root.destroyAllChildren();
  engine.step(0);
  Log.setSink(null);
  logged.length = 0;
});

test('a missing skeleton or animation counts as an animation of one second', () => {
  const ended: string[] = [];
  for (const [name, skeleton] of [
    ['no skeleton', null],
    ['no animation', testData],
  ] as const) {
    const waiting = addCharacter({}, skeleton);
    waiting.setCompleteListener((entry) => ended.push(entry.name));
    waiting.setAnimation(0, name);
  }
  engine.step(0.9);
  expect(ended).toEqual([]);
  // Completes the second in two steps. The further 5 seconds must not report the ended animations
  // again.
  engine.step(0.1);
  engine.step(5);
  expect(ended).toEqual(['no skeleton', 'no animation']);
  // Only the second character logs an error, because a name can't be checked without a skeleton.
  expect(logged).toEqual(['skeleton test has no animation "no animation"']);
});

test('listeners are called for events and animation ends, and can start another animation', () => {
  const received: string[] = [];
  const skeleton = addCharacter({ defaultAnimation: 'swing' });
  skeleton.setEventListener((_, { name, int, string }) => received.push(`${name} ${int} ${string}`));
  skeleton.setCompleteListener(({ name }) => {
    received.push(name);
    if (name === 'swing') skeleton.setAnimation(0, 'turn');
  });
  // Queued behind "swing", but the listener starts "turn" when "swing" ends, and this entry must
  // not play after that.
  skeleton.addAnimation(0, 'never');
  for (let i = 0; i < 4; i++) engine.step(0.25);
  expect(received.splice(0)).toEqual(['step 7 ', 'step 7 left', 'swing']);
  skeleton.addAnimation(0, 'back', true);
  engine.step(0.5);
  skeleton.paused = true;
  engine.step(0.5);
  expect([received.splice(0), skeleton.animation]).toEqual([[], 'turn']);
  skeleton.paused = false;
  skeleton.timeScale = 2;
  // At double speed, 0.25 seconds take "turn" from 0.5 to its end at 1. The next 0.75 seconds
  // advance "back" by 1.5, which completes one repetition.
  engine.step(0.25);
  engine.step(0.75);
  expect([received, skeleton.animation]).toEqual([['turn', 'back'], 'back']);
  skeleton.setCompleteListener(null);
  engine.step(1);
  expect(received).toHaveLength(2);
});

test('a transition between animations turns bones the shorter way', () => {
  const skeleton = addCharacter({ defaultAnimation: 'swing' });
  skeleton.setMix('swing', 'back', 1);
  skeleton.setAnimation(0, 'back');
  engine.step(0.5);
  // Halfway from 170 to -170 the shorter way is 180 degrees, which moves the corner from (-20,
  // -10) to (20, 10). The longer way would pass through 0 and leave it at (-20, -10).
  expect(cornerOf(skeleton)).toEqual([20, 10]);
});

test('a character that shares computed frames looks the same as one that does not', () => {
  const [unshared, shared] = [false, true].map((isShared) => addCharacter({ defaultAnimation: 'turn', isShared }));
  for (let i = 0; i < 7; i++) {
    // The step is no multiple of the 1/30 second between shared frames, so positions are
    // interpolated. The last two steps lie beyond the end of the animation, at 1.026 and 1.197
    // seconds.
    engine.step(0.171);
    const [x, y] = cornerOf(unshared);
    // Corners move in a straight line between shared frames instead of along an arc, so small
    // differences are allowed.
    expect(cornerOf(shared)).toEqual([expect.closeTo(x, 1), expect.closeTo(y, 1)]);
    expect(meshOf(shared).colors).toEqual(meshOf(unshared).colors);
  }
});

test.each([false, true])(
  'one character can replace an attachment without changing the others (shared frames: %s)',
  (isShared) => {
    const [unchanged, modified] = [1, 2].map(() => addCharacter({ defaultAnimation: 'turn', isShared }));
    engine.step(0);
    const { indices } = meshOf(modified);
    const slot = modified.findSlot('back')!;
    slot.replaceAttachment('box', 'far');
    // An alpha of 0.2 becomes 51 of 255, which is the 33 at the start of the expected colors.
    slot.alpha = 0.2;
    engine.step(0);
    expect([cornerOf(unchanged), cornerOf(modified)]).toEqual([
      [-20, -10],
      [80, -10],
    ]);
    // Mesh colors have alpha first and red last, so the slot color ff000080 appears as 800000ff.
    expect([...meshOf(modified).colors!].map((color) => color.toString(16))).toEqual([
      ...Array(4).fill('33ffffff'),
      ...Array(4).fill('800000ff'),
    ]);
    // The batch is rebuilt only if the triangles change.
    expect(meshOf(modified).indices).toBe(indices);
    modified.setAttachment('front', null);
    engine.step(0);
    // Each box has four vertices, so hiding one of the two leaves four.
    expect([meshOf(unchanged).attributeSize, meshOf(modified).attributeSize]).toEqual([8, 4]);
  },
);

test('a mesh follows its bones and deformation, and so does a mesh that is linked to it', () => {
  // Each vertex lists its number of bones, then a bone index, x, y and weight for each of them.
  const meshJson = { type: 'mesh', path: 'box', uvs: [0, 0, 1, 0, 1, 1], triangles: [0, 1, 2] };
  // The first corner is moved by both bones, the others only by the first bone.
  const vertices = [2, 0, 10, 0, 0.5, 1, 0, 0, 0.5, 1, 0, 0, 0, 1, 1, 0, 9, 9, 1];
  // The link is listed before its parent "soft", so a parent that follows its link is covered as
  // well.
  const link = { type: 'linkedmesh', path: 'box', parent: 'soft' };
  const deformableData = createSkeletonData({
    bones: [{ name: 'root' }, { name: 'end', parent: 'root', x: 20 }],
    slots: [{ name: 'slot', bone: 'root', attachment: 'soft' }],
    skins: { default: { slot: { link, soft: { ...meshJson, vertices } } } },
    animations: {
      bend: {
        bones: { end: { translate: [{ y: 8 }] } },
        attachments: { default: { slot: { soft: { deform: [{}, { time: 1, offset: 1, vertices: [4, 6] }] } } } },
      },
    },
  });
  const skeleton = addCharacter({ defaultAnimation: 'bend' }, deformableData);
  engine.step(0.5);
  // At half time the deformation adds 2 to the first y and 3 to the second x. The corner is half
  // of (10, 2) plus half of (20 + 3, 8), which is (16.5, 5).
  expect([0, 1, 2].map((index) => cornerOf(skeleton, index))).toEqual([
    [16.5, 5],
    [0, 0],
    [9, 9],
  ]);
  skeleton.setAttachment('slot', 'link');
  engine.step(0);
  expect(cornerOf(skeleton)).toEqual([16.5, 5]);
});

test('clipping keeps what lies inside the outline, even if the outline has an inward corner', () => {
  const createClipAttachment = (vertices: number[]) => ({
    type: 'clipping',
    end: 'cut',
    vertexCount: vertices.length / 2,
    vertices,
  });
  // Returns the visible area of the "cut" slot. Clipping ends there, so "whole" must keep its full
  // 40 × 20 = 800, which is subtracted.
  const measureVisibleArea = (vertices: number[]) => {
    const slots = ['clip', 'cut', 'whole'].map((name) => ({ name, bone: 'root', attachment: 'it' }));
    const box = { it: { path: 'box' } };
    const attachments = { clip: { it: createClipAttachment(vertices) }, cut: box, whole: box };
    const skeleton = addCharacter({}, createSkeletonData({ slots, skins: [{ name: 'default', attachments }] }));
    engine.step(0);
    const { positions, indices, indexSize } = meshOf(skeleton);
    let area = 0;
    for (let i = 0; i < indexSize; i += 3) {
      const [a, b, c] = [...indices.slice(i, i + 3)].map((index) => positions.slice(index * 2, index * 2 + 2));
      area += Math.abs((b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])) / 2;
    }
    return Math.round(area) - 800;
  };
  // A strip 10 wide across the box height of 20 leaves 200, in either direction of the outline.
  expect(measureVisibleArea([-5, -50, 5, -50, 5, 50, -5, 50])).toBe(200);
  expect(measureVisibleArea([5, -50, -5, -50, -5, 50, 5, 50])).toBe(200);
  // This L shape consists of 20 × 5 and 10 × 5, which is 150.
  expect(measureVisibleArea([0, 0, 20, 0, 20, 10, 10, 10, 10, 5, 0, 5])).toBe(150);
  expect(measureVisibleArea([100, 0, 101, 0, 100, 1])).toBe(0);
});
