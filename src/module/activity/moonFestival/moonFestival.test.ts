import { afterEach, beforeEach, expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { UIMgr } from '#core/manager/UIMgr';
import { HOUR } from '#define/Time';
import { Label } from '#engine/text/Label';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { grant } from '#sandbox/common/trade';
import { contentOf } from '#sandbox/features/activity/registerActivity';
import { openAllActivities } from '#sandbox/features/activity/runs';
import { playerItems } from '#sandbox/features/bag';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { BagModule } from '../../bag/BagModule';
import { ActivityModule } from '../common/ActivityModule';

let game: FeatureHarness;

beforeEach(async () => {
  game = createFeatureHarness((player) => {
    advanceToStage(player, 70);
    raiseToLevel(player, 20);
    grant(player, [item('moonCake', 15)]);
    openAllActivities(player.world);
  });
  await game.waitUntilIdle();
});
afterEach(() => game.end());

const cakeCodes = () => contentOf(Code.MoonCakeEating)[0].map(([code]) => code);
/** The player's items, on the client and on the server. */
const clientAndServerItems = () => [
  BagModule.Ins.allItems.map(({ code, hasNum: num }) => ({ code, num })),
  playerItems(game.player).items,
];
const cakeCounts = () =>
  clientAndServerItems().map((stock) =>
    stock.reduce((sum, { code, num }) => sum + (cakeCodes().includes(code) ? num : 0), 0),
  );
const textOf = (name: string): string =>
  game
    .find(name)
    .getComponentsInChildren(Label)
    .map(({ string }) => string)
    .join('');

async function openActivity(code: Code): Promise<void> {
  ActivityModule.Ins.openViewByCode(code);
  await game.waitUntilOpen(`ActView${code}`);
}

test('opens the tree from the festival view and harvests moon cakes with each hit of the axe', async () => {
  UIMgr.Ins.openByName('ActMidAutumnEntrance', UILayerType.View);
  await game.waitUntilOpen('ActMidAutumnEntrance');
  await game.waitUntilIdle();
  expect(textOf('lb_tree')).toBe('可收获16个月饼');
  game.tap('btn_tree');
  await game.waitUntilOpen('ActView19');
  await game.waitUntil('all ripe cakes are harvested', () => cakeCounts()[0] === 31);
  expect(cakeCounts()).toEqual([31, 31]);
  game.clock.step(HOUR * 1000);
  await game.waitUntil('two more cakes are harvested', () => cakeCounts()[0] === 33);
  expect([cakeCounts(), game.errors]).toEqual([[33, 33], []]);
});

test('a tap skips the bite, and the reward view offers to eat more of the same kind', async () => {
  await openActivity(Code.MoonCakeEating);
  await game.waitUntilIdle();
  game.tap('ColorBtn');
  await game.waitUntil('the server has removed the eaten cakes', () => cakeCounts()[1] === 5);
  game.tap('cover');
  await game.waitUntilOpen('CommonRewardView');
  // Waits until the reward view has appeared completely.
  game.step(2);
  expect(textOf('again_btn')).toBe('再开5次');
  await game.tapAndWait('again_btn');
  await game.waitUntil('all cakes are eaten', () => cakeCounts()[0] === 0);
  expect([cakeCounts(), game.errors]).toEqual([[0, 0], []]);
});
