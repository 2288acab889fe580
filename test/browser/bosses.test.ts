import { expect, test } from 'vitest';
import { enterAsNewPlayer, game, host, playInBrowser, reload } from './playInBrowser';

const NIGHTMARE_VIEW = 'DailyFortressMainView';
const BOSS_VIEW = 'TrialBossMainView';

playInBrowser(61);

async function openMode(mode: string, view: string): Promise<void> {
  await game.tapText('冒险');
  await game.tap('campaign_btn', 'MainView');
  await game.tapText(mode, 'CommonEntranceView');
  await game.waitUntilOpen(view);
}

const readTriesLeft = () => game.textOf('buyTimes', NIGHTMARE_VIEW);

/** Fights the first nightmare of the day. */
async function fightNightmare(): Promise<void> {
  await game.tapText('挑战', NIGHTMARE_VIEW);
  await game.tap('btn_skip', 'BattleFrame');
  await game.tap('black_bg_node', 'BattleResultView');
  await game.waitUntilClosed('BattleFrame');
}

/** Fights the boss of the day and sets a new damage record. Returns the number of presents won. */
async function fightBoss(screenshotName: string): Promise<number> {
  await game.tap('challenge_trial_btn', BOSS_VIEW);
  await game.tap('btn_skip', 'TrialBossBattleShellView');
  await game.tap('touch_layer', 'TrialBossNewRecordView');
  await game.waitUntilOpen('TrialBossChallSuccView');
  await game.takeScreenshot(screenshotName);
  await game.tap('confirm_btn', 'TrialBossChallSuccView');
  await game.waitUntilClosed('TrialBossBattleShellView');
  const rewards = "ClassUtils.getClass('TrialBossModule').Ins.getShowRewardList()";
  return game.page.evaluate(`${rewards}.filter(({ isReceive }) => isReceive).length`);
}

test('a player can lose a nightmare, win it and win it again without a fight, and stronger heroes win more presents from the boss of the day', async () => {
  await enterAsNewPlayer();
  await openMode('梦境挑战', NIGHTMARE_VIEW);
  await fightNightmare();
  expect(await readTriesLeft()).toBe('可挑战次数：3');
  await reload();
  await openMode('野外BOSS', BOSS_VIEW);
  const firstPresents = await fightBoss('bosses-first');

  const [id] = /\d+/.exec(await game.textOf('playerName'))!;
  host.command(Number(id), 'UpHeroMax');
  await reload();
  await openMode('野外BOSS', BOSS_VIEW);
  expect(await fightBoss('bosses-second')).toBeGreaterThan(firstPresents);
  await game.takeScreenshot('bosses');

  await reload();
  await openMode('梦境挑战', NIGHTMARE_VIEW);
  await fightNightmare();
  await expect.poll(readTriesLeft).toBe('可挑战次数：2');
  await game.tapText('扫荡', NIGHTMARE_VIEW);
  await game.closeRewardPanel();
  await expect.poll(readTriesLeft).toBe('可挑战次数：1');
  await game.takeScreenshot('bosses-dreams');
  expect(game.errors).toEqual([]);
});
