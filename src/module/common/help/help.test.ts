import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/register';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { CommonTipsDialog } from '../dialog/CommonTipsDialog';
import { CommonRulerHelperView, type RuleHelp } from './CommonRulerHelperView';

readTables();

let play: ViewHarness;
beforeEach(() => {
  play = createViewHarness();
});
afterEach(() => {
  play.end();
  vi.restoreAllMocks();
});

async function ask(help: Partial<RuleHelp>): Promise<void> {
  UIMgr.Ins.open(CommonRulerHelperView, UILayerType.View, { worldPos: { x: 0, y: 0 }, ...help });
  await play.waitForLoading();
}

const isOpen = () => UIMgr.Ins.isOpen(CommonRulerHelperView);

test.each([
  { x: 0, y: 0, arrow: [0, -43, 1], body: [0, -52, 1] },
  { x: 300, y: 400, arrow: [300, 357, 1], body: [50, 348, 1] },
  { x: -300, y: -500, arrow: [-300, -457, -1], body: [-50, -448, 0] },
  { x: 270, y: 0, arrow: [270, -43, 1], body: [0, -52, 1] },
])('at $x, $y the bubble points at its button and stays on the screen', async ({ x, y, arrow, body }) => {
  await ask({ moduleId: Module.HangUpSystem, worldPos: { x, y } });
  play.step(0.5);
  const [tail, box] = [play.find('jiantou'), play.find('content_node')];
  const placeOf = (node: Node) => Object.values(node.toWorld(0, 0)).map(Math.round);
  expect([
    [...placeOf(tail), tail.scaleY],
    [...placeOf(box), box.anchorY],
  ]).toEqual([arrow, body]);
});

test('a scholar reads the rules below the bubble and falls asleep', async () => {
  const scholar = () => [play.find('scholar').opacity > 0, play.find('page').active];
  await ask({ content: ['一'], worldPos: { x: 0, y: -500 } });
  play.step(0.5);
  expect(scholar()[0], 'hidden if the bubble is above its button').toBe(false);
  await ask({ content: ['一'] });
  play.step(0.5);
  expect(scholar()).toEqual([true, true]);
  play.step(6);
  expect(scholar()).toEqual([true, false]);
});

test('long texts scroll, a module without rules shows a message, and another view closes the bubble', async () => {
  const height = async (length: number) => {
    await ask({ content: ['字'.repeat(length - 1)] });
    return play.find('ScrollListView').height;
  };
  expect(await height(180)).not.toBe(256);
  expect(await height(181)).toBe(256);

  const tip = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  await ask({ moduleId: 77 });
  expect(tip).toHaveBeenCalledWith('找不到对应说明配置');
  expect(play.find('rt_item').getComponent(Label)!.string, 'no text remains from the previous module').toBe('');
  play.tap('touchNode');
  expect(isOpen()).toBe(false);
  await ask({ content: ['一'] });
  play.tap('ScrollListView');
  expect(isOpen(), 'after a tap on the text').toBe(false);

  await ask({ content: ['一'] });
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '二' });
  await play.waitForLoading();
  expect(isOpen()).toBe(false);
});
