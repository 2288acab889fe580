import { beforeEach, test } from 'vitest';
import { enterWith, game, playInBrowser } from './play';

const FOOD = 2;
const [WHETSTONE, WOOL, STAR_DUST] = [30000107, 30000153, 30000151];
const [BEAR, HOUSE_RUNE, CROWN, SHELL] = [60401, 70071, 80001, 80008];

playInBrowser(140);

beforeEach(() =>
  enterWith(
    [1, FOOD, 50_000],
    [3, WHETSTONE, 5],
    [3, WOOL, 100],
    [3, STAR_DUST, 1],
    [9, BEAR, 3],
    [10, HOUSE_RUNE, 2],
    [11, CROWN, 1],
    [11, SHELL, 20],
  ),
);

test('what a hero wears is strengthened, grabbed, starred, fed and engraved, and is there again', async () => {
  await game.tapText('玩具机');
  await game.tap('btn_common', 'ToyMakerView');
  await game.tap('sure_btn', 'CommonRewardView');
  await game.tap('btnClose', 'ToyMakerView');

  await game.tapText('装备');
  await game.tap('oneKeyUpLevelBtn', 'HeroEquipMainView');
  await game.tapText('进阶', 'HeroEquipMainView');
  await game.tap('okBtn', 'HeroEquipUpSectionPanel');
  await game.untilGone('HeroEquipUpSectionPanel');

  await game.tapText('玩具选择', 'HeroEquipMainView');
  await game.tapText('佩戴', 'ToySelectView');
  await game.picture('gear');
});
