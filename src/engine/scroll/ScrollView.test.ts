/*
 * Drives real scroll and page views through the shared engine with simulated fingers and wheel
 * turns, then checks offsets, events and touches. A test builds its view with `addScrollView`,
 * moves the pointer, and advances time by hand, so movements depend only on the steps given. A
 * drag leaves the finger down until `liftFinger`, which lets a test hold still or add a second
 * finger first. Most speed-dependent checks use ranges, while resting positions are compared
 * exactly.
 */
import { afterEach, expect, test } from 'vitest';
import { Widget } from '../arrange/Widget';
import { engine } from '../frame/Engine';
import { pointer } from '../input/Pointer';
import { TouchEvent } from '../input/Touch';
import { Node } from '../scene/Node';
import { PAGE_CHANGED_EVENT, PageView } from './PageView';
import { ScrollEvent, ScrollView } from './ScrollView';

/** Adds a scroll view of 300 × 200 in the middle of the screen, with content of the given size. */
function addScrollView(
  width: number,
  height: number,
  type: typeof ScrollView = ScrollView,
  parent = engine.root,
): ScrollView {
  const node = new Node('view');
  node.setSize(300, 200);
  const content = new Node('content');
  content.setSize(width, height);
  node.addChild(content);
  parent.addChild(node);
  const view = node.addComponent(type, { content });
  // A step without time lets the arranger align the content before the test reads any offset.
  engine.step(0);
  return view;
}

/** Drags one finger, with one step per frame. */
function drag(from: [number, number], by: [number, number], frames = 10, id = 0): void {
  // Fewer `frames` for the same distance make a faster finger: 60 in 4 frames is 15 per frame, or
  // 900 per second.
  pointer.down(from[0], from[1], id);
  for (let i = 1; i <= frames; i++) {
    pointer.move(from[0] + (by[0] * i) / frames, from[1] + (by[1] * i) / frames, id);
    engine.step(1 / 60);
  }
}

const liftFinger = (x: number, y: number, id = 0) => pointer.up(x, y, id);

function stepSeconds(seconds = 5): void {
  for (let i = 0; i < seconds * 60; i++) engine.step(1 / 60);
}

function recordEvents(view: ScrollView): () => string {
  const received: string[] = [];
  for (const type of [ScrollEvent.Begin, ScrollEvent.End, PAGE_CHANGED_EVENT])
    view.node.on(type, () => received.push(type));
  // Empties the list on reading, so each call returns only the events since the previous call.
  return () => received.splice(0).join(' ');
}

afterEach(() => {
  // Pointer and root are shared by all tests, so a finger left down or a node left behind would
  // reach the next one.
  pointer.cancel();
  engine.root.destroyAllChildren();
  engine.step(0);
});

test('scroll offsets are positive downwards and negative to the right, and stay in range', () => {
  const view = addScrollView(800, 1000);
  view.horizontal = true;
  expect(view.getScrollOffset()).toEqual({ x: 0, y: 0 });
  // The limits are content size minus view size: 800 - 300 = 500 and 1000 - 200 = 800.
  expect(view.getMaxScrollOffset()).toEqual({ x: 500, y: 800 });
  view.scrollToOffset(120, 90);
  expect(view.getScrollOffset()).toEqual({ x: -120, y: 90 });
  view.scrollToBottom();
  expect(view.getScrollOffset()).toEqual({ x: -120, y: 800 });
  view.scrollToOffset(900, 400);
  expect(view.getScrollOffset()).toEqual({ x: -500, y: 400 });

  const received = recordEvents(view);
  view.scrollToTop(0.5);
  // Half of the time has passed, so the content is between 400 and 0 and the end event must still
  // be missing.
  engine.step(0.25);
  const { y } = view.getScrollOffset();
  expect(y > 0 && y < 400 && received() === '').toBe(true);
  engine.step(0.25);
  expect([view.getScrollOffset(), received()]).toEqual([{ x: -500, y: 0 }, ScrollEvent.End]);
  // An inactive view gets no updates to run an animation, so `scrollTo` ignores the duration and
  // jumps to the target.
  view.node.active = false;
  view.scrollToRight(1);
  view.scrollToBottom(1);
  expect(view.getScrollOffset()).toEqual({ x: -500, y: 800 });
  view.horizontal = false;
  expect(view.getScrollOffset().x).toBe(0);
});

