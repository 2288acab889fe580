import { afterEach, beforeEach, expect, test } from 'vitest';
import { label, node } from '#component/kit';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import '#component/register';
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
import { carried, liveRoom } from './liveRoomElements';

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
const strip = goodsStrip('strip', { size: [680, 164], item: goods, gap: 10, ends: [node('first'), node('last')] });

let play: ViewHarness;
let room: LiveRoom;
const leftovers = () => [tweens.size, TimeMgr.Ins.size];

beforeEach(async () => {
  play = createViewHarness();
  room = play
    .add(node('stream', { size: [720, 1280] }, [liveRoom(), carried(strip)]))
    .find('room')!
    .getComponent(LiveRoom)!;
  await play.waitForLoading();
});
afterEach(() => play.end());

const texts = (root: Node) => root.getComponentsInChildren(Label).map(({ string }) => string);

test('the goods in the middle are the largest, after a tap and after a drag', () => {
  const list = play.find('strip').getComponent(LiveStreamList)!;
  const view = list.list!;
  const tapped: number[] = [];
  list.addItemTapEvent((index) => tapped.push(index));
  view.dataProvider = Array.from({ length: 8 }, (_, i) => ({ name: `${i}` }));
  play.step(0.2);
  const item = (index: number) => view.getItemCompByIndex(index)!.node;
  const offMiddle = (index: number) => Math.round(item(index).toWorld(0, 0).x - list.node.toWorld(0, 0).x);
  const sizes = () => view.dataProvider.map((_, index) => Math.round(item(index).scale * 100));
  const largest = (index: number) => view.dataProvider.map((_, i) => (i === index ? 100 : 80));

  expect([offMiddle(0), sizes()]).toEqual([0, largest(0)]);
  play.tap(item(2));
  play.step(0.6);
  expect([tapped, list.selectedIndex, offMiddle(2), sizes()]).toEqual([[2], 2, 0, largest(2)]);

  const { x, y } = list.node.toWorld(0, 0);
  pointer.down(x, y);
  for (let way = 0; way <= 300; way += 20) {
    pointer.move(x - way, y);
    play.step();
  }
  expect(Math.max(...sizes())).toBeLessThan(100);
  play.step(0.5);
  pointer.up(x - 300, y);
  play.step(1);
  expect([list.selectedIndex, offMiddle(4), sizes()]).toEqual([4, 0, largest(4)]);

  list.selectedIndex = 7;
  play.step(0.2);
  expect([offMiddle(7), sizes()]).toEqual([0, largest(7)]);
});

test('the row of avatars repeats endlessly, by itself and in both directions', () => {
  const row = play.find('playerHeadList').getComponent(LiveStreamLayout)!;
  const { node } = row;
  const entries = Array.from({ length: 7 }, (_, i) => ({ baseInfo: { avatar: `avatar/${i}` } }));
  /** Indices of the visible entries, from left to right. */
  const shown = () => {
    const items = [...node.getComponent(ScrollerListComponent)!.shownItems];
    const places = items.map((item) => [item.toWorld(0, 0).x - node.toWorld(0, 0).x, item] as const);
    const seen = places.filter(([x]) => Math.abs(x) < node.width / 2).sort(([a], [b]) => a - b);
    return seen.map(([, item]) => {
      const { data } = item.getComponent(ActView342PlayerHeadComponent)!;
      return Number(data.baseInfo.avatar?.slice('avatar/'.length));
    });
  };
  const pull = (way: number) => {
    const { x, y } = node.toWorld(0, 0);
    pointer.down(x, y);
    for (let i = 1; i <= 20; i++) {
      pointer.move(x + (way * i) / 20, y);
      play.step();
    }
    play.step(0.5);
    pointer.up(x + way, y);
    play.step();
  };
  row.dataProvider = entries;
  play.step(0.2);
  expect(shown()).toEqual([0, 1, 2, 3]);
  const seen = Array.from({ length: 9 }, () => {
    play.step(2);
    return shown()[0];
  });
  expect(seen).toEqual([1, 2, 3, 4, 5, 6, 0, 1, 2]);
  pull(4 * 56);
  expect(shown()).toEqual([5, 6, 0, 1]);
  expect(node.getComponentsInChildren(ActView342PlayerHeadComponent).length).toBeLessThan(8);

  row.dataProvider = entries.slice(0, 3);
  play.step(5);
  expect(shown()).toEqual([0, 1, 2]);
});

