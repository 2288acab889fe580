/*
 * Runs whole lists, rows and windows in a view harness and checks what a player would see or tap.
 * A test adds a list built with the kit, sets its `dataProvider` and steps the harness before it
 * reads labels, sizes or scroll offsets, because lists fill their items during frames. `TestRow`
 * reports back through `taps` and `createdRows`, which are reset before each test. Entries are
 * named after their index, so the labels on show tell which entries the rows hold.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { component, type NodeSpec, node } from '#engine/layout/kit';
import type { Node } from '#engine/scene/Node';
import { ScrollView } from '#engine/scroll/ScrollView';
import { Label } from '#engine/text/Label';
import { NodePoolForListHelper } from '#extension/pool/NodePoolForListHelper';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { label } from '../kit/basics';
import { bunkBeds } from '../kit/bunkBeds';
import { choosable, itemCell } from '../kit/cells';
import { type ListOptions, list, scrollerList } from '../kit/lists';
import { listSheet } from '../kit/sheets';
import { window } from '../kit/windows';
import '../registerComponents';
import { ListEvent } from './ListEvent';
import { ListItemRenderComponent } from './ListItemRenderComponent';
import { ListSelectComponent } from './ListSelectComponent';
import { ListView } from './ListView';
import { ScrollerListComponent } from './ScrollerListComponent';
import type { Selectable } from './selection';

type Entry = { name?: string } & Selectable;

let taps: string[] = [];
/**
 * Counts `onLoad` calls. A reused row doesn't raise it, so it tells new rows from recycled ones.
 */
let createdRows = 0;

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TestRow: TestRow;
  }
}

/**
 * Row whose methods are bound to nodes by name: `lb_name` and `mark` fill nodes of the row, `num`
 * has a namesake only inside the prize cell, and `buy` is reached through the `btn:buy` entry of
 * `attachData`.
 */
@RefClass
class TestRow extends ListItemRenderComponent<Entry> {
  override onLoad(): void {
    createdRows++;
  }
  lb_name() {
    return { string: this.data.name, color: 0xff0000 };
  }
  mark() {
    return { active: this.data.name === 'b' };
  }
  /**
   * Must have no effect, because the cell "prize" fills its own children and the row doesn't bind
   * nodes inside it.
   */
  num() {
    return { string: 'of the row' };
  }
  /**
   * Reads the entry at the moment of the tap, so the recorded name shows which entry the row held
   * then.
   */
  buy() {
    taps.push(`buy ${this.data.name}`);
  }
}

/**
 * The nodes `destroy` and `dataChanged` are there to prove that methods of the base class aren't
 * bound to nodes. The height of 100 is the basis of the offsets and counts expected below.
 */
const row: NodeSpec = node(
  'row',
  { size: [200, 100], components: [component('TestRow', { attachData: [{ value: 'btn:buy' }] })] },
  [
    label('lb_name', '?'),
    node('mark'),
    itemCell('prize', { at: [0, 200] }),
    node('destroy'),
    node('dataChanged'),
    node('btn', { at: [60, 0], size: [40, 40], components: [component('GameButton')] }),
  ],
);

let harness: ViewHarness;

beforeEach(() => {
  harness = createViewHarness();
  taps = [];
  createdRows = 0;
});
afterEach(() => harness.end());

const createEntries = (count: number): Entry[] => Array.from({ length: count }, (_, i) => ({ name: String(i) }));
/**
 * Names on show, in the order of the nodes and not of the entries. Labels that are disabled or in
 * inactive nodes are left out, so each visible row contributes one name.
 */
const shownNames = (root: Node) =>
  root
    .getComponentsInChildren(Label)
    .filter(({ enabledInHierarchy }) => enabledInHierarchy)
    .map(({ string }) => string);

/**
 * Adds a scrolling list with a visible height of 300, which is three rows, and lets it show its
 * entries. Without entries it shows the hint "none".
 */
function addScroller(count: number) {
  const root = harness.add(scrollerList('scroller', { size: [200, 300], item: row, empty: 'none', choice: {} }));
  const scroller = root.getComponent(ScrollerListComponent)!;
  scroller.dataProvider = createEntries(count);
  harness.step(0.1);
  return { root, scroller };
}

