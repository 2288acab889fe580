import { afterEach, expect, test } from 'vitest';
import { engine } from '../frame/Engine';
import { Node } from '../scene/Node';
import { ScrollView } from '../scroll/ScrollView';
import { BACK_PRESSED_EVENT, focus } from './Focus';
import { TouchEvent } from './Touch';

const tappedNames: string[] = [];

function addButton(name: string, x: number, y: number, parent = engine.root): Node {
  const node = new Node(name);
  node.setSize(80, 80);
  node.setPosition(x, y);
  node.on(TouchEvent.Tap, () => tappedNames.push(name));
  parent.addChild(node);
  return node;
}

/** Presses keys and returns the names of the tapped nodes. */
function pressKeys(...keys: string[]): string {
  for (const key of keys) focus.press(key);
  return tappedNames.splice(0).join(' ');
}

afterEach(() => {
  focus.clear();
  engine.root.destroyAllChildren();
  engine.step(0);
});

test('Tab moves in reading order, arrow keys move to the nearest button, Enter taps, and Escape goes back', () => {
  addButton('backdrop', 0, 0).setSize(720, 1280);
  addButton('c', -100, -100);
  addButton('d', 100, -100);
  addButton('a', -100, 100);
  addButton('b', 100, 100);
  expect(focus.press('x')).toBe(false);
  expect(pressKeys('Enter')).toBe('');
  expect(pressKeys('Tab', 'Enter', 'Tab', 'Enter', 'Tab', 'Enter', 'Shift+Tab', 'Enter')).toBe('a b c b');
  expect(pressKeys('ArrowDown', 'Enter', 'ArrowLeft', 'Enter', 'ArrowUp', ' ', 'ArrowLeft', ' ')).toBe('d c a a');
  const cover = addButton('cover', -100, 100);
  expect(pressKeys('Enter')).toBe('');
  cover.destroy();
  expect(pressKeys('Enter')).toBe('a');

  const goBack = () => tappedNames.push('back');
  engine.events.on(BACK_PRESSED_EVENT, goBack);
  expect(pressKeys('Escape')).toBe('back');
  engine.events.off(BACK_PRESSED_EVENT, goBack);
});

test('arrow keys scroll a list to rows that are out of sight', () => {
  const view = new Node('view');
  view.setSize(100, 200);
  const content = new Node('content');
  content.setSize(100, 500);
  view.addChild(content);
  for (let i = 0; i < 5; i++) addButton(`${i}`, 0, 200 - i * 100, content);
  engine.root.addChild(view);
  view.addComponent(ScrollView, { content });
  engine.step(0);
  pressKeys('Tab');
  for (let i = 0; i < 8; i++) {
    pressKeys('ArrowDown');
    engine.step(0.5);
  }
  expect(pressKeys('Enter')).toBe('4');
});
