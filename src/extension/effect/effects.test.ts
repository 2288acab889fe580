/*
 * Exercises the helpers of this folder on nodes below `engine.root`. A test builds its nodes,
 * moves time on with `harness.step` or waits for loading, and then reads the state of nodes and
 * components. A fresh harness surrounds each test, and the checks afterwards fail one that leaves
 * assets in use or resources pending.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { assets } from '#engine/assets/AssetStore';
import { Camera } from '#engine/camera/Camera';
import { engine } from '#engine/frame/Engine';
import { ParticleSystem } from '#engine/particle/ParticleSystem';
import { ShaderEffect } from '#engine/render/BatchElement';
import type { RenderComponent } from '#engine/render/RenderComponent';
import { Node } from '#engine/scene/Node';
import { Sprite } from '#engine/sprite/Sprite';
import { ViewHarness } from '#test/harness/ViewHarness';
import { GameSpine } from '../component/GameSpine';
import { ResourceManager } from '../resource/ResourceManager';
import { AutoSuitHeight } from './AutoSuitHeight';
import { BlackEffect } from './BlackEffect';
import { CameraController } from './CameraController';
import { ColorUtils } from './ColorUtils';
import { Fsm } from './Fsm';
import { ParticleEventType, ParticlePlayer2D } from './ParticlePlayer2D';
import { UIUtils } from './UIUtils';
import { WidgetFollower } from './WidgetFollower';

let harness: ViewHarness;
beforeEach(() => {
  harness = new ViewHarness();
});
afterEach(() => {
  // The scene has to end first, since assets still held by its nodes would be reported as in use.
  harness.end();
  expect(assets.cache.assetsInUse().map(({ uuid }) => uuid)).toEqual([]);
  expect(ResourceManager.sInstance.pendingCount).toBe(0);
});

function addNode(parent = engine.root, width = 0, height = 0): Node {
  const node = new Node();
  node.setSize(width, height);
  parent.addChild(node);
  return node;
}

/**
 * Looking up the numeric enum value gives its name, so a failure shows 'Black' rather than a
 * number.
 */
const shaderEffectsOf = (renderers: RenderComponent[]) =>
  renderers.map(({ material }) => ShaderEffect[material.effect]);

test('all nodes below an effect are drawn black while it is enabled, even if that changes before its materials have loaded', async () => {
  const node = addNode();
  const renderers = [node.addComponent(Sprite), addNode(node).addComponent(GameSpine)];
  const effect = node.addComponent(BlackEffect);
  // Disabled before a material can have arrived: loading that finishes later must not darken the
  // nodes.
  effect.enabled = false;
  await harness.waitForLoading();
  expect(shaderEffectsOf(renderers)).toEqual(['Normal', 'Normal']);
  effect.enabled = true;
  expect(shaderEffectsOf(renderers)).toEqual(['Dark', 'Black']);
  effect.enabled = false;
  UIUtils.setBlack(node, true);
  await harness.waitForLoading();
  expect(shaderEffectsOf(renderers)).toEqual(['Black', 'Black']);

  // Added nodes get the effect, and removed ones lose it.
  const addedNode = addNode(node);
  renderers.push(addedNode.addComponent(Sprite));
  // The grey effect is on the added node and the black one on its parent. The nearer one wins, and
  // disabling it brings the black one back.
  UIUtils.setGrey(addedNode, true);
  await harness.waitForLoading();
  expect(shaderEffectsOf(renderers)).toEqual(['Black', 'Black', 'Grey']);
  UIUtils.setGrey(addedNode, false);
  expect(shaderEffectsOf(renderers)).toEqual(['Black', 'Black', 'Black']);
  engine.root.addChild(addedNode);
  expect(shaderEffectsOf(renderers)).toEqual(['Black', 'Black', 'Normal']);
  UIUtils.setBlack(node, false);
  expect(shaderEffectsOf(renderers)).toEqual(['Normal', 'Normal', 'Normal']);

  UIUtils.setGrey(node, true);
  node.getComponent('GrayEffect')!.destroy();
  harness.step();
  await harness.waitForLoading();
  expect(shaderEffectsOf(renderers)).toEqual(['Normal', 'Normal', 'Normal']);
});

test('converts numbers to 24-bit colours', () => {
  // Only the low 24 bits stay: 4279835 is 0x414e1b already, 0xff0000ff loses its top byte, and NaN
  // becomes 0.
  expect([4279835, 0xff0000ff, Number.NaN].map(ColorUtils.hexToColor)).toEqual([0x414e1b, 0xff, 0]);
});