test('a long list creates items only for visible entries and reuses them', () => {
  const { root, scroller } = addScroller(10_000);
  const first = shownNames(root);
  // The fourth row starts exactly at the lower edge, 300, and still counts as visible.
  expect(first).toEqual(['0', '1', '2', '3']);
  expect([scroller.beginShowIndex, scroller.endShowIndex, scroller.content?.height]).toEqual([0, 4, 1_000_000]);

  // Jumps far in both directions, so that no row can stay with its entry and each one has to be
  // reused.
  for (const index of [50, 9000, 20, 9999]) {
    scroller.scrollToIndex(index);
    harness.step();
  }
  // The offset ends at 1,000,000 - 300 = 999,700, where only three rows are left. They are sorted
  // because reused nodes aren't in the order of their entries.
  expect(shownNames(root).sort()).toEqual(['9997', '9998', '9999']);
  expect(createdRows).toBe(4);
  // The centre of the row: -(9998 * 100 + 50).
  expect(scroller.getItemByIndex(9998)?.y).toBe(-999_850);
  expect(scroller.getItemByIndex(0)).toBeNull();
});

test('scrollIntoView scrolls only as far as necessary', () => {
  const { scroller } = addScroller(20);
  // Each call starts from the offset that the previous one left, so the order of the indexes below
  // matters.
  const offsetAfter = (index: number) => {
    scroller.scrollIntoView(index);
    harness.step();
    return scroller.scrollerView!.getScrollOffset().y;
  };
  // Row 3 ends at 400, so the 300 high view moves to 100. Row 18 is already visible at 1700. Row
  // 10 lies above the view and is aligned with its top, at 1000. Row 11 is then visible, and -1 is
  // ignored.
  expect([2, 3, 19, 18, 10, 11, -1].map(offsetAfter)).toEqual([0, 100, 1700, 1700, 1000, 1000, 1000]);
});

test('a list shows its newest entries after any scroll position', () => {
  const { root, scroller } = addScroller(500);
  scroller.scrollToIndex(499);
  // Both changes happen before the next frame, while the list is still scrolled to its end. Only
  // the last one may show, and the offset must return to 0 because three rows fit into the view.
  scroller.dataProvider = createEntries(400);
  scroller.dataProvider = createEntries(3);
  harness.step(0.1);
  expect(shownNames(root)).toEqual(['0', '1', '2']);
  expect(scroller.scrollerView?.getScrollOffset().y).toBe(0);
  // A single entry is updated at once, without waiting for a frame.
  scroller.updateItem(1, { name: 'b' });
  expect(shownNames(root)).toEqual(['0', 'b', '2']);
  scroller.dataProvider = [];
  harness.step(0.1);
  expect(shownNames(root)).toEqual(['none']);
});

test('a pup sleeps in the first free bunk bed', () => {
  // A copy with the size of a bed, so the shared `row` stays unchanged for the other tests.
  const bed = { ...row, size: [130, 184] as [number, number] };
  const scroller = harness
    .add(bunkBeds('beds_list', { rows: 2, item: bed }))
    .getComponentInChildren(ScrollerListComponent)!;
  const pup = harness.find('bunk_pup');
  // Returns the pup's x and its row, counted from 1, or false if the pup is hidden.
  const pupPositionFor = (count: number) => {
    scroller.dataProvider = createEntries(count);
    harness.step(0.1);
    return pup.active && [pup.x, Math.ceil(-pup.y / 184)];
  };
  // Each row has four beds. Three entries leave the fourth bed free, and four entries lead to the
  // first bed of row 2. Eight fill both rows, so there is no place for the pup. 2001 entries fill
  // 500 rows and one bed, which leaves the second bed of row 501.
  expect([3, 4, 8, 9, 2001, 0].map(pupPositionFor)).toEqual([[476, 1], [86, 2], false, [216, 3], [216, 501], false]);
});

