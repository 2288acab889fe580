/*
 * These tests run a `MixedListComponent` in a view harness and check which rows have nodes, where
 * they lie and how far the list is scrolled. Before each test, a new list of 300 by 300 pixels is
 * built with two templates, and the tests reach it through shared variables. Setting entries only
 * marks the list as changed; the rows follow when the harness steps a frame, so each check comes
 * after a step. Entries are compared by object identity, so tests that expect the scroll position
 * to be kept must pass on the same entry objects.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { RefClass } from '#engine/base/ClassUtils';
import { pointer } from '#engine/input/Pointer';
import { type NodeSpec, node } from '#engine/layout/kit';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { richText } from '../kit/basics';
import { mixedList, renderedBy } from '../kit/lists';
import { column } from '../kit/rowAndColumn';
import '../registerComponents';
import { ListItemRenderComponent } from './ListItemRenderComponent';
import { MixedListComponent } from './MixedListComponent';

interface TestEntry {
  kind: 'said' | 'time';
  text: string;
}

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TestLine: TestLine;
  }
}

@RefClass
class TestLine extends ListItemRenderComponent<TestEntry> {
  words() {
    return { string: this.data.text };
  }
  /**
   * Only records the text, so that a test can tell which entry the tap was counted for.
   */
  override onTouch(): void {
    tappedText = this.data.text;
  }
}

let tappedText = '';

/**
 * Grows with its text. One character of 20 pixels gives a row of 20 + 2 * 10 = 40 by 30 + 2 * 5 =
 * 40 pixels. Ten characters fit into the 200 pixels of a line, so 25 need three lines and a height
 * of 3 * 30 + 10 = 100.
 */
const messageTemplate = column('said', { padding: [10, 5], fitsChildren: true, anchor: [0.5, 1] }, [
  richText('words', 200, { style: { isNarrow: true, fontSize: 20, lineHeight: 30 } }),
]);
const time: NodeSpec = node('time', { size: [100, 20] }, [richText('words')]);

let harness: ViewHarness;
let list: MixedListComponent;
let view: ScrollView;

beforeEach(() => {
  harness = createViewHarness();
  const root = harness.add(
    mixedList('list', {
      size: [300, 300],
      gap: 10,
      kinds: [renderedBy(messageTemplate, 'TestLine'), renderedBy(time, 'TestLine')],
    }),
  );
  list = root.getComponent(MixedListComponent)!;
  // The result must be the name of a template, here `said` or `time`; the list throws an error for
  // any other kind.
  list.kindOf = (line) => (line as TestEntry).kind;
  view = root.getComponent(ScrollView)!;
});
afterEach(() => harness.end());

/** A chat message with one to five lines of text. Every seventh one is a time instead. */
const createEntry = (id: number): TestEntry =>
  id % 7 === 0
    ? { kind: 'time', text: `${id}` }
    : { kind: 'said', text: `${id} ${'汪'.repeat((Math.abs(id) * 13) % 50)}` };
/**
 * `to` is excluded: from 1 to 4 gives the entries 1, 2 and 3. Each call creates new objects, so
 * the list treats a repeated range as unrelated entries.
 */
const createEntries = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => createEntry(from + i));

function setEntries(entries: readonly TestEntry[]): void {
  list.dataProvider = entries;
  harness.step(1 / 60);
}

/**
 * Sorted from top to bottom, since y points up. The order of the children says nothing about
 * positions, because rows that come into view are appended last.
 */
const rows = (): Node[] => list.content!.children.toSorted((a, b) => b.y - a.y);
/**
 * Upper and lower edge in the content's coordinates. The anchor is included because the two
 * templates need not share one.
 */
const edgesOf = (row: Node) => [row.y + (1 - row.anchorY) * row.height, row.y - row.anchorY * row.height];
const textOf = (row: Node) => row.getComponent(TestLine)!.data.text;
/** Distance of a row from the upper edge of the view, or undefined if it isn't visible. */
function distanceFromTop({ text }: TestEntry): number | undefined {
  const row = rows().find((node) => textOf(node) === text);
  return row && Math.round(-edgesOf(row)[0] - view.getScrollOffset().y);
}
const isAtEnd = () => Math.abs(view.getScrollOffset().y - view.getMaxScrollOffset().y) < 0.01;

test('if entries are set several times in one frame, only the last ones are shown', () => {
  const last = createEntries(1, 3);
  list.dataProvider = [];
  list.dataProvider = createEntries(7, 9);
  setEntries(last);
  expect(rows().map(textOf)).toEqual(last.map(({ text }) => text));
});

test('rows are as high as their texts and follow one another, and only visible ones have a node', () => {
  setEntries([
    { kind: 'said', text: '汪' },
    { kind: 'time', text: '1' },
    { kind: 'said', text: '汪'.repeat(25) },
  ]);
  expect(rows().map(({ width, height }) => [width, height])).toEqual([
    [40, 40],
    [100, 20],
    [220, 100],
  ]);
  expect(rows().map(edgesOf)).toEqual([
    [0, -40],
    [-50, -70],
    [-80, -180],
  ]);
  setEntries(createEntries(0, 1000));
  // The last offset lies before the previous one, so the list also jumps back over rows whose
  // heights are partly estimated.
  for (const y of [0, 7_000, 20_000, 12_345]) {
    view.scrollToOffset(0, y);
    harness.step(1 / 60);
    const shown = rows();
    expect(shown.length < 16 && edgesOf(shown[0])[0] >= -view.getScrollOffset().y).toBe(true);
    expect(edgesOf(shown.at(-1)!)[1]).toBeLessThanOrEqual(-view.getScrollOffset().y - 300);
    for (let i = 1; i < shown.length; i++) expect(edgesOf(shown[i])[0]).toBeCloseTo(edgesOf(shown[i - 1])[1] - 10);
  }
});

