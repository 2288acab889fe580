/*
 * Builds the live room and its goods in a view harness and checks what ends up on the screen: the
 * goods strip, the row of avatars, the record bubbles and the gifts. A fresh tree is set up before
 * each test and shared through harness and room. The tests then move time forward in steps and
 * read scales, positions, texts and sibling order back from the nodes. Two of them also compare
 * the number of tweens and timers before and after, to show that nothing keeps running.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { label, node } from '#component/kit';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import '#component/registerComponents';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { component } from '#engine/layout/kit';
import { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { tweens } from '#engine/tween/TweenGroup';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UILayerType } from '#extension/view/layers';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { ActView342PlayerHeadComponent } from '../groupBuying/ActView342PlayerHeadComponent';
import { goodsStrip } from './goodsStrip';
import { LiveRoom } from './LiveRoom';
import { LiveStreamLayout } from './LiveStreamLayout';
import { LiveStreamList } from './LiveStreamList';
import { BUBBLE_HEIGHT } from './LiveStreamRecordBubble';
import { LiveStreamRecordBubbleMgr } from './LiveStreamRecordBubbleMgr';
import { liveRoom, withPorters } from './liveRoomElements';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TestGoods: TestGoods;
  }
}

@RefClass
class TestGoods extends ListItemRenderComponent<{ name: string }> {
  lb_name() {
    return { string: this.data.name };
  }
}

const goods = node('goods_item', { size: [120, 120], components: [component('TestGoods', { touchEnable: true })] }, [
  label('lb_name', ''),
]);
const goodsList = goodsStrip('strip', { size: [680, 164], item: goods, gap: 10, ends: [node('first'), node('last')] });

let harness: ViewHarness;
let room: LiveRoom;
const countTweensAndTimers = () => [tweens.size, TimeMgr.Ins.size];

// The goods are wrapped by withPorters because the room refers to a node named load, which that
// wrapper creates. Both therefore belong in one tree.
beforeEach(async () => {
  harness = createViewHarness();
  room = harness
    .add(node('stream', { size: [720, 1280] }, [liveRoom(), withPorters(goodsList)]))
    .find('room')!
    .getComponent(LiveRoom)!;
  await harness.waitForLoading();
});
afterEach(() => harness.end());

const texts = (root: Node) => root.getComponentsInChildren(Label).map(({ string }) => string);

test('the goods in the middle are the largest, after a tap and after a drag', () => {
  const list = harness.find('strip').getComponent(LiveStreamList)!;
  const view = list.list!;
  const tapped: number[] = [];
  list.addItemTapEvent((index) => tapped.push(index));
  view.dataProvider = Array.from({ length: 8 }, (_, i) => ({ name: `${i}` }));
  harness.step(0.2);
  const item = (index: number) => view.getItemCompByIndex(index)!.node;
  const offsetFromMiddle = (index: number) => Math.round(item(index).toWorld(0, 0).x - list.node.toWorld(0, 0).x);
  // Scales in percent, rounded so that tiny arithmetic errors don't matter: the item in the middle
  // is expected at 100, the others at 80.
  const sizes = () => view.dataProvider.map((_, index) => Math.round(item(index).scale * 100));
  const sizesWithLargest = (index: number) => view.dataProvider.map((_, i) => (i === index ? 100 : 80));

  expect([offsetFromMiddle(0), sizes()]).toEqual([0, sizesWithLargest(0)]);
  harness.tap(item(2));
  harness.step(0.6);
  expect([tapped, list.selectedIndex, offsetFromMiddle(2), sizes()]).toEqual([[2], 2, 0, sizesWithLargest(2)]);

  const { x, y } = list.node.toWorld(0, 0);
  pointer.down(x, y);
  // Items are 120 wide with a gap of 10, so their middles are 130 apart. From item 2, a drag of
  // 300 goes 40 beyond the middle of item 4 (2 * 130 = 260), which is why no item has its full
  // size before the release.
  for (let distance = 0; distance <= 300; distance += 20) {
    pointer.move(x - distance, y);
    harness.step();
  }
  expect(Math.max(...sizes())).toBeLessThan(100);
  // The pointer rests before it lifts, so the release is no flick. The list then settles on the
  // nearest item, 4, and selects it without a tap.
  harness.step(0.5);
  pointer.up(x - 300, y);
  harness.step(1);
  expect([list.selectedIndex, offsetFromMiddle(4), sizes()]).toEqual([4, 0, sizesWithLargest(4)]);

  list.selectedIndex = 7;
  harness.step(0.2);
  expect([offsetFromMiddle(7), sizes()]).toEqual([0, sizesWithLargest(7)]);
});

test('the row of avatars repeats endlessly, by itself and in both directions', () => {
  const row = harness.find('playerHeadList').getComponent(LiveStreamLayout)!;
  const { node } = row;
  const entries = Array.from({ length: 7 }, (_, i) => ({ baseInfo: { avatar: `avatar/${i}` } }));
  /** Indices of the visible entries, from left to right. */
  const shown = () => {
    // Only items whose middle lies inside the row count as visible. They are sorted by position,
    // so the result doesn't depend on the order in which the list holds them.
    const items = [...node.getComponent(ScrollerListComponent)!.shownItems];
    const positions = items.map((item) => [item.toWorld(0, 0).x - node.toWorld(0, 0).x, item] as const);
    const seen = positions.filter(([x]) => Math.abs(x) < node.width / 2).sort(([a], [b]) => a - b);
    return seen.map(([, item]) => {
      const { data } = item.getComponent(ActView342PlayerHeadComponent)!;
      return Number(data.baseInfo.avatar?.slice('avatar/'.length));
    });
  };
  const drag = (distance: number) => {
    const { x, y } = node.toWorld(0, 0);
    pointer.down(x, y);
    for (let i = 1; i <= 20; i++) {
      pointer.move(x + (distance * i) / 20, y);
      harness.step();
    }
    harness.step(0.5);
    pointer.up(x + distance, y);
    harness.step();
  };
  row.dataProvider = entries;
  harness.step(0.2);
  expect(shown()).toEqual([0, 1, 2, 3]);
  // The row moves on by one avatar every two seconds, and after the last entry, 6, comes 0 again.
  const seen = Array.from({ length: 9 }, () => {
    harness.step(2);
    return shown()[0];
  });
  expect(seen).toEqual([1, 2, 3, 4, 5, 6, 0, 1, 2]);
  // An avatar and its gap take 56 pixels, so a drag to the right by four of them goes back four
  // entries: from 2 to -2, which is 5 in a ring of seven.
  drag(4 * 56);
  expect(shown()).toEqual([5, 6, 0, 1]);
  expect(node.getComponentsInChildren(ActView342PlayerHeadComponent).length).toBeLessThan(8);

  // Three avatars don't fill the row, which shows four, so they must neither repeat nor move, even
  // after five seconds.
  row.dataProvider = entries.slice(0, 3);
  harness.step(5);
  expect(shown()).toEqual([0, 1, 2]);
});

