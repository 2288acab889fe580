import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { enterAsNewPlayer, game, HALF_RESOLUTION, host, playInBrowser, reload } from './playInBrowser';

const HERO_ENTITY_TYPE = 4;
/** Code of the rarest hero. The player gets this hero untrained, so that it falls early in the run. */
const UNTRAINED_HERO = 41003001;
const MAIN_VIEW = 'CanyonMainView';
const FIRST_TEAM_VIEW = 'CanyonConfirmFormationView';
const TEAM_CHANGE_VIEW = 'CanyonFormationView';
const BATTLE_VIEW = 'CanyonBattleView';
const TALENT_VIEW = 'CanyonSelectBuffView';
const RESULT_VIEW = 'CanyonBattleResultView';

playInBrowser(61, HALF_RESOLUTION);

const BATTLE_RUNTIME_CODE = "ClassUtils.getClass('BattleModule').Ins.getRuntime(28)";

/** Waits for a running fight and returns its uuid. */
async function waitForFight(): Promise<string> {
  const uuid = await game.page.waitForFunction<string>(
    `${BATTLE_RUNTIME_CODE}.isInBattle && ${BATTLE_RUNTIME_CODE}.uuid`,
  );
  return uuid.jsonValue();
}

/** Skips fights until the view opens. */
const skipUntilOpen = (view: string) =>
  game.page.waitForFunction(`UIMgr.isOpen('${view}') || (${BATTLE_RUNTIME_CODE}.scene?.skip(), false)`, undefined, {
    polling: 300,
  });

async function openCanyon(): Promise<void> {
  await game.tap('btn_canyon');
  await game.tap('challenge_btn', MAIN_VIEW);
}

test('a run of the canyon: heroes learn a talent, a fallen hero is replaced, the fight survives a reload, and the next day the first waves are won without a fight', async () => {
  // Stops the clock, because the choice of a talent expires after ten seconds and a slow machine can need longer.
  host.stopClock();
  let playerId = 0;
  await enterAsNewPlayer((id) => {
    playerId = id;
    host.command(id, 'UpHeroMax');
    host.give(id, [HERO_ENTITY_TYPE, UNTRAINED_HERO, 1]);
  });

  await openCanyon();
  // Removes two strong heroes from the team and adds the untrained one. The strong heroes could protect the untrained
  // one.
  for (const i of [3, 4, 0]) await game.tapItem(i, 'content', FIRST_TEAM_VIEW);
  await game.tap('enter_btn', FIRST_TEAM_VIEW);
  await game.waitUntilOpen(BATTLE_VIEW);
  await skipUntilOpen(TALENT_VIEW);
  await game.tap('item01', TALENT_VIEW);
  await game.tap('comfirm_btn', TALENT_VIEW);
  await game.waitUntilClosed(TALENT_VIEW);
  await game.tap('formation_btn', BATTLE_VIEW);
  for (const i of [3, 4]) await game.tapItem(i, 'content', TEAM_CHANGE_VIEW);
  await game.takeScreenshot('canyon-team');
  host.command(playerId, 'setCanyonSectionId', 98);
  await game.tap('enter_btn', TEAM_CHANGE_VIEW);

  const lastFightUuid = await waitForFight();
  await game.takeScreenshot('canyon-fight');
  await reload();
  await openCanyon();
  expect(await waitForFight()).toBe(lastFightUuid);
  await skipUntilOpen(RESULT_VIEW);
  expect(await game.textOf('pass_stage_tip_lb', RESULT_VIEW)).toBe('恭喜你本轮通关97波');
  await game.tap('comfirm_btn', RESULT_VIEW);
  await game.waitUntilOpen(MAIN_VIEW);
  expect(await game.textOf('buyTimes', MAIN_VIEW)).toBe('进入次数：0');

  host.advanceClock(DAY);
  await game.tap('challenge_btn', MAIN_VIEW);
  await game.tap('btn_confirm');
  await game.closeRewardPanel();
  await game.tap('quick_get_btn', TALENT_VIEW);
  await game.tap('comfirm_btn', 'CanyonBuffRewardView');
  await game.tap('challenge_btn', MAIN_VIEW);
  await game.waitUntilOpen(FIRST_TEAM_VIEW);
  expect(await game.page.evaluate("ClassUtils.getClass('CanyonModule').Ins.stageInfo.stageId")).toBe(93);
  expect(game.errors).toEqual([]);
});