test('taps on items are reported to listeners, or select entries if there are no listeners', () => {
  const { root, scroller } = addScroller(100);
  // Rows with `touchEnable` normally select their entry themselves. They must not do this if the list handles taps.
  for (const item of scroller.shownComponents) (item as TestRow).touchEnable = true;
  const tapped: unknown[] = [];
  const onItemTap = (_: unknown, index: number, entry: Entry) => tapped.push(index, entry.name);
  // The listener is added while rows already exist, so these have to start reporting taps as well
  // as those shown after scrolling.
  scroller.addItemTouchEvent(onItemTap);
  scroller.scrollToIndex(40);
  harness.step();
  harness.tap(scroller.getItemByIndex(41)!);
  scroller.removeItemTouchEvent(onItemTap);
  harness.tap(scroller.getItemByIndex(42)!);
  expect(tapped).toEqual([41, '41']);
  // The selection holds just one entry, so the tap on 41, which went to the listener, didn't
  // select anything.
  expect(root.getComponent(ListSelectComponent)?.getSelectedData()).toMatchObject([{ name: '42' }]);
});

/** Taps a node, and makes a change between pressing and lifting the finger. */
function tapDuring(target: Node, change: () => void): void {
  // Measured before the change, since the change may move the node or give it another entry. The
  // finger is lifted where it was pressed.
  const { x, y, width, height } = target.worldRect();
  harness.step(0.4);
  pointer.down(x + width / 2, y + height / 2);
  change();
  // Lets the list process the change while the finger is still down.
  harness.step(0.1);
  pointer.up(x + width / 2, y + height / 2);
  harness.step(0.1);
}

test('a tap counts for the pressed entry, even if the list changes before the finger is lifted', () => {
  const { root, scroller } = addScroller(20);
  const view = addList();
  // Moves the second list aside, because both are 200 wide and would otherwise cover each other.
  view.node.x = 250;
  view.dataProvider = createEntries(3);
  harness.step();
  // The new first entry moves all others down by one, so index 1 would now belong to entry "0".
  const changedEntries = [{ name: 'new' }, ...createEntries(20)];
  tapDuring(scroller.getItemByIndex(1)!.find('btn')!, () => {
    scroller.dataProvider = changedEntries;
  });
  tapDuring(view.getItemCompByIndex(1)!.node.find('btn')!, () => {
    view.dataProvider = changedEntries;
  });
  // A pressed row keeps its entry until the finger is lifted, so "1" is bought in both lists.
  expect(taps).toEqual(['buy 1', 'buy 1']);
  expect(shownNames(view.node).slice(0, 2)).toEqual(['new', '0']);

  let tapped: string[] = [];
  scroller.addItemTouchEvent((_: unknown, _index: number, { name = '' }: Entry) => tapped.push(name));
  tapDuring(scroller.getItemByIndex(1)!, () => {
    scroller.dataProvider = [{ name: 'newest' }, ...changedEntries];
  });
  expect(tapped).toEqual(['0']);
  expect(root.getComponent(ListSelectComponent)!.getSelectedData()).toMatchObject([{ name: '0' }]);

  for (const [index, name] of ['newest', 'new', '0'].entries()) {
    tapped = [];
    tapDuring(scroller.getItemByIndex(index)!, () => scroller.scrollToIndex(15));
    // Scrolling may cancel the tap, but a tap that is reported must belong to the pressed entry
    // and not to one that took its place.
    expect([[], [name]]).toContainEqual(tapped);
    // Scrolls back, because the next item to be pressed exists only while it is visible.
    scroller.scrollToIndex(0);
    harness.step();
  }
});

function addList(props: NonNullable<Parameters<typeof list>[1]['props']> = {}): ListView {
  return harness.add(list('list', { item: row, type: 'vertical', props })).getComponent(ListView)!;
}

test('a short list reuses its items when the number of entries changes', () => {
  const view = addList();
  const counts = [3, 5, 2, 5, 0].map((count) => {
    view.dataProvider = createEntries(count);
    harness.step();
    return [shownNames(view.node).length, createdRows];
  });
  // Pairs of shown and created rows. Going from 5 to 2 entries keeps the spare rows, so returning
  // to 5 creates none.
  expect(counts).toEqual([
    [3, 3],
    [5, 5],
    [2, 5],
    [5, 5],
    [0, 5],
  ]);
  expect(view.getItemCompByIndex(0)).toBeNull();
});

test('lists with a common pool reuse the items of hidden lists', () => {
  const [first, second] = [addList(), addList()];
  for (const { node } of [first, second]) node.addComponent(NodePoolForListHelper);
  first.dataProvider = createEntries(3);
  harness.step();
  first.node.active = false;
  second.dataProvider = createEntries(4);
  harness.step();
  // Three rows come from the hidden list, and only the fourth is new.
  expect([shownNames(second.node), createdRows]).toEqual([['0', '1', '2', '3'], 4]);
  first.node.active = true;
  harness.step();
  // The second list still holds its four rows, so the first one needs three new ones: 4 + 3 = 7.
  expect([shownNames(first.node), createdRows]).toEqual([['0', '1', '2'], 7]);
});

