/*
 * Tests pop messages, the tap indicator, attribute changes and tooltips in a simulated engine. A
 * test usually requests a tip, waits until its view has loaded, advances time with `harness.step`
 * and then reads the scene. The hooks around the tests share `harness` and `timerCount`, and they
 * fail a test that leaves timers, tweens or assets in use. That is why tests end by letting their
 * messages run out.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { assets } from '#engine/assets/AssetStore';
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { engine } from '#engine/frame/Engine';
import { TouchEvent } from '#engine/input/Touch';
import { Node } from '#engine/scene/Node';
import { RichText } from '#engine/text/RichText';
import { tweens } from '#engine/tween/TweenGroup';
import { GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UILayerType } from '#extension/view/layers';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { UIMgr } from '../manager/UIMgr';
import { MsgUtils } from './MsgUtils';
import { findAttributeChanges, PopAttrMgr } from './PopAttrMgr';
import { PopMgr } from './PopMgr';
import { TapFeedback } from './TapFeedback';
import { TooltipMgr, TooltipType } from './TooltipMgr';
import '#component/registerComponents';
import '#module/app/popAttr/PopAttrView';
import '#module/app/popMsg/PopRewardMsgView';
import '#module/app/tooltip/TooltipView';

let harness: ViewHarness;
let timerCount = 0;

beforeEach(() => {
  harness = createViewHarness();
  // Timers that already exist are the baseline, so the check after the test only notices timers
  // that the test added and left behind.
  timerCount = TimeMgr.Ins.size;
});

afterEach(() => {
  // Cached views have to go first, because they could still hold assets. The frame after that
  // comes before the counts are compared, and the assets are checked last, when the harness has
  // ended.
  UIMgr.Ins.clearInstanceCacheStore();
  harness.step();
  expect([TimeMgr.Ins.size, tweens.size]).toEqual([timerCount, 0]);
  harness.end();
  assets.cache.removeUnused(Number.NEGATIVE_INFINITY);
  expect(assets.cache.assetsInUse().map(({ uuid }) => uuid)).toEqual([]);
});

/** Texts on the screen, from top to bottom. */
const shownTexts = () =>
  engine.root
    .getComponentsInChildren(RichText)
    .filter(({ node, string }) => node.activeInHierarchy && string)
    .sort((a, b) => b.node.worldRect().y - a.node.worldRect().y)
    .map(({ string }) => string);

function makeButton(x: number, y: number): Node {
  const node = new Node('button');
  node.setSize(100, 50);
  node.setPosition(x, y);
  UIMgr.Ins.getLayer(UILayerType.View).addChild(node);
  node.addComponent(GameButton);
  return node;
}

// Five messages are exactly as many as `PopMgr` lets wait for a view, so none is dropped. Only
// four texts are expected because the repeated message appears once. Markup in a message is
// escaped, and the order on the screen isn't the order of the calls.
test('shows several messages at once, which stay when views close, let touches through and disappear by themselves', async () => {
  PopMgr.Ins.show('5秒后可刷新');
  PopMgr.Ins.show('<b>');
  MsgUtils.Ins.addMidMsg('请输入角色名字');
  PopMgr.Ins.show('道具不足');
  PopMgr.Ins.show('道具不足');
  // The view is still loading here. It survives because `openTip` has excluded it from closing.
  UIMgr.Ins.closeAllViewAndPanel();
  await harness.waitForLoading();
  harness.step(0.2);
  expect(shownTexts()).toEqual(['5秒后可刷新', '&lt;b&gt;', '道具不足', '请输入角色名字']);

  let taps = 0;
  makeButton(0, 0).on('touch-tap', () => taps++);
  harness.tap('button');
  expect(taps).toBe(1);

  // Longer messages stay longer.
  const longMessage = '阵容已满，先点一名上阵的狗将让它下阵';
  PopMgr.Ins.show(longMessage);
  PopMgr.Ins.show('已领取');
  harness.step(1);
  expect(shownTexts()).toHaveLength(4);
  harness.step(1.5);
  expect(shownTexts()).toEqual([longMessage]);
  // When the last message is gone, the view must have closed too, not just be empty.
  harness.step(1.5);
  expect([shownTexts(), UIMgr.Ins.getTopView(UILayerType.PopTip)]).toEqual([[], null]);
});

