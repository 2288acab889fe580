import { expect, test } from 'vitest';
import type { GamePage } from './GamePage';
import { enterAsSecondPlayer, enterWithItems, game, playInBrowser, reload } from './playInBrowser';

playInBrowser(60);

const ARENA_VIEW = 'SeasonArenaMainView';
const readPoints = (player = game) => player.textOf('my_integral_lb', ARENA_VIEW);
const ARENA_MODULE = "ClassUtils.getClass('SeasonArenaModule').Ins";

async function openArena(player = game): Promise<void> {
  await player.tap('campaign_btn', 'MainView');
  await player.waitUntilOpen('CommonEntranceView');
  await player.tapText('竞技赛', 'CommonEntranceView');
  await player.waitUntilOpen(ARENA_VIEW);
}

/** Closes the result view of a fight. Returns the change of points that the view has shown. */
async function closeResult(player = game): Promise<string> {
  await player.waitUntilOpen('BattleResultView');
  const pointChange = await player.textOf('grade_lb_l', 'BattleResultView');
  await player.tap('black_bg_node', 'BattleResultView');
  await player.waitUntilClosed('BattleResultView');
  return pointChange;
}

async function attack(row: number, player = game, isFightShown = false): Promise<void> {
  const before = Number(await readPoints(player));
  await player.tap(`rival${row} challenge_Btn`, ARENA_VIEW);
  if (isFightShown) await player.tap('btn_skip', 'BattleFrame');
  const pointChange = Number((await closeResult(player)).replace('积分：', ''));
  await expect.poll(() => readPoints(player)).toBe(String(before + pointChange));
}

test('a player can open the ranking and fight its leader for practice', async () => {
  await enterWithItems();
  await game.tapSideButton('RANK');
  await game.waitUntilOpen('CommonRankAndRewardPanel');
  await game.takeScreenshot('ranking');
  await game.tapItem(0, 'content', 'CommonRankAndRewardPanel');
  await game.waitUntilOpen('OtherPlayerInfoPanel');
  await game.tap('btn_fight', 'OtherPlayerInfoPanel');
  await game.waitUntilOpen('BattleFrame');
  expect(game.errors).toEqual([]);
});

test('two players fight in the arena, and the attacked one can watch the replay', async () => {
  await enterWithItems();
  await openArena();
  await game.takeScreenshot('arena');
  await attack(5, game, true);
  await game.tap('skip_battle_gp', ARENA_VIEW);
  await attack(5);
  await attack(4);
  const lastPoints = await readPoints();
  await reload();
  await openArena();
  expect(await readPoints()).toBe(lastPoints);

  const bob = await enterAsSecondPlayer();
  await openArena(bob);
  await bob.tap('skip_battle_gp', ARENA_VIEW);
  await attack(5, bob);
  const annId = await game.page.evaluate<number>("ClassUtils.getClass('PlayerModule').Ins.playerInfo.playerId");
  await refreshUntilListed(bob, annId);
  await bob.page.evaluate(`${ARENA_MODULE}.challenge(${annId})`);
  await closeResult(bob);
  await expect.poll(() => readPoints()).not.toBe(lastPoints);
  await game.tap('record_detail_Btn', ARENA_VIEW);
  await game.waitUntilOpen('SeasonArenaBattleRecordView');
  await game.takeScreenshot('arena_records');
  await game.tap('detail_Btn', 'SeasonArenaBattleRecordView');
  await game.waitUntilOpen('BattleFrame');
  expect([...game.errors, ...bob.errors]).toEqual([]);
});

/** Refreshes the list of opponents until it contains this player. */
async function refreshUntilListed(player: GamePage, playerId: number): Promise<void> {
  const isListedCode = `${ARENA_MODULE}.rivals.some(({ baseInfo }) => baseInfo.playerId === ${playerId})`;
  while (!(await player.page.evaluate(isListedCode))) {
    await player.tap('refresh_Btn', ARENA_VIEW);
    await player.page.waitForTimeout(500);
  }
}