test('a list can create its items over several frames', () => {
  const view = addList({ maxCountPerProcess: 2, framePreProcess: 1 });
  view.dataProvider = createEntries(5);
  const counts = [1, 2, 3].map(() => {
    harness.step();
    return createdRows;
  });
  // At most two rows are created per frame, and the last frame creates the one that is left.
  expect(counts).toEqual([2, 4, 5]);
});

// `fitting` is a number of items that needs no scrolling, and `shown` is the visible size with 20
// items. With a gap of 10, three rows of 200 take 620 of 644, while a fourth would need 830.
test.each<[kind: string, options: Partial<ListOptions>, fitting: number, shown: [width: number, height: number]]>([
  ['row is as wide as the nodes around it allow', { gap: 10 }, 3, [644, 100]],
  ['row is as wide as its `room` allows', { gap: 10, room: 450 }, 2, [450, 100]],
  ['column is as high as its `room` allows', { type: 'vertical', room: 250 }, 2, [200, 250]],
  ['grid has a fixed size', { type: 'grid', size: [400, 250] }, 4, [400, 250]],
  [
    'grid that fills its columns first has a fixed size',
    { type: 'grid', size: [500, 200], isColumnwise: true },
    4,
    [500, 200],
  ],
])('a %s, and scrolls if its items need more space', (_, options, fitting, shown) => {
  // The group has no size of its own, so the list has to find its limit further up, in "around".
  const group = node('group', {}, [list('list', { item: row, ...options })]);
  const view = harness.add(node('around', { size: [700, 500] }, [group])).getComponentInChildren(ListView)!;
  const show = (count: number) => {
    view.dataProvider = createEntries(count);
    harness.step();
    return view.node.getComponentInChildren(ScrollView);
  };
  // A list whose items fit doesn't even have a scroll view. It gets one when more entries need it.
  expect(show(fitting)).toBeNull();
  const scroll = show(20)!;
  expect([scroll.node.width, scroll.node.height]).toEqual(shown);
  const { x, y } = scroll.getMaxScrollOffset();
  scroll.scrollToOffset(x, y);
  // Tapping the last item at the greatest offset proves that the end of the list can be reached
  // and isn't cut off.
  harness.tap(view.getItemCompByIndex(19)!.node.find('btn')!);
  expect(taps).toEqual(['buy 19']);
  show(fitting);
  // The scroll view remains once it exists, but it must neither clip nor keep its offset, or the
  // few items could be out of sight.
  expect([scroll.enabled, scroll.node.clip, scroll.getScrollOffset()]).toEqual([false, null, { x: 0, y: 0 }]);
});

test("a row's own methods fill the nodes of the same name, but methods of its base class don't", () => {
  const view = addList();
  view.dataProvider = [{ name: 'a' }, { name: 'b' }];
  harness.step();
  // The rows on show begin at the second child.
  const [, a, b] = view.node.children;
  expect(shownNames(view.node)).toEqual(['a', 'b']);
  // The cell "prize" in the row has nodes with the same names as the row's methods.
  expect(a.find('prize')!.find('num')!.getComponent(Label)!.string).toBe('');
  // The first row would no longer be valid if filling its node "destroy" had called the method of
  // that name.
  expect([a.isValid, a.find('mark')?.active, b.find('mark')?.active]).toEqual([true, false, true]);
  harness.tap(b.find('btn')!);
  expect(taps).toEqual(['buy b']);
});

test('a list shows entries that are selected from the start or by a tap', () => {
  const view = harness.add(list('list', { item: choosable(row) })).getComponent(ListView)!;
  // Set on the item from which the rows are made, before there are entries, so that each row gets
  // it.
  view.item!.getComponent(TestRow)!.touchEnable = true;
  view.dataProvider = createEntries(3).map((entry, index) => ({ ...entry, isSelect: index === 1 }));
  const marks = () => view.node.children.slice(1).map((item) => item.find('chosen')!.active);
  harness.step();
  expect(marks()).toEqual([false, true, false]);
  // The tap hits a label inside the row and still selects the row's entry. The earlier selection
  // is replaced.
  harness.tap(view.node.children[3].find('lb_name')!);
  expect(marks()).toEqual([false, false, true]);
});

