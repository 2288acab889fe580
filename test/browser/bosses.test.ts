import { expect, test } from 'vitest';
import { enter, game, host, playInBrowser, reload } from './play';

const dreams = 'DailyFortressMainView';
const bosses = 'TrialBossMainView';

playInBrowser(61);

async function open(mode: string, view: string): Promise<void> {
  await game.tapText('冒险');
  await game.tap('campaign_btn', 'MainView');
  await game.tapText(mode, 'CommonEntranceView');
  await game.untilOpen(view);
}

const triesLeft = () => game.textOf('buyTimes', dreams);

/** Fights the first nightmare of the day. */
async function dream(): Promise<void> {
  await game.tapText('挑战', dreams);
  await game.tap('btn_skip', 'BattleFrame');
  await game.tap('black_bg_node', 'BattleResultView');
  await game.untilGone('BattleFrame');
}

/** Fights the boss of the day and sets a new damage record. Returns the number of presents won. */
async function strike(picture: string): Promise<number> {
  await game.tap('challenge_trial_btn', bosses);
  await game.tap('btn_skip', 'TrialBossBattleShellView');
  await game.tap('touch_layer', 'TrialBossNewRecordView');
  await game.untilOpen('TrialBossChallSuccView');
  await game.picture(picture);
  await game.tap('confirm_btn', 'TrialBossChallSuccView');
  await game.untilGone('TrialBossBattleShellView');
  const rewards = "ClassUtils.getClass('TrialBossModule').Ins.getShowRewardList()";
  return game.page.evaluate(`${rewards}.filter(({ isReceive }) => isReceive).length`);
}

test('a nightmare can be lost, won and swept, and stronger heroes win more presents from the boss of the day', async () => {
  await enter();
  await open('梦境挑战', dreams);
  await dream();
  expect(await triesLeft()).toBe('可挑战次数：3');
  await reload();
  await open('野外BOSS', bosses);
  const first = await strike('bosses-first');

  const [id] = /\d+/.exec(await game.textOf('playerName'))!;
  host.command(Number(id), 'UpHeroMax');
  await reload();
  await open('野外BOSS', bosses);
  expect(await strike('bosses-second')).toBeGreaterThan(first);
  await game.picture('bosses');

  await reload();
  await open('梦境挑战', dreams);
  await dream();
  await expect.poll(triesLeft).toBe('可挑战次数：2');
  await game.tapText('扫荡', dreams);
  await game.closeRewardPanel();
  await expect.poll(triesLeft).toBe('可挑战次数：1');
  await game.picture('bosses-dreams');
  expect(game.errors).toEqual([]);
});
