import { beforeEach, expect, test } from 'vitest';
import { enterWithItems, game, playInBrowser, reload } from './playInBrowser';

const FOOD = 2;
const [MEDAL, WHITE_SHARD, SHARD] = [30000105, 30000201, 31000001];

playInBrowser();

beforeEach(() => enterWithItems([1, FOOD, 1_000_000], [3, MEDAL, 5], [3, WHITE_SHARD, 10], [3, SHARD, 2]));

test('a new player upgrades the leader and a hero by level, rank and star, and they are still upgraded after a reload', async () => {
  await game.tapText('狗将');
  await game.waitUntilOpen('HeroMainView');
  await game.tapText('阿黄元帅');
  await game.waitUntilOpen('SummonerMainPanel');
  await game.tap('upLevelBtn', 'SummonerMainPanel');
  await game.tap('upSectionButton', 'SummonerUpSectionPanel');
  await game.waitUntilOpen('SummonerUpSectionSuccessView');
  await game.waitUntilClosed('SummonerUpSectionSuccessView');
  await game.tap('btn_close', 'SummonerMainPanel');

  await game.tapText('看门阿黄');
  await game.waitUntilOpen('HeroQuickTrainView');
  await game.tap('upLevelBtn', 'HeroQuickTrainView');
  await game.tap('upSectionBtn', 'HeroUpSectionView');
  await game.closeSuccessPanel('HeroUpSectionSuccessView');
  await game.tap('upLevelBtn', 'HeroQuickTrainView');
  const readLevel = () => game.textOf('lb_level', 'HeroQuickTrainView');
  await expect.poll(readLevel).toBe('Lv.40');

  await game.tapText('升星', 'HeroQuickTrainView');
  await game.tap('upStarBtn', 'HeroQuickTrainView');
  await game.tap('useBtn', 'HeroUpStarAutoExchangePanel');
  await game.closeRewardPanel();
  await game.tap('upStarBtn', 'HeroQuickTrainView');
  await game.closeSuccessPanel('HeroUpStarSuccessView');
  await game.takeScreenshot('heroes');

  await reload();
  await game.tapText('狗将');
  await game.tapText('看门阿黄+1');
  await game.waitUntilOpen('HeroQuickTrainView');
  expect(await readLevel()).toBe('Lv.40');
  expect(game.errors).toEqual([]);
});
