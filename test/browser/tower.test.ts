import { expect, test } from 'vitest';
import { enter, game, host, playInBrowser, reload } from './play';

playInBrowser(61);

const floor = (): Promise<number> =>
  game.page.evaluate("ClassUtils.getClass('ChampionModule').Ins.championInfo?.id ?? 0");
const isFree = "!UIMgr.getView(ClassUtils.getClass('ChampionView')).getElm('blockNode').active";

async function climb(): Promise<void> {
  await game.tapText('冒险');
  await game.tap('campaign_btn', 'MainView');
  await game.tapText('荣耀之塔', 'CommonEntranceView');
  await game.untilOpen('ChampionView');
}

/**
 * Fights for the next floor. `isFightShown` says whether the fight is shown: once a victory has been skipped, the next
 * fights aren't.
 */
async function fight(isSeen: boolean): Promise<void> {
  await game.tap('challengeBtn', 'ChampionView');
  if (isSeen) await game.tap('btn_skip', 'BattleFrame');
  await game.tap('black_bg_node', 'BattleResultView');
  await game.untilGone('BattleFrame');
  await game.waitFor(isFree);
}

test('a player climbs to the roof, opens the chest, continues in the next tower, and loses on a much higher floor', async () => {
  let player = 0;
  await enter((id) => {
    player = id;
    host.command(id, 'UpHeroMax');
    host.command(id, 'setChampionNum', { num: 8 });
  });
  await climb();
  await fight(true);
  await game.picture('tower-floor');
  await fight(false);
  expect(await floor()).toBe(11);
  await game.picture('tower-roof');

  await game.tap('rewardBox', 'ChampionView');
  await game.closeRewardPanel();
  await game.waitFor(isFree);
  await game.picture('tower-next');
  await fight(false);
  expect(await floor()).toBe(12);

  host.command(player, 'setChampionNum', { num: 295 });
  await reload();
  await climb();
  await fight(true);
  expect([await floor(), await game.textOf('buyTimes', 'ChampionView')]).toEqual([296, '4/5']);
  await game.picture('tower-defeat');
  expect(game.errors).toEqual([]);
});