test('the content follows the finger, glides on, and returns when it is beyond an end', () => {
  const view = addScrollView(300, 3000);
  const received = recordEvents(view);
  drag([0, 0], [0, -100], 20);
  const pulledOffset = view.getScrollOffset().y;
  // Resistance shortens the pull: 100 beyond the start gives at most 160 * 100 / (100 + 320),
  // about 38.
  expect(pulledOffset < -20 && pulledOffset > -60).toBe(true);
  liftFinger(0, -100);
  expect(received()).toBe(ScrollEvent.Begin);
  stepSeconds(1);
  expect([view.getScrollOffset().y, received()]).toEqual([0, ScrollEvent.End]);

  drag([0, -80], [0, 150]);
  const releaseOffset = view.getScrollOffset().y;
  liftFinger(0, 70);
  stepSeconds();
  const glidedOffset = view.getScrollOffset().y;
  // The finger moves 15 per frame, so its measured speed approaches 900 per second. Gliding ends
  // at 60 per second with friction 2, which adds at most about (900 - 60) / 2 = 420.
  expect(releaseOffset > 120 && releaseOffset <= 150 && glidedOffset > releaseOffset + 100).toBe(true);
  drag([0, -80], [0, 100]);
  // Holding still lets the measured speed decay by exp(-18 * 0.5), from 600 per second to less
  // than 1. That is below the minimum glide speed, so only the drag itself moves the content.
  stepSeconds(0.5);
  liftFinger(0, 20);
  stepSeconds();
  const movedDistance = view.getScrollOffset().y - glidedOffset;
  expect(movedDistance > 80 && movedDistance <= 100).toBe(true);
  for (let i = 0; i < 12; i++) {
    drag([0, -90], [0, 180], 4);
    liftFinger(0, 90);
  }
  stepSeconds();
  // The flicks run beyond the end, and the return movement must finish exactly at 3000 - 200.
  expect(view.getScrollOffset().y).toBe(2800);
});

test('a drag cancels the tap on a button, and a touch on a gliding list only stops the list', () => {
  const view = addScrollView(300, 3000);
  const button = new Node('button');
  button.setSize(300, 3000);
  view.content!.addChild(button);
  const received: string[] = [];
  for (const type of [TouchEvent.Start, TouchEvent.Cancel, TouchEvent.Tap]) button.on(type, () => received.push(type));
  // Mostly horizontal, and that axis is disabled, so the view declines the drag and the button
  // keeps its tap.
  drag([0, 0], [100, -5]);
  liftFinger(100, -5);
  expect(received.splice(0)).toEqual([TouchEvent.Start, TouchEvent.Tap]);
  drag([0, -50], [0, 100], 5);
  expect(received.splice(0)).toEqual([TouchEvent.Start, TouchEvent.Cancel]);
  // The view captures a second finger while it holds the first, but ignores its movement. The
  // button gets no event from it, which the empty list at the end confirms.
  pointer.down(0, 0, 1);
  pointer.move(0, -90, 1);
  const { y } = view.getScrollOffset();
  liftFinger(0, 50);
  engine.step(1 / 60);
  expect(view.getScrollOffset().y > y).toBe(true);
  pointer.up(0, -90, 1);
  // Catches the list while it glides. Starting a drag sets the speed to 0, so nothing is left to
  // continue when the finger is lifted.
  pointer.down(0, 0);
  const stoppedOffset = view.getScrollOffset().y;
  engine.step(0.1);
  liftFinger(0, 0);
  stepSeconds(1);
  expect([view.getScrollOffset().y, received]).toEqual([stoppedOffset, []]);
});

test("the content stays in range when sizes change, and doesn't move while the view is disabled", () => {
  const view = addScrollView(300, 1000);
  view.scrollToBottom();
  view.content!.height = 500;
  engine.step(0);
  // Resizing keeps the upper left corner in place, so the offset stays 800 until the step clamps
  // it to 500 - 200 = 300.
  expect(view.getScrollOffset().y).toBe(300);
  view.node.height = 400;
  engine.step(0);
  expect(view.getScrollOffset().y).toBe(100);
  view.content!.height = 50;
  engine.step(0);
  expect(view.getScrollOffset().y).toBe(0);
  view.content!.height = 1000;
  view.enabled = false;
  drag([0, 0], [0, 100]);
  liftFinger(0, 100);
  stepSeconds(1);
  expect(view.getScrollOffset().y).toBe(0);
});

