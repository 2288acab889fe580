import { afterEach, beforeEach, expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { grant } from '#sandbox/common/trade';
import { contentOf } from '#sandbox/features/activity/activity';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { items } from '#sandbox/features/bag';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/playerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../../bag/BagModule';
import { ActivityModule } from '../common/ActivityModule';

let play: FeatureHarness;

beforeEach(async () => {
  play = createFeatureHarness((player) => {
    advanceToStage(player, 70);
    raiseToLevel(player, 20);
    grant(player, [item('moonCake', 15)]);
    openAllActivities(player.world);
  });
  await play.waitUntilIdle();
});
afterEach(() => play.end());

const cakeCodes = () => contentOf(Code.MoonCakeEating)[0].map(([code]) => code);
/** The player's items, on the client and on the server. */
const stocks = () => [BagModule.Ins.allItems.map(({ code, hasNum: num }) => ({ code, num })), items(play.player).items];
const cakes = () =>
  stocks().map((stock) => stock.reduce((sum, { code, num }) => sum + (cakeCodes().includes(code) ? num : 0), 0));
const text = (name: string): string =>
  play
    .find(name)
    .getComponentsInChildren(Label)
    .map(({ string }) => string)
    .join('');

async function open(code: Code): Promise<void> {
  ActivityModule.Ins.openViewByCode(code);
  await play.untilOpen(`ActView${code}`);
}

test('opens the tree from the festival view and harvests moon cakes with each hit of the axe', async () => {
  UIMgr.Ins.openByName('ActMidAutumnEntrance', UILayerType.View);
  await play.untilOpen('ActMidAutumnEntrance');
  await play.waitUntilIdle();
  expect(text('lb_tree')).toBe('可收获16个月饼');
  play.tap('btn_tree');
  await play.untilOpen('ActView19');
  await play.until('all ripe cakes are harvested', () => cakes()[0] === 31);
  expect(cakes()).toEqual([31, 31]);
  play.clock.step(HOUR * 1000);
  await play.until('two more cakes are harvested', () => cakes()[0] === 33);
  expect([cakes(), play.errors]).toEqual([[33, 33], []]);
});

test('a tap skips the bite, and the reward view offers to eat more of the same kind', async () => {
  await open(Code.MoonCakeEating);
  await play.waitUntilIdle();
  play.tap('ColorBtn');
  await play.until('the server has removed the eaten cakes', () => cakes()[1] === 5);
  play.tap('cover');
  await play.untilOpen('CommonRewardView');
  // Waits until the reward view has appeared completely.
  play.step(2);
  expect(text('again_btn')).toBe('再开5次');
  await play.tapAndWait('again_btn');
  await play.until('all cakes are eaten', () => cakes()[0] === 0);
  expect([cakes(), play.errors]).toEqual([[0, 0], []]);
});
