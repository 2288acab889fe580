/*
 * Runs the edit box, toggle, progress bar and slider inside the scene of `engine`, with taps and
 * drags sent through `pointer`. The tests share `engine.root`, so its children are destroyed after
 * each test. Results are read from emitted events, labels and the nodes that the components
 * change.
 */
import { afterEach, expect, test } from 'vitest';
import { engine } from '../frame/Engine';
import { pointer } from '../input/Pointer';
import type { Component } from '../scene/Component';
import { Node } from '../scene/Node';
import { Sprite } from '../sprite/Sprite';
import { Label } from '../text/Label';
import { EditBox, EditEvent } from './EditBox';
import { ProgressBar } from './ProgressBar';
import { SLIDER_MOVED_EVENT, Slider } from './Slider';
import { TOGGLED_EVENT, Toggle, ToggleGroup } from './Toggle';

/** Adds a node of 100 × 40 with a component. */
function addNodeWith<T extends Component>(
  type: new () => T,
  x: number,
  settings: Partial<T> = {},
  parent = engine.root,
): T {
  const node = new Node(type.name);
  node.setSize(100, 40);
  node.x = x;
  parent.addChild(node);
  return node.addComponent(type, settings);
}

function tap(x: number): void {
  pointer.down(x, 0);
  pointer.up(x, 0);
}

afterEach(() => {
  engine.root.destroyAllChildren();
  // Destroyed nodes are removed at the end of a frame, so a step of zero seconds finishes the
  // cleanup.
  engine.step(0);
});

test('an edit box keeps its text up to date during editing, and closes when it is hidden or covered', () => {
  const label = addNodeWith(Label, 0);
  const box = addNodeWith(EditBox, 0, { label, placeholder: '请输入', maxLength: 4 });
  const received: string[] = [];
  for (const type of Object.values(EditEvent)) box.node.on(type, () => received.push(`${type} ${box.string}`));
  expect(label.string).toBe('请输入');
  tap(0);
  box.onTyped('小狗');
  box.onTyped('小狗将军们');
  // The dog takes two code units, so this text has five. A cut at four would split the dog, so
  // only three characters remain.
  box.onTyped('小狗将🐶');
  box.onReturnKey();
  expect(received.splice(0)).toEqual([
    'editing-began ',
    'text-changed 小狗',
    'text-changed 小狗将军',
    'text-changed 小狗将',
    'editing-return 小狗将',
    'editing-ended 小狗将',
  ]);
  expect([label.string, box.isEditing]).toEqual(['小狗将', false]);
  // `inputType` is a plain field, so the label changes only when `string` is set afterwards.
  box.inputType = 'password';
  box.string = 'abc';
  expect(label.string).toBe('•••');

  // The toggle is added last and covers the box, which `lateUpdate` notices in the next step.
  // Destroying the node closes the box through `detach` instead.
  for (const endEditing of [() => addNodeWith(Toggle, 0), () => box.node.destroy()]) {
    tap(0);
    // Drops the `Began` event of the tap.
    received.length = 0;
    endEditing();
    engine.step(0.1);
    expect(received).toEqual(['editing-ended abc']);
    engine.root.children.at(-1)!.destroy();
    engine.step(0.1);
  }
});

test('a toggle emits events only for changes by the player, and a group keeps one toggle checked', () => {
  const group = addNodeWith(ToggleGroup, 0);
  const checkMark = new Node('mark');
  const left = addNodeWith(Toggle, -100, { checkMark }, group.node);
  const right = addNodeWith(Toggle, 100, {}, group.node);
  const received: Toggle[] = [];
  group.node.on(TOGGLED_EVENT, (toggle: Toggle) => received.push(toggle));
  left.isChecked = true;
  expect([checkMark.active, received.length]).toEqual([true, 0]);
  tap(100);
  // A checked toggle in a group ignores taps, so this one emits nothing.
  tap(100);
  expect([left.isChecked, checkMark.active, right.isChecked, received]).toEqual([false, false, true, [right]]);

  const ungrouped = addNodeWith(Toggle, 250);
  tap(250);
  tap(250);
  expect(ungrouped.isChecked).toBe(false);
});

test('progress bars and sliders limit their value to the range from 0 to 1', () => {
  const barSprite = addNodeWith(Sprite, 0);
  const bar = addNodeWith(ProgressBar, 0, { barSprite, totalLength: 200 });
  const widths = [0.25, -1, 7, Number.NaN].map((progress) => {
    bar.progress = progress;
    return barSprite.node.width;
  });
  // 200 * 0.25 is 50, -1 and 7 are clamped, and NaN counts as 0.
  expect(widths).toEqual([50, 0, 200, 0]);
  bar.mode = 'filled';
  bar.progress = 0.5;
  expect(barSprite.fillRange).toBe(0.5);

  const handle = new Node('handle');
  const slider = addNodeWith(Slider, 0, { handle });
  const received: number[] = [];
  slider.node.on(SLIDER_MOVED_EVENT, () => received.push(slider.progress));
  pointer.down(0, 0);
  pointer.move(25, 0);
  pointer.move(90, 0);
  pointer.up(90, 0);
  // The press already reports a value, 0 / 100 + 0.5. At 90 the sum is 1.4, limited to 1, which
  // puts the handle at (1 - 0.5) * 100.
  expect([received, handle.x]).toEqual([[0.5, 0.75, 1], 50]);
});
