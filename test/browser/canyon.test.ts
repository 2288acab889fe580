import { expect, test } from 'vitest';
import { enterWith, game, playInBrowser, reload } from './play';

const HERO = 4;
/** Legends of ten stars: without a level they are a match for the first waves. */
const LEGENDS = [41003010, 41003110, 41003210];
const SCREEN = 'CanyonBattleView';

playInBrowser(61);

const canyon = "ClassUtils.getClass('CanyonModule').Ins";
const ask = <T>(what: string) => game.page.evaluate<T>(`${canyon}.${what}`);
const isFighting = "ClassUtils.getClass('BattleModule').Ins.getRuntime(28).scene?.battleUUID";

/** The fight that plays is over at once. */
async function hurry(): Promise<void> {
  const uuid = await (await game.page.waitForFunction(isFighting)).jsonValue();
  await game.page.evaluate("ClassUtils.getClass('BattleModule').Ins.getRuntime(28).scene.skip()");
  await game.page.waitForFunction(`${isFighting} !== '${uuid}'`);
}

async function toFight(): Promise<void> {
  await game.tap('btn_canyon');
  await game.tap('challenge_btn', 'CanyonMainView');
}

test('a pack holds the canyon, learns something, is still there after a reload, and is beaten in the end', async () => {
  await enterWith(...LEGENDS.map((code) => [HERO, code, 1] as const));
  await toFight();
  await game.untilOpen('CanyonConfirmFormationView');
  // The rarest come first, and take the free places.
  for (const i of [0, 1]) await game.tapItem(i, 'content', 'CanyonConfirmFormationView');
  await game.picture('canyon_lineup');
  await game.tap('enter_btn', 'CanyonConfirmFormationView');
  await game.untilOpen(SCREEN);
  await game.page.waitForFunction(isFighting);
  await game.page.waitForTimeout(3000);
  await game.picture('canyon_fight');
  for (let wave = 1; wave <= 3; wave++) await hurry();
  await game.tap('item01', 'CanyonSelectBuffView');
  await game.picture('canyon_talent');
  await game.tap('comfirm_btn', 'CanyonSelectBuffView');
  await game.page.waitForFunction(isFighting);

  await reload();
  expect(await ask('stageInfo.stageId')).toBe(4);
  await toFight();
  await game.untilOpen(SCREEN);
  while (!(await game.page.evaluate("UIMgr.isOpen('CanyonBattleResultView')"))) {
    if (await game.page.evaluate("UIMgr.isOpen('CanyonSelectBuffView')")) {
      await game.tap('comfirm_btn', 'CanyonSelectBuffView');
      await game.untilGone('CanyonSelectBuffView');
    }
    await game.page.evaluate(`${isFighting} && ClassUtils.getClass('BattleModule').Ins.getRuntime(28).scene.skip()`);
    await game.page.waitForTimeout(200);
  }
  await game.picture('canyon_result');
  await game.tap('comfirm_btn', 'CanyonBattleResultView');
  await game.untilOpen('CanyonMainView');
  expect(await game.textOf('buyTimes', 'CanyonMainView')).toBe('进入次数：0');
  expect(game.errors).toEqual([]);
});
