/*
 * Tests the tab bar and its tabs together, through simulated taps and pointer events. Each test
 * gets a new harness and an empty `selectedIndexes`, to which the callback set in `addBar` appends
 * every index the bar reports. The expectations therefore cover both what is drawn and what is
 * reported, including cases in which nothing may be reported.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { pointer } from '#engine/input/Pointer';
import { TouchEvent } from '#engine/input/Touch';
import { node } from '#engine/layout/kit';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { pillMarker, plainTab, tab, tabBar } from '../kit/tabs';
import '../registerComponents';
import { TabBarComponent } from './TabBarComponent';

let harness: ViewHarness;
let selectedIndexes: number[];

beforeEach(() => {
  harness = createViewHarness();
  selectedIndexes = [];
});
afterEach(() => harness.end());

/**
 * Returns the bar and the `children` array of its tab container. The array is taken before
 * `setData` is called, so the tests rely on it being the live list that later contains the tabs.
 */
function addBar(item = tab(100)): [TabBarComponent, Node[]] {
  const bar = harness.add(tabBar('bar', { tab: item, marker: pillMarker() })).getComponent(TabBarComponent)!;
  bar.onItemSelectCallback = (index) => selectedIndexes.push(index);
  return [bar, bar.tabItemNode!.children as Node[]];
}

test('selects tabs by their index, not by their position', () => {
  const [bar, tabs] = addBar();
  // The index is set before there are any tabs. `setData` has to apply it to the second tab,
  // without reporting a selection.
  bar.currentIndex = 4;
  bar.setData([
    { index: 1, text: 'a' },
    { index: 4, text: 'b' },
  ]);
  const selectedStates = () => tabs.map((one) => one.find('chosen')!.active);
  expect(selectedStates()).toEqual([false, true]);
  expect(selectedIndexes).toEqual([]);
  harness.tap(tabs[0]);
  expect([selectedStates(), selectedIndexes, bar.currentIndex]).toEqual([[true, false], [1], 1]);
  harness.step(0.3);
  expect(bar.selectNode!.x).toBe(tabs[0].x);
  // With `canDisselect`, a second tap on the selected tab clears the selection, reports `NONE` and
  // hides the marker.
  bar.canDisselect = true;
  harness.tap(tabs[0]);
  expect([selectedStates(), selectedIndexes]).toEqual([
    [false, false],
    [1, TabBarComponent.NONE],
  ]);
  expect(bar.selectNode!.active).toBe(false);
});

test('does not select a tab that was moved under the finger during a tap', () => {
  const [bar, tabs] = addBar();
  bar.setData([{ index: 1 }, { index: 2 }]);
  harness.step();
  // The rectangle is read before the data changes, so that press and release happen at the same
  // point.
  const { x, y, width, height } = tabs[1].worldRect();
  pointer.down(x + width / 2, y + height / 2);
  // The new entry with index 5 takes the second place, and index 2 moves to the third. The release
  // must select neither of them.
  bar.setData([{ index: 1 }, { index: 5 }, { index: 2 }]);
  harness.step();
  pointer.up(x + width / 2, y + height / 2);
  expect(selectedIndexes).toEqual([]);
});

test('does not pass a tap between two tabs on to the nodes below', () => {
  // Added before the bar, so that it lies below it and would receive a touch that the bar lets
  // through.
  const nodeBelow = harness.add(node('mask', { size: [720, 1280] }));
  const onTouchEnd = vi.fn();
  nodeBelow.on(TouchEvent.End, onTouchEnd);
  const [bar] = addBar();
  bar.setData([{ index: 0 }, { index: 1 }]);
  harness.step();
  harness.tap(bar.tabItemNode!);
  expect([onTouchEnd.mock.calls.length, selectedIndexes]).toEqual([0, []]);
});

test("uses the icon and colour of a tab's entry, or those of the layout", () => {
  const [bar, tabs] = addBar(plainTab([100, 50]));
  bar.setData([
    { index: 0, text: 'a', icon: 'shuzhi/bone', iconSelect: 'shuzhi/ball' },
    { index: 1, text: 'b', icon: 'shuzhi/bone', fontFixedColor: '00ff00' },
    { index: 2 },
  ]);
  bar.setIndex(0);
  const iconsAndColors = tabs.map((one) => {
    const icon = one.find('icon')!;
    // Yields false for a hidden icon, otherwise the path of its picture.
    return [
      icon.active && Reflect.get(icon.getComponent('GameSprite')!, 'source'),
      one.getComponentInChildren(Label)!.color,
    ];
  });
  // The first tab is selected and shows `iconSelect`, with the text colour of the layout. The
  // second shows its normal icon, and '00ff00' replaces the layout's colour.
  expect(iconsAndColors.slice(0, 2)).toEqual([
    ['shuzhi/ball', 0x7a2e12],
    ['shuzhi/bone', 0x00ff00],
  ]);
  expect([tabs[2].find('icon')!.active, tabs[2].find('text')!.active]).toEqual([false, false]);
});

test('shows one red dot per tab and removes it with its entry', () => {
  NoticeMgr.Ins.registerCB(7, () => true, null);
  const [bar, tabs] = addBar();
  const dots = () => tabs.map((one) => one.find('notice')!.children.length);
  bar.setData([{ index: 0, notice: 7 }, { index: 1 }]);
  // Changes the selection while the dot is shown, so the count of 1 below also proves that this
  // adds no second dot.
  bar.setIndex(1);
  harness.step();
  expect(dots()).toEqual([1, 0]);
  // The tabs stay, but the first entry no longer has a `notice`, so its dot has to disappear.
  bar.setData([{ index: 0 }, { index: 1 }]);
  harness.step();
  expect(dots()).toEqual([0, 0]);
});
