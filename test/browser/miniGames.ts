import { DAY } from '#define/Time';
import { type GameCode, SKILL_GAMES } from '#rules/activities/games';
import { FIRST_MONDAY } from '#rules/activities/runs';
import { SERVER_START } from './GameHost';
import { enterAsNewPlayer, game, host, openActivity } from './playInBrowser';

// This file contains helpers for the tests of all mini-games.

export const END_VIEW = 'ActView337EndView';

/** Code for a member of a view, including private ones, to run in the page. */
export const viewMemberCode = (view: string, member: string) =>
  `UIMgr.getView(ClassUtils.getClass('${view}')).${member}`;
export const readViewMember = <T>(view: string, member: string) => game.page.evaluate<T>(viewMemberCode(view, member));

/** Moves the clock to a week in which this mini-game is available, and enters as a new player. */
export async function enterInWeekOfGame(code: GameCode): Promise<void> {
  const week = Math.floor((SERVER_START - FIRST_MONDAY) / (7 * DAY));
  host.advanceClock(
    ((SKILL_GAMES.indexOf(code) - (week % SKILL_GAMES.length) + SKILL_GAMES.length) % SKILL_GAMES.length) * 7 * DAY,
  );
  await enterAsNewPlayer();
}

export async function openGame(code: GameCode, view: string): Promise<void> {
  await game.goHome();
  await openActivity(code);
  await game.waitUntilOpen(view);
}

export const startGame = async (view: string): Promise<void> => {
  await game.tapText('开始', view);
  await game.page.waitForFunction(viewMemberCode(view, '_is_gaming'));
};

/** Advances the mini-game by a number of seconds at once. */
export const advanceGame = (view: string, seconds: number) =>
  game.page.evaluate(`for (let i = 0; i < ${seconds * 60}; i++) ${viewMemberCode(view, 'onUpdate(1 / 60)')}`);

/** Waits until the result is complete, and returns the points that it shows. */
export async function readResult(): Promise<number> {
  await game.waitUntilOpen(END_VIEW);
  await game.page.waitForFunction(`${viewMemberCode(END_VIEW, 'rewardList.dataProvider')}.length > 0`);
  return Number(await game.textOf('all_damage_lb', END_VIEW));
}

export const readOwnedFood = () => game.page.evaluate<number>("ClassUtils.getClass('WalletModule').Ins.getCurrency(2)");
export const readGameData = (code: GameCode) =>
  game.page.evaluate<{ times: number; best: number }>(`ClassUtils.getClass('ActivityModule').Ins.getData(${code})`);
