import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { enterAsSecondPlayer, enterWithItems, game, playInBrowser, reload } from './play';

playInBrowser(60);

const arena = 'SeasonArenaMainView';
const points = (who = game) => who.textOf('my_integral_lb', arena);
const arenaModule = "ClassUtils.getClass('SeasonArenaModule').Ins";

async function openArena(who = game): Promise<void> {
  await who.tap('campaign_btn', 'MainView');
  await who.untilOpen('CommonEntranceView');
  await who.tapText('竞技赛', 'CommonEntranceView');
  await who.untilOpen(arena);
}

/** Closes the result of a fight, and returns the change of points that it shows. */
async function closeResult(who = game): Promise<string> {
  await who.untilOpen('BattleResultView');
  const change = await who.textOf('grade_lb_l', 'BattleResultView');
  await who.tap('black_bg_node', 'BattleResultView');
  await who.untilGone('BattleResultView');
  return change;
}

async function attack(row: number, who = game, isShown = false): Promise<void> {
  const before = Number(await points(who));
  await who.tap(`rival${row} challenge_Btn`, arena);
  if (isShown) await who.tap('btn_skip', 'BattleFrame');
  const change = Number((await closeResult(who)).replace('积分：', ''));
  await expect.poll(() => points(who)).toBe(String(before + change));
}

test('a player can open the ranking and fight its leader for practice', async () => {
  await enterWithItems();
  await game.tapEntry('RANK');
  await game.untilOpen('CommonRankAndRewardPanel');
  await game.picture('ranking');
  await game.tapItem(0, 'content', 'CommonRankAndRewardPanel');
  await game.untilOpen('OtherPlayerInfoPanel');
  await game.tap('btn_fight', 'OtherPlayerInfoPanel');
  await game.untilOpen('BattleFrame');
  expect(game.errors).toEqual([]);
});

test('two players fight in the arena, and the attacked one can watch the replay', async () => {
  await enterWithItems();
  await openArena();
  await game.picture('arena');
  await attack(5, game, true);
  await game.tap('skip_battle_gp', arena);
  await attack(5);
  await attack(4);
  const last = await points();
  await reload();
  await openArena();
  expect(await points()).toBe(last);

  const bob = await enterAsSecondPlayer();
  await openArena(bob);
  await bob.tap('skip_battle_gp', arena);
  await attack(5, bob);
  const ann = await game.page.evaluate<number>("ClassUtils.getClass('PlayerModule').Ins.playerInfo.playerId");
  await meet(bob, ann);
  await bob.page.evaluate(`${arenaModule}.challenge(${ann})`);
  await closeResult(bob);
  await expect.poll(() => points()).not.toBe(last);
  await game.tap('record_detail_Btn', arena);
  await game.untilOpen('SeasonArenaBattleRecordView');
  await game.picture('arena_records');
  await game.tap('detail_Btn', 'SeasonArenaBattleRecordView');
  await game.untilOpen('BattleFrame');
  expect([...game.errors, ...bob.errors]).toEqual([]);
});

/** Refreshes the list of opponents until it contains this player. */
async function meet(who: GamePage, playerId: number): Promise<void> {
  const isThere = `${arenaModule}.rivals.some(({ baseInfo }) => baseInfo.playerId === ${playerId})`;
  while (!(await who.page.evaluate(isThere))) {
    await who.tap('refresh_Btn', arena);
    await who.page.waitForTimeout(500);
  }
}