test('entries can refuse to be selected', () => {
  const refusals: string[] = [];
  const chosen: unknown[] = [];
  const view = addList({ selectType: 1 });
  view.item!.getComponent(TestRow)!.touchEnable = true;
  // Asked at the time of a tap, so the answer depends on how many entries are selected by then.
  const canSelect = () => view.getSelectedData().length < 2;
  const onCantSelect = () => refusals.push('full');
  view.dataProvider = createEntries(4).map((entry) => ({ ...entry, canSelect, onCantSelect }));
  view.node.on(ListEvent.ListItemTouched, (index, on) => chosen.push([index, on]));
  harness.step();
  // These are positions among the children, one higher than the index of the entry.
  for (const index of [1, 2, 3, 1]) harness.tap(view.node.children[index].find('lb_name')!);
  // Entries 0 and 1 fill the limit of two, so entry 2 is refused and reports no event. Tapping
  // entry 0 again deselects it, which `canSelect` doesn't prevent.
  expect(chosen).toEqual([
    [0, true],
    [1, true],
    [0, false],
  ]);
  expect(refusals).toEqual(['full']);
  // With this type, a tap replaces the selection: entry 1 was still selected and is gone
  // afterwards.
  view.selectType = 0;
  harness.tap(view.node.children[4].find('lb_name')!);
  expect(view.getSelectedData()).toMatchObject([{ name: '3' }]);
});

test('a window becomes lower if its list has few rows, and the nodes above and below the list move with it', () => {
  const parts = [
    node('head', { at: [0, 200] }),
    listSheet('rows', { size: [300, 400], item: row }),
    node('foot', { at: [0, -230] }),
  ];
  const root = harness.add(window({ title: 'hugs', size: [400, 600], fitToRows: 'rows' }, parts));
  const [frame, rows] = ['window', 'rows'].map((name) => root.find(name)!);
  const heightsFor = (count: number) => {
    rows.getComponent(ScrollerListComponent)!.dataProvider = createEntries(count);
    harness.step(0.1);
    return [frame.height, rows.height, root.find('head')!.y, root.find('foot')!.y];
  };
  // Compared with the full window, the list loses 388 - 320 = 68. The window shrinks by the same
  // amount, and the nodes above and below each move half of it, 34, towards the middle.
  expect(heightsFor(3)).toEqual([544, 320, 166, -196]);
  expect(heightsFor(50)).toEqual([612, 388, 200, -230]);
  // Two rows fewer would take away 200, but the list loses only 50 and stops at a height of 270.
  expect(heightsFor(1)).toEqual([494, 270, 141, -171]);
});

test('a window shows more whole rows on a tall screen', () => {
  const { viewport } = engine;
  engine.resize({ ...viewport, height: 1280 + 250 });
  const parts = [node('foot', { at: [0, -230] }), listSheet('rows', { size: [300, 400], item: row })];
  const root = harness.add(window({ title: 'tall', size: [400, 600], tallRows: ['rows', 100] }, parts));
  harness.step(0.1);
  const measure = () => [root.find('window')!.height, root.find('rows')!.height, root.find('foot')!.y];
  // Of the additional 250, only two whole rows of 100 are used. The window and the list grow by
  // 200, and the foot moves down by half of that.
  expect(measure()).toEqual([812, 588, -330]);
  engine.resize(viewport);
  // Measured without another step, so the sizes have to follow the viewport immediately.
  expect(measure(), 'after the phone was turned').toEqual([612, 388, -230]);
});

test('a list without entries shows a hint after a moment', () => {
  const root = harness.add(scrollerList('strip', { size: [300, 100], item: row }));
  const tip = root.find('list_empty')!;
  // The hint exists from the start but is transparent until some time has passed.
  expect(tip.opacity).toBe(0);
  harness.step(1);
  // The text is the default one, because no `empty` option is given here.
  expect([shownNames(root), tip.opacity]).toEqual([['暂无数据'], 255]);
  root.getComponent(ScrollerListComponent)!.dataProvider = createEntries(1);
  harness.step(0.1);
  expect(shownNames(root)).toEqual(['0']);
});
