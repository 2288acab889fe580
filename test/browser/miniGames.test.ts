import { expect, test, vi } from 'vitest';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Toy } from '#rules/games/elimination';
import type { Fruit } from '#rules/games/FruitGame';
import { eliminationPlayers, fruitPlayers } from '#test/harness/miniGamePlayers';
import {
  advanceGame,
  END_VIEW,
  enterInWeekOfGame,
  openGame,
  readGameData,
  readOwnedFood,
  readResult,
  readViewMember,
  startGame,
  viewMemberCode,
} from './miniGames';
import { game, HALF_RESOLUTION, playInBrowser, reload } from './playInBrowser';

playInBrowser(60, HALF_RESOLUTION);

const TOY_GAME_VIEW = 'ChessView';
const readBoard = () => readViewMember<Toy[][]>(TOY_GAME_VIEW, 'game.board');

/** Taps toys until no taps are left. */
async function useAllTaps(): Promise<void> {
  while (await readViewMember<number>(TOY_GAME_VIEW, 'game.tapsLeft')) {
    await game.page.waitForFunction(viewMemberCode(TOY_GAME_VIEW, 'canHit'));
    await game.tap(`GridItem${eliminationPlayers.skilled({ board: await readBoard() } as never)}`, TOY_GAME_VIEW);
  }
}

test('toy game: a lost game, a game that beats the boss, and a game that ends without a connection', async () => {
  await enterInWeekOfGame(Code.Elimination);
  await openGame(Code.Elimination, TOY_GAME_VIEW);
  await startGame(TOY_GAME_VIEW);
  await game.takeScreenshot('toys');
  await advanceGame(TOY_GAME_VIEW, 61);
  expect(await readResult()).toBe(0);
  await game.takeScreenshot('toys-lost');
  const before = await readOwnedFood();
  await game.tap('again_btn', END_VIEW);
  await game.page.waitForFunction(viewMemberCode(TOY_GAME_VIEW, '_is_gaming'));
  await useAllTaps();
  const score = await readResult();
  await game.takeScreenshot('toys-won');
  expect(score).toBeGreaterThan(30_000);
  await expect.poll(readOwnedFood).toBeGreaterThan(before);
  expect(await readGameData(Code.Elimination)).toMatchObject({ times: 1, best: score });

  await game.tap('again_btn', END_VIEW);
  await game.page.waitForFunction(viewMemberCode(TOY_GAME_VIEW, '_is_gaming'));
  const board = await readBoard();
  await reload();
  await openGame(Code.Elimination, TOY_GAME_VIEW);
  await startGame(TOY_GAME_VIEW);
  expect(await readBoard()).toEqual(board);
  await game.goOffline();
  await game.page.evaluate(`${viewMemberCode(TOY_GAME_VIEW, 'end({ taps: [] }, 0)')}`);
  const foodBeforeReward = await readOwnedFood();
  await game.goOnline();
  await readResult();
  expect([(await readOwnedFood()) > foodBeforeReward, await readGameData(Code.Elimination)]).toMatchObject([
    true,
    { times: 0, best: score },
  ]);
  expect(game.errors.filter((error) => !/ERR_INTERNET|WebSocket|Is Error And Close/.test(error))).toEqual([]);
});

const FRUIT_GAME_VIEW = 'ActView2017';
/**
 * Fixed random value for the series of fruits that the game drops. With this series, careful players reach a high
 * score.
 */
const RANDOM_VALUE = 7 / 16;

test("fruit game: dropping fruits with care wins, dropping none doesn't", async () => {
  await enterInWeekOfGame(Code.HitWatermelon);
  await openGame(Code.HitWatermelon, FRUIT_GAME_VIEW);
  const randomSpy = vi.spyOn(Math, 'random').mockReturnValue(RANDOM_VALUE);
  await startGame(FRUIT_GAME_VIEW);
  randomSpy.mockRestore();
  // Stops the engine, so that only `advanceGame` moves the time. The result must not depend on the speed of the
  // machine.
  await game.page.evaluate(`engine.stop(); ${viewMemberCode(FRUIT_GAME_VIEW, 'basket.pendingTime = 0')}`);
  for (let dropsLeft = 80; dropsLeft > 0 && !(await readViewMember(FRUIT_GAME_VIEW, '_is_end')); dropsLeft--) {
    const basket = await game.page.evaluate<{ fruits: Fruit[]; nextKinds: number[] }>(`(() => {
      const { fruits, nextKinds } = ${viewMemberCode(FRUIT_GAME_VIEW, 'basket')};
      return { fruits: fruits.map(({ kind, x, y }) => ({ kind, x, y })), nextKinds };
    })()`);
    const x = fruitPlayers.attentive(basket as never);
    await game.page.mouse.click(360 + x, 700, { delay: 20 });
    await advanceGame(FRUIT_GAME_VIEW, 1);
    if (dropsLeft === 40) await game.takeScreenshot('fruits');
  }
  await advanceGame(FRUIT_GAME_VIEW, 3);
  await game.page.evaluate('engine.run()');
  const score = await readResult();
  await game.takeScreenshot('fruits-won');
  expect(score).toBeGreaterThan(4000);
  await game.tap('again_btn', END_VIEW);
  await game.page.waitForFunction(viewMemberCode(FRUIT_GAME_VIEW, '_is_gaming'));
  await advanceGame(FRUIT_GAME_VIEW, 121);
  expect(await readResult()).toBe(0);
  expect([await readGameData(Code.HitWatermelon), game.errors]).toMatchObject([{ times: 1, best: score }, []]);
});
