/*
 * Exercises the help bubble through UIMgr, with a fresh view harness for each test. openHelp opens
 * the view and waits for loading; the tests then find nodes by name, advance time with
 * harness.step, and compare positions, visibility or text. The tables are read once, before the
 * tests that look up rules by module id.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#component/registerComponents';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { readTables } from '#sandbox/core/tables';
import { createViewHarness, type ViewHarness } from '#test/harness/ViewHarness';
import { CommonTipsDialog } from '../dialog/CommonTipsDialog';
import { CommonRulerHelperView, type RuleHelpData } from './CommonRulerHelperView';

readTables();

let harness: ViewHarness;
beforeEach(() => {
  harness = createViewHarness();
});
afterEach(() => {
  harness.end();
  vi.restoreAllMocks();
});

/**
 * The spread comes last, so a given worldPos replaces the origin. Wait for the promise before
 * looking up nodes.
 */
async function openHelp(help: Partial<RuleHelpData>): Promise<void> {
  UIMgr.Ins.open(CommonRulerHelperView, UILayerType.View, { worldPos: { x: 0, y: 0 }, ...help });
  await harness.waitForLoading();
}

const isOpen = () => UIMgr.Ins.isOpen(CommonRulerHelperView);

// The body is 600 wide, so it stays centred while |x| is below 300 - 29 = 271. That holds for 270,
// whereas 300 shifts it to 360 - 300 - 10 = 50. At y = -500 the direction flips: the arrow is at
// -500 + 43 and the body at -500 + 52, anchored at its bottom.
test.each([
  { x: 0, y: 0, arrow: [0, -43, 1], body: [0, -52, 1] },
  { x: 300, y: 400, arrow: [300, 357, 1], body: [50, 348, 1] },
  { x: -300, y: -500, arrow: [-300, -457, -1], body: [-50, -448, 0] },
  { x: 270, y: 0, arrow: [270, -43, 1], body: [0, -52, 1] },
])('at $x, $y the bubble points at its button and stays on the screen', async ({ x, y, arrow, body }) => {
  await openHelp({ moduleId: Module.HangUpSystem, worldPos: { x, y } });
  harness.step(0.5);
  const [arrowNode, bubbleBody] = [harness.find('jiantou'), harness.find('content_node')];
  const positionOf = (node: Node) => Object.values(node.toWorld(0, 0)).map(Math.round);
  expect([
    [...positionOf(arrowNode), arrowNode.scaleY],
    [...positionOf(bubbleBody), bubbleBody.anchorY],
  ]).toEqual([arrow, body]);
});

test('a scholar reads the rules below the bubble and falls asleep', async () => {
  const getScholarState = () => [harness.find('scholar').opacity > 0, harness.find('page').active];
  await openHelp({ content: ['一'], worldPos: { x: 0, y: -500 } });
  harness.step(0.5);
  expect(getScholarState()[0], 'hidden if the bubble is above its button').toBe(false);
  await openHelp({ content: ['一'] });
  harness.step(0.5);
  expect(getScholarState()).toEqual([true, true]);
  // Nothing scrolls the text, so the six-second delay isn't restarted and runs out within this
  // step.
  harness.step(6);
  expect(getScholarState()).toEqual([true, false]);
});

test('long texts scroll, a module without rules shows a message, and another view closes the bubble', async () => {
  // updateContent adds a line break, so length - 1 characters give a label of exactly `length`:
  // 180 keeps its own height, 181 scrolls.
  const getTextHeight = async (length: number) => {
    await openHelp({ content: ['字'.repeat(length - 1)] });
    return harness.find('ScrollListView').height;
  };
  expect(await getTextHeight(180)).not.toBe(256);
  expect(await getTextHeight(181)).toBe(256);

  const showMessage = vi.spyOn(PopMgr.Ins, 'show').mockReturnValue();
  await openHelp({ moduleId: 77 });
  expect(showMessage).toHaveBeenCalledWith('找不到对应说明配置');
  expect(harness.find('rt_item').getComponent(Label)!.string, 'no text remains from the previous module').toBe('');
  harness.tap('touchNode');
  expect(isOpen()).toBe(false);
  await openHelp({ content: ['一'] });
  harness.tap('ScrollListView');
  expect(isOpen(), 'a tap on the text closes the view').toBe(false);

  await openHelp({ content: ['一'] });
  // The bubble closes when a view opens whose name is neither its own nor PopMsgView.
  UIMgr.Ins.open(CommonTipsDialog, UILayerType.View, { commonTips: '二' });
  await harness.waitForLoading();
  expect(isOpen()).toBe(false);
});