/**
 * The tags in the names are expected back unchanged in the bubbles, so a name must not be read as
 * markup.
 */
const records = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ name: `<b>${i}</b>`, gift: 'hj' as const }));
const bubbles = () => harness.find('records').children;

test('bubbles rise one after another without overlapping', () => {
  const { Interval, MoveTime } = LiveStreamRecordBubbleMgr;
  // Waits until the empty list has been shown.
  harness.step(1);
  const before = countTweensAndTimers();
  LiveStreamRecordBubbleMgr.Ins.show(records(100));
  const seen = new Set<string>();
  let minDistance = Number.POSITIVE_INFINITY;
  for (let time = 0; time < MoveTime + 20 * Interval; time += 0.05) {
    const heights = bubbles()
      .map(({ y }) => y)
      .sort((a, b) => a - b);
    // Compares neighbours in order of height. With fewer than two bubbles there is no distance,
    // and the minimum stays as it was.
    minDistance = Math.min(minDistance, ...heights.slice(1).map((y, i) => y - heights[i]));
    // A set keeps the order of insertion, so the comparison below also checks the order in which
    // the bubbles appear.
    for (const bubble of bubbles()) seen.add(texts(bubble).join(' '));
    harness.step(0.05);
  }
  expect(minDistance).toBeGreaterThan(BUBBLE_HEIGHT);
  // Only the newest records are shown.
  expect([...seen]).toEqual(
    records(100)
      .slice(80)
      .map(({ name }) => `${name} 送出火箭`),
  );
  harness.step(MoveTime);
  expect(countTweensAndTimers()).toEqual(before);
});

