/*
 * Plays the campaign through the real game harness twice for the same number of waves and compares
 * what has piled up in between. fightWaves drives the game and tidies up after itself, then
 * measureSizes takes a snapshot of the scene, the timers, the singletons' listeners and the
 * serialized campaign. The game is created inside the test and shared through a variable of this
 * module, so the helpers work only after that assignment.
 */
import { afterEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { getSingletons } from '#extension/base/singleton';
import { TimeMgr } from '#extension/time/TimeMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum } from '#proxy/BattleProto';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { createGameHarness, type GameHarness } from '#test/harness/createGameHarness';
import { BattleMgr } from '../battle/BattleMgr';
import { HangUpSystemProxy } from './HangUpSystemProxy';

let game: GameHarness;
afterEach(() => game.end());

const WAVE_COUNT = 60;

/** Fights `count` waves. Closes all views that open meanwhile, and empties the pot now and then. */
async function fightWaves(count: number): Promise<void> {
  // The loop reads this object again after each step, so it ends when the campaign has recorded
  // enough fights, however many steps they take.
  const state = campaignState(game.service.gameServer.world.onlinePlayers[0]);
  const lastFight = state.lastFight + count;
  for (let i = 1; state.lastFight < lastFight; i++) {
    game.step(0.2);
    if (i % 20 === 0) await game.yieldToEventLoop();
    if (i % 60 === 0) for (const layer of [UILayerType.View, UILayerType.Story]) UIMgr.Ins.closeByLayerType(layer);
    if (i % 400 === 0) HangUpSystemProxy.Ins.GetHangUpRewardsRequest();
  }
  // Views left open would count as nodes, and so might those still loading, so both are settled
  // before the caller measures.
  UIMgr.Ins.closeByLayerType(UILayerType.View);
  await game.waitForLoading();
}

const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

/** Sizes that could grow with each wave. */
const measureSizes = () => ({
  nodes: countNodes(engine.root),
  timers: TimeMgr.Ins.size,
  listeners: [...getSingletons()].reduce(
    (sum, instance) => sum + (Number(Reflect.get(instance, 'listenerCount')) || 0),
    0,
  ),
  saved: JSON.stringify(campaignState(game.service.gameServer.world.onlinePlayers[0])).length,
});

test('nodes, timers, listeners and saved state hardly grow with the number of waves', async () => {
  game = await createGameHarness();
  for (const hero of heroesOf(game.service.gameServer.world.onlinePlayers[0])) {
    Object.assign(hero, { level: 200, sectionLevel: 10 });
  }
  BattleMgr.Ins.sceneOf(EBattleType_Battle_Enum.EBattleTypeHangUpSystem).speed = 4;
  await fightWaves(WAVE_COUNT);
  // Whatever is created once during the first 60 waves is in both snapshots and cancels out.
  const before = measureSizes();
  await fightWaves(WAVE_COUNT);
  const after = measureSizes();
  expect(after.nodes - before.nodes, 'nodes').toBeLessThan(2 * WAVE_COUNT);
  // With 60 waves the limit is 15, so even one timer left behind by every fourth wave fails the
  // test.
  expect(after.timers - before.timers, 'timers').toBeLessThan(WAVE_COUNT / 4);
  expect(after.listeners - before.listeners, 'listeners').toBeLessThan(WAVE_COUNT / 4);
  expect(after.saved - before.saved, 'characters of the saved state').toBeLessThan(4 * WAVE_COUNT);
  expect(game.errors).toEqual([]);
});