test('the list stays at its end, or keeps the visible rows in place if the player has scrolled up', () => {
  let allEntries = createEntries(0, 60);
  setEntries(allEntries);
  expect(isAtEnd()).toBe(true);
  for (let id = 60; id < 70; id++) {
    allEntries = [...allEntries.slice(1), createEntry(id)];
    setEntries(allEntries);
    expect([isAtEnd(), textOf(rows().at(-1)!)]).toEqual([true, allEntries.at(-1)!.text]);
  }

  view.scrollToOffset(0, 1500);
  harness.step(1 / 60);
  // The first row that isn't cut off at the top. Entries without a node count as -1 and are
  // skipped.
  const visibleEntry = allEntries.find((line) => (distanceFromTop(line) ?? -1) >= 0)!;
  const oldDistance = distanceFromTop(visibleEntry);
  allEntries = [...allEntries.slice(3), createEntry(70), createEntry(71)];
  setEntries(allEntries);
  expect(distanceFromTop(visibleEntry)).toBe(oldDistance);
  // Twenty entries are inserted above the visible rows. Their heights are still estimates, so the
  // scroll offset must grow by exactly the estimated space for the row to stay in place.
  allEntries = [...createEntries(-20, 0), ...allEntries];
  setEntries(allEntries);
  expect(distanceFromTop(visibleEntry)).toBe(oldDistance);

  // Scrolls with the finger. Meanwhile, rows above turn out to be higher or lower than estimated, and a new entry is
  // added.
  const speed = 15;
  const jumps: number[] = [];
  pointer.down(0, 0);
  pointer.move(0, -speed);
  for (let i = 2; i <= 60; i++) {
    // Picks a row anew in each frame, because rows leave the view during the scrolling.
    const { data } = rows()[1].getComponent(TestLine)!;
    const distanceBefore = distanceFromTop(data)!;
    pointer.move(0, -i * speed);
    if (i === 30) list.dataProvider = [...allEntries.slice(1), createEntry(72)];
    harness.step(1 / 60);
    // The row should follow the finger: if its distance goes from 100 to 115, the jump is 115 -
    // 100 - 15 = 0.
    jumps.push(distanceFromTop(data)! - distanceBefore - speed);
  }
  pointer.up(0, -60 * speed);
  // Both distances are rounded to whole pixels, so their difference can be off by up to 1.
  expect(jumps.slice(2).filter((jump) => Math.abs(jump) > 1)).toEqual([]);

  // If all entries are new, or the list was empty before, it scrolls to its end.
  const newEntries = createEntries(500, 560);
  setEntries(newEntries);
  expect(isAtEnd()).toBe(true);
  view.scrollToTop();
  harness.step(1 / 60);
  // Emptying the list makes it forget the old entries. Otherwise the same objects would be
  // recognized in the next step, and the list would stay at its start.
  list.dataProvider = [];
  setEntries(newEntries);
  expect(isAtEnd()).toBe(true);
  setEntries([]);
  expect(rows()).toEqual([]);
});

test('a list that begins with the newest entry stays at its start', () => {
  list.staysAtEnd = false;
  const allEntries = createEntries(0, 40);
  setEntries(allEntries);
  setEntries([createEntry(100), ...allEntries]);
  expect([view.getScrollOffset().y, textOf(rows()[0])]).toEqual([0, createEntry(100).text]);
  // Far enough from the start that the list no longer sticks to it and keeps the visible rows in
  // place instead.
  view.scrollToOffset(0, 400);
  harness.step(1 / 60);
  const visibleEntry = allEntries.find((line) => (distanceFromTop(line) ?? -1) >= 0)!;
  const oldDistance = distanceFromTop(visibleEntry);
  setEntries([createEntry(101), createEntry(102), ...allEntries]);
  expect(distanceFromTop(visibleEntry)).toBe(oldDistance);
});

test('a tap counts for the pressed row, even if the entries change before the finger is lifted', () => {
  // Must happen before the first rows are created, since they are copies of these templates.
  for (const kind of list.kinds!.children) kind.getComponent(TestLine)!.touchEnable = true;
  setEntries(createEntries(1, 4));
  const { x, y, height } = rows()[1].worldRect();
  pointer.down(x + 5, y + height / 2);
  // The list holds back the new entries while the finger is down, so the pressed row still shows
  // entry 2 when it is lifted.
  setEntries(createEntries(101, 104));
  pointer.up(x + 5, y + height / 2);
  harness.step(1 / 60);
  expect([tappedText, ...rows().map(textOf)]).toEqual(
    [createEntry(2), ...createEntries(101, 104)].map(({ text }) => text),
  );
});