test('a bubble fits into the phone, and also shows goods that the client does not know', () => {
  // The long name tests the width: the action text has to end more than 20 pixels before the right
  // edge of the 384 wide screen, so below 364.
  LiveStreamRecordBubbleMgr.Ins.show([{ name: '汪'.repeat(40), goods: [999, 1, 100_000] }]);
  expect(texts(bubbles()[0])[1]).toBe('买了好东西');
  const actionText = bubbles()[0].children[1];
  expect(actionText.x + actionText.width).toBeLessThan(harness.find('screen').width - 20);
});

test('bubbles are drawn directly above their stream, and below views that open over it', () => {
  const layer = UIMgr.Ins.getLayer(UILayerType.View);
  const shown = () => {
    LiveStreamRecordBubbleMgr.Ins.show(records(1));
    return layer.children.map(({ name }) => name);
  };
  layer.addChild(harness.find('stream'));
  layer.addChild(new Node('panel'));
  expect(shown()).toEqual(['stream', 'records', 'panel']);
  // Later siblings are drawn on top. With the stream moved to the end the order is records, panel,
  // stream, and the bubbles have to follow it there. Afterwards the panel moves to the end and
  // must stay above both.
  layer.children[0].siblingIndex = 2;
  harness.step(0.2);
  expect(shown()).toEqual(['panel', 'stream', 'records']);
  layer.children[0].siblingIndex = 2;
  harness.step(0.2);
  expect(shown()).toEqual(['stream', 'records', 'panel']);
});

test('a new gift replaces the old one and plays to its end', async () => {
  const shown: boolean[] = [];
  for (const key of ['fw', 'hj'] as const) {
    // The second gift starts while the first still plays. It must be playing after one second and
    // have ended 3.5 seconds after it was loaded.
    room.playGift(key);
    await harness.waitForLoading();
    harness.step(1);
    shown.push(room.isGiftPlaying);
  }
  harness.step(2.5);
  expect([...shown, room.isGiftPlaying]).toEqual([true, true, false]);
});

test('closing the stream ends all animations, and the new goods still appear', async () => {
  const nodes = () => engine.root.children.length;
  const stream = harness.find('stream');
  const refreshes: string[] = [];
  const close = () => {
    stream.active = false;
    harness.step();
  };
  close();
  // The counts to compare with are taken while the stream is closed, because an open one has
  // animations of its own, such as the moving avatars.
  const before = [...countTweensAndTimers(), nodes()];
  stream.active = true;
  room.changeGoods(() => refreshes.push('first'));
  room.playGift('hj');
  LiveStreamRecordBubbleMgr.Ins.show(records(9));
  harness.step(0.5);
  room.changeGoods(() => refreshes.push('second'));
  // Half a second after the first request only its own callback has run; the second one must not
  // run at once.
  expect(refreshes).toEqual(['first']);
  harness.step(0.5);
  close();
  // Showing records while the stream is closed must leave no node, tween or timer behind, so this
  // call comes before the counts are compared.
  LiveStreamRecordBubbleMgr.Ins.show(records(3));
  expect([refreshes, room.load!.x]).toEqual([['first', 'second'], 0]);
  expect([...countTweensAndTimers(), nodes()]).toEqual(before);
  expect([room.gift!.source, room.isGiftPlaying]).toEqual(['', false]);
});
