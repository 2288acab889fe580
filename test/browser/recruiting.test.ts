import { expect, test } from 'vitest';
import { enterWithItems, game, playInBrowser, reload } from './playInBrowser';

const RECRUITING_ITEM = 30000116;

playInBrowser(13);

/** Waits for the result of a hero draw. If views that introduce new red heroes open before the result, closes them. */
async function waitForResult(): Promise<void> {
  const openViewCode = `['NewHeroGetView', 'GashaponResultView'].find((name) => {
    const type = ClassUtils.getClass(name);
    return type && UIMgr.isOpen(type) && !UIMgr.getView(type).isPlayAnimation;
  })`;
  while ((await (await game.page.waitForFunction(openViewCode)).jsonValue()) === 'NewHeroGetView') {
    await game.takeScreenshot('recruiting-greeting');
    await game.tap('closeBtn', 'NewHeroGetView');
  }
}

/** Whether the rarest hero is in the team. */
async function isRarestHeroInTeam(): Promise<boolean> {
  await game.tapText('狗将');
  await game.tap('formationBtn', 'HeroMainView');
  await game.waitUntilOpen('HeroFormationView');
  return game.page.evaluate(`UIMgr.getView(ClassUtils.getClass('HeroFormationView')).getElm('content')
    .getComponent(ClassUtils.getClass('ScrollerListComponent')).dataProvider[0].isOnTeam`);
}

test('a new player draws once for free and then ten times, and the red hero joins the team', async () => {
  await enterWithItems([3, RECRUITING_ITEM, 10]);
  await game.tap('Gacha', 'HangUpView');
  await game.waitUntilOpen('GashaponMainView');
  await game.tap('btn_1', 'GashaponMainView');
  await waitForResult();
  await game.tap('toggle_skip', 'GashaponResultView');
  await game.tap('btn_10', 'GashaponResultView');
  await waitForResult();
  await game.takeScreenshot('recruiting');
  await game.tap('btn_sure', 'GashaponResultView');
  await game.waitUntilClosed('GashaponResultView');
  expect(await game.textOf('lb_limit', 'GashaponMainView')).toBe('再招募9次必得红将');
  await game.tap('btn_close', 'GashaponMainView');
  await game.waitUntilClosed('GashaponMainView');

  expect(await isRarestHeroInTeam()).toBe(false);
  await game.tapItem(0, 'content', 'HeroFormationView');
  await reload();
  expect(await isRarestHeroInTeam()).toBe(true);
  await game.tap('closeBtn', 'HeroFormationView');
  await game.tapText('冒险');
  await game.takeScreenshot('recruiting-fight');
  expect(game.errors).toEqual([]);
});
