import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { calendarEntryOf } from '#rules/activities/calendar';
import { SERVER_START } from './GameHost';
import { enterWithItems, game, HALF_RESOLUTION, host, openActivity, playInBrowser } from './playInBrowser';

const [CARDS_VIEW, MARKET_VIEW] = ['ActView92_new', 'ActEntranceView'];

playInBrowser(61, HALF_RESOLUTION);

/** Capacity of the pot for idle rewards, in hours. */
const readPotHours = () =>
  game.page.evaluate<number>("ClassUtils.getClass('HangUpModule').Ins.hangupInfo.hangUpLimit / 3600");

test('a player claims a free reward, buys a card that enlarges the pot, and exchanges candy for an item', async () => {
  const playerDates = { firstDay: SERVER_START, lastRunOf: () => undefined };
  const { startDt = SERVER_START } =
    calendarEntryOf(Code.ExchangeShop)!.schedule(SERVER_START, playerDates, Code.ExchangeShop) ?? {};
  if (startDt > SERVER_START) host.advanceClock(startDt - SERVER_START + 60);
  await enterWithItems(item('candy', 3));

  await openActivity(Code.WholeLifeCard);
  await game.waitUntilOpen(CARDS_VIEW);
  await game.takeScreenshot('cards');
  await game.tap('free_get_btn', CARDS_VIEW);
  await game.closeRewardPanel();
  await game.waitUntilTextShown('已领取', CARDS_VIEW);

  const before = await readPotHours();
  await game.tapText('98元', CARDS_VIEW);
  await game.page.frameLocator('iframe').locator('button.yes').click();
  await game.closeRewardPanel();
  expect((await readPotHours()) - before).toBe(2);
  await game.takeScreenshot('cards-bought');

  // Opens the shop directly instead of tapping its button, because an offer could cover the home screen.
  await game.goHome();
  await openActivity(Code.ExchangeShop);
  await game.waitUntilTextShown('限购:0/4', MARKET_VIEW);
  await game.takeScreenshot('market');
  await game.tapItem(0, 'list_items', MARKET_VIEW, 'node_purchase');
  await game.tap('btn_buy', 'Actview88UseView');
  await game.closeRewardPanel();
  await game.waitUntilTextShown('限购:1/4', MARKET_VIEW);
  expect(game.errors).toEqual([]);
});
