/*
 * Checks the scene tree through a component that logs its hook calls as "label.hook" in a shared
 * list. Tests build nodes, attach them to the engine's root and advance frames by hand with
 * `engine.step`, then compare the log. Reading the log also empties it, so each expectation covers
 * only the calls since the previous read.
 */
import { afterEach, expect, test } from 'vitest';
import { RefClass } from '../base/ClassUtils';
import { engine } from '../frame/Engine';
import { Component } from './Component';
import { Node } from './Node';

const calls: string[] = [];

@RefClass
class Witness extends Component {
  label = '';
  override onLoad = () => this.record('load');
  override onEnable = () => this.record('enable');
  override start = () => this.record('start');
  override update = () => this.record('update');
  override lateUpdate = () => this.record('late');
  override onDisable = () => this.record('disable');
  override onDestroy = () => this.record('destroy');
  private record(hook: string) {
    calls.push(`${this.label}.${hook}`);
  }
}

function addWitness(name: string, parent: Node): Node {
  const node = new Node(name);
  parent.addChild(node);
  node.addComponent(Witness, { label: name });
  return node;
}

const takeCalls = () => calls.splice(0).join(' ');

afterEach(() => {
  // `destroy` only schedules the removal, so a step is needed to carry it out. That step logs
  // hooks too, which is why the list is cleared last.
  engine.root.destroyAllChildren();
  engine.step(0);
  calls.length = 0;
});

test('component hooks run in order, from load and enable to disable and destroy', () => {
  const a = new Node('a');
  const b = addWitness('b', a);
  a.addComponent(Witness, { label: 'a' });
  expect(takeCalls()).toBe('');
  engine.root.addChild(a);
  // Parents load first, even though the component of `b` was added earlier.
  expect(takeCalls()).toBe('a.load a.enable b.load b.enable');
  engine.step(0.1);
  expect(takeCalls()).toBe('a.start b.start a.update b.update a.late b.late');
  b.active = false;
  a.active = false;
  a.active = true;
  expect(takeCalls()).toBe('b.disable a.disable a.enable');
  b.active = true;
  a.destroy();
  a.destroy();
  expect([a.isValid, a.parent]).toEqual([false, engine.root]);
  takeCalls();
  engine.step(0.1);
  expect(takeCalls()).toBe('a.update b.update a.late b.late b.disable a.disable b.destroy a.destroy');
  expect(a.parent).toBe(null);
});

test('a disabled component loads, but does not run', () => {
  const node = new Node('n');
  // `enabled` is set before loading, so it only stores the flag and triggers no hook.
  const component = node.addComponent(Witness, { label: 'n', enabled: false });
  engine.root.addChild(node);
  engine.step(0.1);
  expect(takeCalls()).toBe('n.load');
  component.enabled = true;
  engine.step(0.1);
  expect(takeCalls()).toBe('n.enable n.start n.update n.late');
});

test('points and rectangles are converted through moved, rotated, scaled and mirrored parents', () => {
  const parent = new Node('parent');
  parent.setPosition(100, 50);
  parent.setScale(-2, 2);
  const child = new Node('child');
  child.setPosition(10, 0);
  child.angle = 90;
  child.setSize(20, 40);
  child.setAnchor(0.5, 0);
  parent.addChild(child);
  engine.root.addChild(parent);
  const world = child.toWorld(5, 0);
  expect([Math.round(world.x), Math.round(world.y)]).toEqual([80, 60]);
  const local = child.toLocal(world.x, world.y);
  // Adding 0 turns -0 into 0, which `toEqual` treats as different.
  expect([local.x, local.y].map((n) => Math.round(n * 1e6) / 1e6 + 0)).toEqual([5, 0]);
  // The child's box spans x -10 to 10 and y 0 to 40. Rotated and moved, it spans x -30 to 10 and y
  // -10 to 10; the parent's mirrored scale and offset give x 80 to 160 and y 30 to 70.
  const rect = child.worldRect();
  expect([rect.x, rect.y, rect.width, rect.height].map(Math.round)).toEqual([80, 30, 80, 40]);
});

test('a search finds the first node with a name in tree order, and components by class or name', () => {
  const top = new Node('top');
  const left = new Node('left');
  const right = new Node('right');
  const nestedNode = addWitness('same', left);
  top.addChild(left);
  top.addChild(right);
  addWitness('same', right);
  expect(top.find('same')).toBe(nestedNode);
  expect(top.getComponentInChildren('Witness')).toBe(nestedNode.getComponent(Component));
  right.siblingIndex = 0;
  expect(top.children.map((n) => n.name)).toEqual(['right', 'left']);
  expect(top.find('nobody')).toBe(null);
});
