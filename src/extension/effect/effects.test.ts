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

let play: ViewHarness;
beforeEach(() => {
  play = new ViewHarness();
});
afterEach(() => {
  play.end();
  expect(assets.cache.held().map(({ uuid }) => uuid)).toEqual([]);
  expect(ResourceManager.sInstance.pendingCount).toBe(0);
});

function add(parent = engine.root, width = 0, height = 0): Node {
  const node = new Node();
  node.setSize(width, height);
  parent.addChild(node);
  return node;
}

const looks = (parts: RenderComponent[]) => parts.map(({ material }) => ShaderEffect[material.effect]);

test('all nodes below an effect are drawn black while it is enabled, even if that changes before its materials have loaded', async () => {
  const node = add();
  const parts = [node.addComponent(Sprite), add(node).addComponent(GameSpine)];
  const effect = node.addComponent(BlackEffect);
  effect.enabled = false;
  await play.waitForLoading();
  expect(looks(parts)).toEqual(['Normal', 'Normal']);
  effect.enabled = true;
  expect(looks(parts)).toEqual(['Dark', 'Black']);
  effect.enabled = false;
  UIUtils.setBlack(node, true);
  await play.waitForLoading();
  expect(looks(parts)).toEqual(['Black', 'Black']);

  // Added nodes get the effect, and removed ones lose it.
  const guest = add(node);
  parts.push(guest.addComponent(Sprite));
  UIUtils.setGrey(guest, true);
  await play.waitForLoading();
  expect(looks(parts)).toEqual(['Black', 'Black', 'Grey']);
  UIUtils.setGrey(guest, false);
  expect(looks(parts)).toEqual(['Black', 'Black', 'Black']);
  engine.root.addChild(guest);
  expect(looks(parts)).toEqual(['Black', 'Black', 'Normal']);
  UIUtils.setBlack(node, false);
  expect(looks(parts)).toEqual(['Normal', 'Normal', 'Normal']);

  UIUtils.setGrey(node, true);
  node.getComponent('GrayEffect')!.destroy();
  play.step();
  await play.waitForLoading();
  expect(looks(parts)).toEqual(['Normal', 'Normal', 'Normal']);
});

test('converts numbers to 24-bit colours', () => {
  expect([4279835, 0xff0000ff, Number.NaN].map(ColorUtils.hexToColor)).toEqual([0x414e1b, 0xff, 0]);
});

test('a follower stays at the edges of a target elsewhere in the scene', () => {
  const far = add();
  far.setPosition(100, 50);
  far.scale = 2;
  const target = add(far, 40, 20);
  const room = add();
  room.scale = 0.5;
  const node = add(room, 30, 10);
  const follower = node.addComponent(WidgetFollower, { target, isAlignTop: true, alignTop: 10 });
  const top = ({ y, height }: { y: number; height: number }) => y + height;
  play.step();
  expect(top(node.worldRect())).toBeCloseTo(80);
  target.y = 15;
  play.step();
  expect([top(node.worldRect()), node.x]).toEqual([expect.closeTo(110), 0]);
  Object.assign(follower, { isAlignBottom: true, isHorizontalCenter: true, horizontalCenter: -5 });
  play.step();
  expect(node.worldRect()).toEqual({ x: expect.closeTo(87.5), y: expect.closeTo(60), width: 15, height: 50 });
});

test('a shaken node returns to its position, even if it is shaken twice', () => {
  const box = add();
  box.setPosition(3, 4);
  const controller = add().addComponent(CameraController);
  const camera = controller.getComponent(Camera)!;
  for (const _ of [1, 2]) {
    UIUtils.shake(box, 0.8, 20, 4, 2).start();
    controller.shakeCamera(1, 20, 5, 2);
    play.step(0.1);
    expect([box.x === 3, camera.offsetX === 0]).toEqual([false, false]);
  }
  play.step(1);
  const rest = [box.x, box.y, camera.offsetX, camera.offsetY].map((value) => Math.round(value * 1e6) / 1e6 + 0);
  expect(rest).toEqual([3, 4, 0, 0]);
});

test('a state machine follows its triggers, but completes animations that can not be interrupted', () => {
  const state = (name: string, canBreakOff = true) => ({ name, parasm: name, loop: name === 'idle', canBreakOff });
  const fsm = add().addComponent(Fsm, {
    status: [state('idle'), state('skill', false), state('die')],
    links: [
      { from: 'idle', to: 'skill', tigger: 'skill' },
      { from: 'skill', to: 'idle', tigger: '' },
      { from: '', to: 'die', tigger: 'die' },
    ],
  });
  const spine = fsm.node.addComponent(GameSpine);
  const steps: [() => void, string][] = [
    [() => fsm.tigger('skill'), 'skill'],
    [() => fsm.playComplete(), 'idle'],
    [() => fsm.tigger('skill'), 'skill'],
    [() => fsm.tigger('die'), 'skill'],
    [() => fsm.playComplete(), 'die'],
    [() => fsm.playComplete(), 'die'],
    [() => fsm.tigger('skill'), 'die'],
  ];
  for (const [act, action] of steps) {
    act();
    expect(spine.action).toBe(action);
  }
});

test('a particle effect runs at its speed, reports its end, and restarts with its node', () => {
  const node = add();
  const system = add(node).addComponent(ParticleSystem, { duration: 1, life: 1, lifeVariance: 0, speed: 2 });
  const player = node.addComponent(ParticlePlayer2D);
  let ends = 0;
  player.addListener(ParticleEventType.End, () => ends++);
  player.speed = 3;
  player.speed = 0.5;
  expect(system.speed).toBe(1);
  play.step(1.5);
  expect(ends).toBe(0);
  play.step(1);
  expect(ends).toBe(1);
  node.active = false;
  node.active = true;
  play.step(2.5);
  expect(ends).toBe(2);
});

test('node heights follow the height of the screen', () => {
  const { viewport } = engine;
  const [whole, more] = [false, true].map((useExtHeight) => {
    const node = add(engine.root, 100, 300);
    node.addComponent(AutoSuitHeight, { useExtHeight });
    return node;
  });
  engine.resize({ ...viewport, height: 1500 });
  expect([whole.height, more.height]).toEqual([1500, 520]);
  engine.resize(viewport);
});
