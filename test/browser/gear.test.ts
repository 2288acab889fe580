import { beforeEach, expect, test } from 'vitest';
import { enterWithItems, game, playInBrowser, reload } from './playInBrowser';

const FOOD = 2;
const [WHETSTONE, YARN] = [30000107, 30000110];
const [BEAR, CROWN, SHELL] = [60401, 80001, 80008];

playInBrowser(141);

beforeEach(() =>
  enterWithItems([1, FOOD, 100_000], [3, WHETSTONE, 5], [3, YARN, 100], [9, BEAR, 3], [11, CROWN, 1], [11, SHELL, 20]),
);

/** Opens the gear page in a hero's window. Returns the levels of the sword and of the relic. */
async function openGearAndReadLevels(): Promise<string[]> {
  await game.tapText('狗将');
  await game.tapText('看门阿黄');
  await game.tapText('装备', 'HeroQuickTrainView');
  return Promise.all(['equipLevel', 'magicalSpecialLevel'].map((name) => game.textOf(name, 'HeroQuickTrainView')));
}

test('a player upgrades the gear, toy and relic of a hero, and they are still upgraded after a reload', async () => {
  await game.tapText('装备');
  await game.tap('oneKeyUpLevelBtn', 'HeroEquipMainView');
  await game.tapText('进阶', 'HeroEquipMainView');
  await game.tap('okBtn', 'HeroEquipUpSectionPanel');
  await game.waitUntilClosed('HeroEquipUpSectionPanel');
  await game.tapText('玩具选择', 'HeroEquipMainView');
  await game.tapText('佩戴', 'ToySelectView');
  await game.tapText('神器选择', 'HeroEquipMainView');
  await game.tapText('穿戴', 'MagicalSelectPanel');
  await game.waitUntilClosed('MagicalSelectPanel');
  await game.takeScreenshot('gear');

  expect(await openGearAndReadLevels()).toEqual(['20', '1']);
  await game.tap('artifactItem', 'HeroQuickTrainView');
  await game.tap('upStarBtn', 'ToyDetailView');
  await game.tap('upStarBtn', 'ToyUpStarView');
  await game.closeSuccessPanel('ToyUpStarSuccessView');
  await game.tap('btn_close', 'ToyUpStarView');
  await game.waitUntilClosed('ToyUpStarView');
  await game.tap('btn_close', 'ToyDetailView');
  await game.waitUntilClosed('ToyDetailView');
  await game.tap('magicalItem', 'HeroQuickTrainView');
  await game.tap('btn_train', 'MagicalDetailPanel');
  await game.tap('btn_add', 'MagicalTrainPanel');
  await game.tap('btn_upLevel', 'MagicalTrainPanel');
  await expect.poll(() => game.textOf('lb_level', 'MagicalTrainPanel')).toBe('Lv.2');
  await game.tapText('升星', 'MagicalTrainPanel');
  await game.tap('btn_upStar', 'MagicalTrainPanel');
  await game.takeScreenshot('relic');

  await reload();
  expect(await openGearAndReadLevels()).toEqual(['20', '2']);
  expect(game.errors).toEqual([]);
});
