/*
 * Tests shared widgets in a view harness, which is created before each test and ended after it.
 * The tests add a node, change the wallet or dispatch an event, move the time forward with
 * `harness.step`, and then compare texts or counts of nodes. The step lengths are chosen around
 * the delays of the components, so a changed delay can break a test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { costButton, resourceBar } from '#component/kit';
import '#component/registerComponents';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { BTN_COLOR } from '#define/Button';
import { component, componentRef, node, nodeRef } from '#engine/layout/kit';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { WalletModule } from '../../wallet/WalletModule';
import { CommonModule } from '../CommonModule';
import { CommonModuleEventType } from '../CommonModuleEventType';
import { ResourseBarComponent } from '../resource/ResourseBarComponent';
import './CommonCostItemComponent';
import { DelayDoWhileComponent } from './DelayDoWhileComponent';
import { MopUpComponent } from './MopUpComponent';

// Runs once on loading, so the tables are read before the first test starts.
readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => {
  harness.end();
});

/**
 * Throws if the node or its label is missing, so a renamed node fails the test instead of giving
 * an empty text.
 */
const labelTextIn = (node: Node, name: string) => node.find(name)!.getComponent(Label)!.string;

test("a cost button shows its price, in red if the player can't pay it, or no price at all", () => {
  const testedNode = harness.add(costButton('pay', '升级'));
  const button = testedNode.getComponent(ColorCostBtnComponent)!;
  WalletModule.Ins.setCurrency(1, 100);
  // Sets a new price on the same button, then returns the text and whether it is white, the colour
  // of a price that can be paid.
  const priceOf = (num: number) => {
    button.cost = { type: 1, code: 1, num };
    return [labelTextIn(testedNode, 'costNum'), testedNode.find('costNum')!.getComponent(Label)!.color === 0xffffff];
  };
  // The player owns 100, so a price of 100 can just be paid, while 128,000 can't and is shortened
  // to 12.8万.
  expect([priceOf(100), priceOf(128_000)]).toEqual([
    ['100', true],
    ['12.8万', false],
  ]);
  button.setData({ color: BTN_COLOR.GRAY, label: '未激活' });
  button.cost = null;
  expect([testedNode.find('costNode')!.active, labelTextIn(testedNode, 'text'), button.ColorBtn!.source]).toEqual([
    false,
    '未激活',
    'resources/ui/common/btn/common_btn_huise',
  ]);
});

test('the resource bar counts up gains, and stops listening when it is hidden', () => {
  const testedNode = harness.add(resourceBar('bar'));
  // Taken before `setData`, so that the last assertion shows that hiding the bar removes the
  // listeners added since.
  const before = WalletModule.Ins.listenerCount;
  testedNode.getComponent(ResourseBarComponent)!.setData({
    data: [
      [1, 1, true],
      [1, 2],
    ],
    costs: [[1, 2, 500]],
  });
  harness.step(0.1);
  // Keeps the visible texts, in the order of the resources: first currency 1, then currency 2 with
  // its cost of 500.
  const texts = testedNode.getComponentsInChildren(RichText).filter((text) => text.node.activeInHierarchy);
  const amounts = () => texts.map(({ string }) => string);
  WalletModule.Ins.setCurrency(1, 3260);
  WalletModule.Ins.setCurrency(2, 500);
  // After 0.2 seconds the gain is still being counted up, so the text lies between 0 and 3260.
  // Another 0.6 seconds complete it.
  harness.step(0.2);
  expect(Number(amounts()[0])).toBeGreaterThan(0);
  expect(Number(amounts()[0])).toBeLessThan(3260);
  harness.step(0.6);
  expect(amounts()).toEqual(['3260', '500/500']);
  WalletModule.Ins.setCurrency(2, 20);
  expect(amounts()[1], 'a spent amount is subtracted at once').toBe('<color=#ff8a7a>20</color>/500');
  // Starts a new count and leaves it unfinished, so that the cell is reused for currency 2 while
  // its old number is still running.
  WalletModule.Ins.setCurrency(1, 9999);
  harness.step(0.2);
  testedNode.getComponent(ResourseBarComponent)!.setData({ data: [[1, 2]] });
  harness.step(0.6);
  expect(amounts()[0], 'a reused cell shows the amount of its new resource at once').toBe('20');
  testedNode.active = false;
  expect(WalletModule.Ins.listenerCount).toBe(before);
});

test('the results of a sweep appear one by one, and disappear when the reward view closes', () => {
  const sweepNode = harness.add(
    node(
      'sweep',
      {
        size: [200, 100],
        components: [
          component('MopUpComponent', {
            content: componentRef('Arrangement', 'list'),
            item: nodeRef('result'),
            itemComponentName: 'CommonCostItemComponent',
          }),
        ],
      },
      [
        node('list', { components: [component('Arrangement', { type: 'vertical', resizeMode: 'container' })] }),
        node('result', { size: [200, 40], components: [component('CommonCostItemComponent')] }),
      ],
    ),
  );
  const results = sweepNode.getComponent(MopUpComponent)!;
  const count = () => sweepNode.find('list')!.children.length;
  // The node is already enabled, so setting the results shows the first one at once.
  results.config = [1, 2, 3].map((num) => ({ type: 1, code: 1, num }));
  expect([count(), results.mopUpTimes]).toEqual([1, 3]);
  // The next result comes after 0.2 seconds of scrolling and 0.3 of holding, so 0.52 is just
  // enough for one more.
  harness.step(0.52);
  expect(count()).toBe(2);
  // Two seconds would be enough for further results, but the list ends at the third.
  harness.step(2);
  expect(count()).toBe(3);
  CommonModule.Ins.dispatchEvent(CommonModuleEventType.CloseCommonRewardView);
  harness.step(0.1);
  expect(count()).toBe(0);
});

test('an action repeats after each reward while its condition is true', () => {
  const repeater = harness
    .add(node('loop', { components: [component('DelayDoWhileComponent')] }))
    .getComponent(DelayDoWhileComponent)!;
  // The first run happens at once and leaves 2 boxes. The first closed reward leads to a run that
  // leaves 1, and after the second the condition 1 > 1 is false, so the count stays at 1.
  let boxes = 3;
  repeater.doWhile(
    0.5,
    () => boxes--,
    () => boxes > 1,
  );
  // Looks at the count 0.4 and 0.6 seconds after the event, just before and just after the delay
  // of 0.5.
  const closeReward = () => {
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.CloseCommonRewardView);
    harness.step(0.4);
    const before = boxes;
    harness.step(0.2);
    return [before, boxes];
  };
  expect([boxes, closeReward(), closeReward()]).toEqual([2, [2, 1], [1, 1]]);
});