test('nodes added while shorter content moves back into range are arranged in the same frame', () => {
  const view = addScrollView(300, 1000);
  view.scrollToBottom();
  const row = new Node('row');
  view.node.on(ScrollEvent.Scrolling, () => {
    // Scrolling can be emitted again, and the row must be added only once.
    if (row.parent) return;
    view.content!.addChild(row);
    row.addComponent(Widget, { left: 40 });
  });
  view.content!.height = 500;
  engine.step(0);
  // The content is 300 wide and centred, so its left edge is at -150, and 40 further is -110.
  expect(row.x).toBe(-110);
});

test('a drag scrolls the nested view that moves in its direction, and the wheel scrolls the outer view once the inner one is at its end', () => {
  const outer = addScrollView(300, 2000);
  const inner = addScrollView(1000, 100, ScrollView, outer.content!);
  inner.horizontal = true;
  // Puts the top of the inner view at 900 + 100 = 1000, the top edge of the outer content, so it
  // is visible without scrolling.
  inner.node.setPosition(0, 900);
  const offsets = () => [inner.getScrollOffset().x, outer.getScrollOffset().y].map(Math.round);
  drag([0, 0], [-100, -10]);
  expect(offsets()[0] < -70 && offsets()[1] === 0).toBe(true);
  liftFinger(-100, -10);
  stepSeconds();
  const [x] = offsets();
  // The inner content is lower than its view and has no vertical range, so the nested view leaves
  // this drag to the outer one.
  drag([0, -50], [0, 100]);
  expect(offsets()[0] === x && offsets()[1] > 70).toBe(true);
  liftFinger(0, 50);
  stepSeconds();
  inner.horizontal = false;
  inner.content!.height = 250;
  // Brings the inner view back under the pointer, because the wheel is offered where the pointer
  // is.
  outer.scrollToTop();
  pointer.wheel(0, 0, 0, 100);
  stepSeconds(1);
  // The inner range is 250 - 200 = 50. The first turn is cut to 50 and its rest isn't passed on;
  // the second can't move the inner view and goes to the outer one.
  expect([inner.getScrollOffset().y, outer.getScrollOffset().y]).toEqual([50, 0]);
  pointer.wheel(0, 0, 0, 100);
  stepSeconds(1);
  expect([inner.getScrollOffset().y, outer.getScrollOffset().y]).toEqual([50, 100]);
});

test('a page view turns the page after a drag by half a page or a flick, and updates `currentPage` before the touch ends', () => {
  const pageView = addScrollView(900, 200, PageView) as PageView;
  for (let i = 0; i < 3; i++) pageView.content!.addChild(new Node(`page${i}`));
  const received = recordEvents(pageView);
  const pagesAtTouchEnd: number[] = [];
  pageView.node.on(TouchEvent.End, () => pagesAtTouchEnd.push(pageView.currentPage));
  drag([100, 0], [-40, 0]);
  // The pause removes the speed, so only the distance counts: 40 is less than half of a 300 wide
  // page.
  stepSeconds(0.5);
  liftFinger(60, 0);
  stepSeconds(1);
  expect([pageView.currentPage, pageView.getScrollOffset().x]).toEqual([0, 0]);
  drag([100, 0], [-60, 0], 4);
  liftFinger(40, 0);
  stepSeconds(1);
  // The second value in the list was read inside the touch end listener, so it shows that the page
  // had already changed by then.
  expect([pageView.currentPage, pageView.getScrollOffset().x, pagesAtTouchEnd]).toEqual([1, -300, [0, 1]]);
  expect(received().split(' ')).toContain('page-turning');
  pageView.scrollToPage(7);
  expect(pageView.currentPage).toBe(2);
  stepSeconds(1);
  pageView.content!.width = 300;
  engine.step(0);
  // Narrower content leaves no range, so the offset becomes 0, but the page number stays.
  expect([pageView.currentPage, pageView.getScrollOffset().x]).toEqual([2, 0]);
});