test('shows a paw after a tap while the requested view is loading', async () => {
  TapFeedback.create();
  const isShown = () => harness.find('tapEcho').renderable;
  // This view loads without a tap. `TapFeedback` only starts to wait when the time of the last tap
  // changes, so the paw stays hidden even after a second.
  PopMgr.Ins.show('unasked');
  harness.step(1);
  expect(isShown()).toBe(false);
  await harness.waitForLoading();
  UIMgr.Ins.clearInstanceCacheStore();

  makeButton(0, 0).on(TouchEvent.Tap, () => PopMgr.Ins.showReward('shuzhi/diamond', '钻石 ×5'));
  harness.tap('button');
  // 200 ms after the tap the view is still pending, but `SHOW_DELAY` is 300 ms. The next step of
  // 100 ms reaches it.
  harness.step(0.2);
  expect(isShown()).toBe(false);
  harness.step(0.1);
  expect(isShown()).toBe(true);
  await harness.waitForLoading();
  expect(isShown()).toBe(false);
  harness.step(3);
});

test('a reward shows its picture', async () => {
  // The test below compares frames with `===`, so the reward must use the very object that this
  // path loads.
  const gold = await assets.loadPath('shuzhi/gold', SpriteFrame);
  PopMgr.Ins.showReward('shuzhi/gold', '金币 ×100');
  await harness.waitForLoading();
  const pictures = harness.find('PopTip').getComponentsInChildren(GameSprite);
  const icon = pictures.find(({ spriteFrame }) => spriteFrame === gold);
  expect([shownTexts(), icon?.node.activeInHierarchy]).toEqual([['金币 ×100'], true]);
  harness.step(3);
});

test('changes of attributes are calculated from the displayed values', async () => {
  const before = [
    [1, 12099],
    [3, 8000],
    [4, 500],
  ] as const;
  const after = new Map([
    [1, 12100],
    [2, 310000],
    [3, 7500],
    [4, 500],
    [11, 350],
  ]);
  // Attribute 1 grows from 12099 to 12100, which is only 0.01 when divided by 100. The expected +1
  // comes from rounding each value down first: 120 becomes 121. Attribute 2 is missing before and
  // counts as 0, attribute 3 loses 500 and shows -5, and the unchanged attribute 4 is left out.
  const displayedChanges = findAttributeChanges(before, after).map(
    ({ name, value, isLoss }) => `${name} ${value} ${isLoss}`,
  );
  expect(displayedChanges).toEqual(['攻击 +1 false', '生命 +3100 false', '防御 -5 true', '暴击 +3.5% false']);
  const area = { x: 0, y: 0, width: 0, height: 0 };
  PopAttrMgr.Ins.show(before, before, area);
  expect(UIMgr.Ins.getTopView(UILayerType.PopTip)).toBeNull();
  PopAttrMgr.Ins.show(before, after, area);
  await harness.waitForLoading();
  // The reverse change also has four entries. Four active nodes instead of eight mean that the
  // second call replaces the first one's entries.
  PopAttrMgr.Ins.show(after, before, area);
  harness.step(0.3);
  expect(harness.find('PopTip').children[0].children.filter(({ active }) => active)).toHaveLength(4);
  harness.step(2);
});

// The last column is the side on which the bubble must appear: 1 above, -1 below. At the upper and
// lower edges it is the opposite of the requested type.
test.each([
  ['in the middle', 0, 0, TooltipType.Above, 1],
  ['below', 0, 0, TooltipType.Below, -1],
  ['at the upper edge', 300, 600, TooltipType.Above, -1],
  ['at the lower edge', -300, -600, TooltipType.Below, 1],
])(
  'a tooltip %s is shown beside its control and inside the screen until the next touch',
  async (_, x, y, type, side) => {
    const button = makeButton(x, y);
    TooltipMgr.Ins.show('达到20级后开放，快去升级吧', button, type);
    await harness.waitForLoading();
    harness.step(0.3);
    const bubble = harness.find('bubble').worldRect();
    // 25 is half the button's height, so the bubble has to touch the button's edge without a gap
    // or an overlap.
    expect(bubble.y + bubble.height / 2 - y).toBeCloseTo(side * (25 + bubble.height / 2));
    // The origin is in the middle, so the bubble's outer edge must stay within 360 of it. Centred
    // on a button at x = 300, a bubble wider than 120 would stick out and has to be shifted
    // inwards.
    expect(Math.abs(bubble.x + bubble.width / 2) + bubble.width / 2).toBeLessThan(360);
    harness.tap(button);
    expect(UIMgr.Ins.getTopView(UILayerType.Tooltip)).toBeNull();
  },
);
