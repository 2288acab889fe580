import { afterEach, expect, test } from 'vitest';
import { thing } from '#content/tables/things';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { raise } from '#sandbox/features/player/playerInfo';
import { amountOf } from '#sandbox/trade';
import { type GamePlay, playGame } from '#test/harness/playGame';
import { ActivityModule } from '../activity/common/ActivityModule';
import { giftsOf } from '../activity/offer/gifts';
import { BagModule } from '../bag/BagModule';
import { leftOf } from '../common/offer/Offer';
import { PriceList } from '../common/offer/PriceList';
import { PlayerModule } from '../player/PlayerModule';

let game: GamePlay;
afterEach(() => game.end());

/** The page on which the player pays. */
const pay = (url: string) => JSON.parse(game.service.answer(url, 'local', 'POST').text);

test('a gift is paid for and comes once, and the screen says so', async () => {
  game = await playGame();
  const { playerId } = PlayerModule.Ins.playerInfo!;
  const { world } = game.service.gameServer;
  const player = world.findPlayer(playerId);
  world.transact(() => raise(player, 3));
  game.openPage();
  await game.enter();
  await game.until('the list of prices is there', () => PriceList.Ins.goods !== undefined);
  await game.until('the gifts are there', () => ActivityModule.Ins.isOpen(Code.TimeLimitGift));
  const orders: { orderID: string; sdkExt: { url: string } }[] = [];
  SDKMgr.Ins.sdk.purchase = (order) => void orders.push(JSON.parse(order));
  const [type, hourglass] = thing('hourglass');
  const owned = () => [BagModule.Ins.getItemNumByID(hourglass), amountOf(player, type, hourglass)];
  const gift = () => giftsOf(Code.TimeLimitGift)[1].offer;
  const before = owned();

  for (let tap = 1; tap <= 2; tap++) {
    gift().buy(1, () => {});
    await game.until('the host is asked', () => orders.length === tap);
  }
  const [first, second] = orders;
  expect(second.orderID, 'one open order for a row').toBe(first.orderID);
  const paid = [first, second].map(({ sdkExt }) => pay(sdkExt.url));
  expect(paid).toEqual([
    { status: 'ok', isNew: true },
    { status: 'ok', isNew: false },
  ]);
  await game.until('the gift is sold', () => leftOf(gift()) === 0);
  await game.until('its reward is there', () => owned()[0] === before[0] + 2);
  expect(owned()).toEqual(before.map((num) => num + 2));
  expect(PlayerModule.Ins.playerVip).toMatchObject({ exp: 6 });
  expect(game.errors).toEqual([]);
});
