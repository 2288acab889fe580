/*
 * Drives tweens by stepping a group of their own by hand, so no frame loop or real time is
 * involved. The step lengths are chosen so that tweens are caught halfway through a step or
 * exactly at its end.
 */
import { expect, test } from 'vitest';
import { Node } from '../scene/Node';
import { easing } from './easing';
import { tween } from './Tween';
import { TweenGroup } from './TweenGroup';

test('steps run one after another without losing time between them', () => {
  const group = new TweenGroup();
  const node = new Node('n');
  const callbackValues: string[] = [];
  tween(node)
    .to(1, { x: 10 })
    .call(() => callbackValues.push(`at ${node.x}`))
    .delay(0.5)
    .by(1, { x: 10, y: -4 })
    .start(group);
  group.step(0.5);
  expect(node.x).toBe(5);
  // This step crosses three borders: 0.5 s finish the first move, 0.5 s pass in the delay, and 0.5
  // s reach the middle of the last move.
  group.step(1.5);
  expect([node.x, node.y, ...callbackValues]).toEqual([15, -2, 'at 10']);
  group.step(9);
  expect([node.x, node.y, group.size]).toEqual([20, -4, 0]);
});

test('supports repetition, parallel steps, colours, and changes of speed while running', () => {
  const group = new TweenGroup();
  const ball = { y: 0, color: 0x000000 };
  const upAndDown = tween(ball).to(0.5, { y: 15 }).to(0.5, { y: 0 });
  tween(ball).repeatForever(upAndDown).start(group);
  group.step(2.5);
  expect(ball.y).toBe(15);
  group.timeScale = 2;
  // At double speed this is 0.25 s, half of the way down from 15.
  group.step(0.125);
  expect(ball.y).toBe(7.5);
  group.stopTweensOf(ball);
  expect(group.size).toBe(0);
  let ended = false;
  const fade = tween(ball).to(1, { color: 0x80ff00 });
  tween(ball)
    .parallel(fade, tween(ball).to(0.5, { y: 100 }))
    .call(() => {
      ended = true;
    })
    .start(group);
  group.step(0.25);
  // The speed is still 2, so 0.5 s have passed. Each colour channel is halfway: 0x80 gives 0x40,
  // and 0xff gives 127.5, rounded to 0x80.
  expect([ball.color.toString(16), ball.y, ended]).toEqual(['408000', 100, false]);
  group.step(0.25);
  expect(ended).toBe(true);
});

test('a tween ends with its target or owner, and an endless one without duration runs once per frame', () => {
  const group = new TweenGroup();
  const node = new Node('n');
  const count = { n: 0 };
  tween(node).to(1, { x: 10 }).start(group);
  tween(count).by(0, { n: 1 }).repeatForever().ownedBy(node).start(group);
  group.step(0.1);
  group.step(0.1);
  expect(count.n).toBe(2);
  node.destroy();
  group.step(0.1);
  // The node stopped at 2 after 0.2 s of its move to 10. The counter is a plain object and ended
  // through its owner.
  expect([group.size, count.n, node.x]).toEqual([0, 2, 2]);
});

test('every easing curve starts at 0 and ends at 1; those with two halves pass 0.5 in the middle', () => {
  for (const [name, ease] of Object.entries(easing)) {
    expect(ease(0), name).toBeCloseTo(0);
    expect(ease(1), name).toBeCloseTo(1);
    if (name.startsWith('inOut')) expect(ease(0.5), name).toBeCloseTo(0.5);
  }
});