const records = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ name: `<b>${i}</b>`, gift: 'hj' as const }));
const bubbles = () => play.find('records').children;

test('bubbles rise one after another without overlapping', () => {
  const { Interval, MoveTime } = LiveStreamRecordBubbleMgr;
  // Waits until the empty list has been shown.
  play.step(1);
  const before = leftovers();
  LiveStreamRecordBubbleMgr.Ins.show(records(100));
  const seen = new Set<string>();
  let closest = Number.POSITIVE_INFINITY;
  for (let time = 0; time < MoveTime + 20 * Interval; time += 0.05) {
    const heights = bubbles()
      .map(({ y }) => y)
      .sort((a, b) => a - b);
    closest = Math.min(closest, ...heights.slice(1).map((y, i) => y - heights[i]));
    for (const bubble of bubbles()) seen.add(texts(bubble).join(' '));
    play.step(0.05);
  }
  expect(closest).toBeGreaterThan(BUBBLE_HEIGHT);
  // Only the newest records are shown.
  expect([...seen]).toEqual(
    records(100)
      .slice(80)
      .map(({ name }) => `${name} 送出火箭`),
  );
  play.step(MoveTime);
  expect(leftovers()).toEqual(before);
});

test('a bubble fits into the phone, and also shows goods that the client does not know', () => {
  LiveStreamRecordBubbleMgr.Ins.show([{ name: '汪'.repeat(40), goods: [999, 1, 100_000] }]);
  expect(texts(bubbles()[0])[1]).toBe('买了好东西');
  const deed = bubbles()[0].children[1];
  expect(deed.x + deed.width).toBeLessThan(play.find('screen').width - 20);
});

test('bubbles are drawn directly above their stream, and below views that open over it', () => {
  const layer = UIMgr.Ins.getLayer(UILayerType.View);
  const shown = () => {
    LiveStreamRecordBubbleMgr.Ins.show(records(1));
    return layer.children.map(({ name }) => name);
  };
  layer.addChild(play.find('stream'));
  layer.addChild(new Node('panel'));
  expect(shown()).toEqual(['stream', 'records', 'panel']);
  layer.children[0].siblingIndex = 2;
  play.step(0.2);
  expect(shown()).toEqual(['panel', 'stream', 'records']);
  layer.children[0].siblingIndex = 2;
  play.step(0.2);
  expect(shown()).toEqual(['stream', 'records', 'panel']);
});

test('a new gift replaces the old one and plays to its end', async () => {
  const shown: boolean[] = [];
  for (const key of ['fw', 'hj'] as const) {
    room.playGift(key);
    await play.waitForLoading();
    play.step(1);
    shown.push(room.hasGift);
  }
  play.step(2.5);
  expect([...shown, room.hasGift]).toEqual([true, true, false]);
});

test('closing the stream ends all animations, and the new goods still appear', async () => {
  const nodes = () => engine.root.children.length;
  const stream = play.find('stream');
  const brought: string[] = [];
  const close = () => {
    stream.active = false;
    play.step();
  };
  close();
  const before = [...leftovers(), nodes()];
  stream.active = true;
  room.refresh(() => brought.push('first'));
  room.playGift('hj');
  LiveStreamRecordBubbleMgr.Ins.show(records(9));
  play.step(0.5);
  room.refresh(() => brought.push('second'));
  expect(brought).toEqual(['first']);
  play.step(0.5);
  close();
  LiveStreamRecordBubbleMgr.Ins.show(records(3));
  expect([brought, room.load!.x]).toEqual([['first', 'second'], 0]);
  expect([...leftovers(), nodes()]).toEqual(before);
  expect([room.gift!.source, room.hasGift]).toEqual(['', false]);
});
