import { expect, test } from 'vitest';
import { enterAsNewPlayer, game, host, playInBrowser, reload } from './playInBrowser';

playInBrowser(61);

const readFloor = (): Promise<number> =>
  game.page.evaluate("ClassUtils.getClass('ChampionModule').Ins.championInfo?.id ?? 0");
const IS_TOWER_READY_CODE = "!UIMgr.getView(ClassUtils.getClass('ChampionView')).getElm('blockNode').active";

async function openTower(): Promise<void> {
  await game.tapText('冒险');
  await game.tap('campaign_btn', 'MainView');
  await game.tapText('荣耀之塔', 'CommonEntranceView');
  await game.waitUntilOpen('ChampionView');
}

/**
 * Fights for the next floor. `isFightShown` must be false if the player has skipped an earlier victory, because the
 * game then shows only the results.
 */
async function fightForNextFloor(isFightShown: boolean): Promise<void> {
  await game.tap('challengeBtn', 'ChampionView');
  if (isFightShown) await game.tap('btn_skip', 'BattleFrame');
  await game.tap('black_bg_node', 'BattleResultView');
  await game.waitUntilClosed('BattleFrame');
  await game.waitFor(IS_TOWER_READY_CODE);
}

test('a player climbs to the roof, opens the chest, continues in the next tower, and loses on a much higher floor', async () => {
  let playerId = 0;
  await enterAsNewPlayer((id) => {
    playerId = id;
    host.command(id, 'UpHeroMax');
    host.command(id, 'setChampionNum', { num: 8 });
  });
  await openTower();
  await fightForNextFloor(true);
  await game.takeScreenshot('tower-floor');
  await fightForNextFloor(false);
  expect(await readFloor()).toBe(11);
  await game.takeScreenshot('tower-roof');

  await game.tap('rewardBox', 'ChampionView');
  await game.closeRewardPanel();
  await game.waitFor(IS_TOWER_READY_CODE);
  await game.takeScreenshot('tower-next');
  await fightForNextFloor(false);
  expect(await readFloor()).toBe(12);

  host.command(playerId, 'setChampionNum', { num: 295 });
  await reload();
  await openTower();
  await fightForNextFloor(true);
  expect([await readFloor(), await game.textOf('buyTimes', 'ChampionView')]).toEqual([296, '4/5']);
  await game.takeScreenshot('tower-defeat');
  expect(game.errors).toEqual([]);
});