test('a follower stays at the edges of a target elsewhere in the scene', () => {
  const targetParent = addNode();
  targetParent.setPosition(100, 50);
  targetParent.scale = 2;
  // The position is the middle of a node, so at scale 2 the target covers x 60 to 140 and y 30 to
  // 70 in the world. Its top plus the offset is 70 + 10 = 80.
  const target = addNode(targetParent, 40, 20);
  const followerParent = addNode();
  followerParent.scale = 0.5;
  const node = addNode(followerParent, 30, 10);
  const follower = node.addComponent(WidgetFollower, { target, isAlignTop: true, alignTop: 10 });
  const top = ({ y, height }: { y: number; height: number }) => y + height;
  harness.step();
  expect(top(node.worldRect())).toBeCloseTo(80);
  target.y = 15;
  harness.step();
  expect([top(node.worldRect()), node.x]).toEqual([expect.closeTo(110), 0]);
  // Top and bottom together stretch the height to 40 + 10 - 0 = 50, from the target's bottom at
  // 60. The width stays 30 * 0.5 = 15, so x is 60 + (80 - 15) / 2 - 5 = 87.5.
  Object.assign(follower, { isAlignBottom: true, isHorizontalCenter: true, horizontalCenter: -5 });
  harness.step();
  expect(node.worldRect()).toEqual({ x: expect.closeTo(87.5), y: expect.closeTo(60), width: 15, height: 50 });
});

test('a shaken node returns to its position, even if it is shaken twice', () => {
  const shakenNode = addNode();
  shakenNode.setPosition(3, 4);
  const controller = addNode().addComponent(CameraController);
  const camera = controller.getComponent(Camera)!;
  // The second round starts while the first still runs. Node shakes add only the change since
  // their last offset, so neither takes a displaced position for its origin.
  for (const _ of [1, 2]) {
    UIUtils.shake(shakenNode, 0.8, 20, 4, 2).start();
    controller.shakeCamera(1, 20, 5, 2);
    harness.step(0.1);
    expect([shakenNode.x === 3, camera.offsetX === 0]).toEqual([false, false]);
  }
  harness.step(1);
  // The summed offsets can leave tiny remainders, hence the rounding. Adding 0 turns -0 into 0,
  // because `toEqual` tells them apart.
  const finalOffsets = [shakenNode.x, shakenNode.y, camera.offsetX, camera.offsetY].map(
    (value) => Math.round(value * 1e6) / 1e6 + 0,
  );
  expect(finalOffsets).toEqual([3, 4, 0, 0]);
});

test('a state machine follows its triggers, but completes animations that can not be interrupted', () => {
  const state = (name: string, canBreakOff = true) => ({ name, parasm: name, loop: name === 'idle', canBreakOff });
  // The link with an empty `tigger` is taken when the animation completes. The one with an empty
  // `from` also applies in 'skill', without naming it.
  const fsm = addNode().addComponent(Fsm, {
    status: [state('idle'), state('skill', false), state('die')],
    links: [
      { from: 'idle', to: 'skill', tigger: 'skill' },
      { from: 'skill', to: 'idle', tigger: '' },
      { from: '', to: 'die', tigger: 'die' },
    ],
  });
  const spine = fsm.node.addComponent(GameSpine);
  // 'die' arrives during 'skill', so it waits for `playComplete` and then goes before the link
  // back to 'idle'. No link leads out of 'die', so the last two steps change nothing.
  const steps: [() => void, string][] = [
    [() => fsm.tigger('skill'), 'skill'],
    [() => fsm.playComplete(), 'idle'],
    [() => fsm.tigger('skill'), 'skill'],
    [() => fsm.tigger('die'), 'skill'],
    [() => fsm.playComplete(), 'die'],
    [() => fsm.playComplete(), 'die'],
    [() => fsm.tigger('skill'), 'die'],
  ];
  for (const [runStep, action] of steps) {
    runStep();
    expect(spine.action).toBe(action);
  }
});

test('a particle effect runs at its speed, reports its end, and restarts with its node', () => {
  const node = addNode();
  const particleSystem = addNode(node).addComponent(ParticleSystem, {
    duration: 1,
    life: 1,
    lifeVariance: 0,
    speed: 2,
  });
  const player = node.addComponent(ParticlePlayer2D);
  let endCount = 0;
  player.addListener(ParticleEventType.End, () => endCount++);
  // The player's speed is a factor on the system's initial speed, 2 * 0.5 = 1. Factors that piled
  // up would give 2 * 3 * 0.5 = 3.
  player.speed = 3;
  player.speed = 0.5;
  expect(particleSystem.speed).toBe(1);
  // At speed 1 the effect needs 2 seconds: 1 of emission and 1 until the last particle dies. It is
  // therefore still running after 1.5 seconds, but over after 2.5.
  harness.step(1.5);
  expect(endCount).toBe(0);
  harness.step(1);
  expect(endCount).toBe(1);
  node.active = false;
  node.active = true;
  harness.step(2.5);
  expect(endCount).toBe(2);
});

test('node heights follow the height of the screen', () => {
  const { viewport } = engine;
  const [screenHeightNode, extendedNode] = [false, true].map((useExtHeight) => {
    const node = addNode(engine.root, 100, 300);
    node.addComponent(AutoSuitHeight, { useExtHeight });
    return node;
  });
  engine.resize({ ...viewport, height: 1500, safeTop: 80, safeBottom: 40 });
  expect([screenHeightNode.height, extendedNode.height]).toEqual([1500, 400]);
  // The tests share one engine, so the viewport read at the start is put back.
  engine.resize(viewport);
});
