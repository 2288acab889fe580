import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { enter, game, HALF_RESOLUTION, host, playInBrowser, reload } from './play';

const HERO = 4;
/** The rarest hero. The player gets it untrained, so it falls early. */
const PUPPY = 41003001;
const MAIN = 'CanyonMainView';
const FIRST_TEAM = 'CanyonConfirmFormationView';
const NEXT_TEAM = 'CanyonFormationView';
const FIGHTS = 'CanyonBattleView';
const TALENTS = 'CanyonSelectBuffView';
const RESULT = 'CanyonBattleResultView';

playInBrowser(61, HALF_RESOLUTION);

const battles = "ClassUtils.getClass('BattleModule').Ins.getRuntime(28)";

/** Waits for a running fight and returns its uuid. */
async function fight(): Promise<string> {
  const uuid = await game.page.waitForFunction<string>(`${battles}.isInBattle && ${battles}.uuid`);
  return uuid.jsonValue();
}

/** Skips fights until the view opens. */
const skipUntilOpen = (view: string) =>
  game.page.waitForFunction(`UIMgr.isOpen('${view}') || (${battles}.scene?.skip(), false)`, undefined, {
    polling: 300,
  });

async function toCanyon(): Promise<void> {
  await game.tap('btn_canyon');
  await game.tap('challenge_btn', MAIN);
}

test('a run of the canyon: heroes learn a talent, a fallen hero is replaced, the fight survives a reload, and the next day waves can be swept', async () => {
  // The choice of a talent expires after ten seconds, and a slow machine may need longer.
  host.stopClock();
  let player = 0;
  await enter((id) => {
    player = id;
    host.command(id, 'UpHeroMax');
    host.give(id, [HERO, PUPPY, 1]);
  });

  await toCanyon();
  // The untrained hero replaces two strong ones that could have protected it.
  for (const i of [3, 4, 0]) await game.tapItem(i, 'content', FIRST_TEAM);
  await game.tap('enter_btn', FIRST_TEAM);
  await game.untilOpen(FIGHTS);
  await skipUntilOpen(TALENTS);
  await game.tap('item01', TALENTS);
  await game.tap('comfirm_btn', TALENTS);
  await game.untilGone(TALENTS);
  await game.tap('formation_btn', FIGHTS);
  for (const i of [3, 4]) await game.tapItem(i, 'content', NEXT_TEAM);
  await game.picture('canyon-team');
  host.command(player, 'setCanyonSectionId', 98);
  await game.tap('enter_btn', NEXT_TEAM);

  const last = await fight();
  await game.picture('canyon-fight');
  await reload();
  await toCanyon();
  expect(await fight()).toBe(last);
  await skipUntilOpen(RESULT);
  expect(await game.textOf('pass_stage_tip_lb', RESULT)).toBe('恭喜你本轮通关97波');
  await game.tap('comfirm_btn', RESULT);
  await game.untilOpen(MAIN);
  expect(await game.textOf('buyTimes', MAIN)).toBe('进入次数：0');

  host.advanceClock(DAY);
  await game.tap('challenge_btn', MAIN);
  await game.tap('btn_confirm');
  await game.closeRewardPanel();
  await game.tap('quick_get_btn', TALENTS);
  await game.tap('comfirm_btn', 'CanyonBuffRewardView');
  await game.tap('challenge_btn', MAIN);
  await game.untilOpen(FIRST_TEAM);
  expect(await game.page.evaluate("ClassUtils.getClass('CanyonModule').Ins.stageInfo.stageId")).toBe(93);
  expect(game.errors).toEqual([]);
});
