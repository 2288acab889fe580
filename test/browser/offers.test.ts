import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { enterAsNewPlayer, game, HALF_RESOLUTION, host, playInBrowser, reload } from './playInBrowser';

playInBrowser(45, HALF_RESOLUTION);

const [FIRST_RECHARGE_VIEW, NEXT_OFFER_VIEW, STAGE_GIFT_VIEW] = ['ActView345', 'ActView2', 'ActView334'];

/**
 * Turns on the offers that open by themselves, and triggers the first one. `playInBrowser` turns these offers off for
 * all tests.
 */
const allowOffers = () =>
  game.page.evaluate("window.acceptsOffers = true; ClassUtils.getClass('OfferModule').Ins.enqueueNewOffers(345)");

/** Claims the reward of a day. The first reward contains a new hero, whose view has to be closed first. */
async function claimReward(hasNewHero = false): Promise<void> {
  await game.tapText('领取', FIRST_RECHARGE_VIEW);
  if (hasNewHero) await game.tap('closeBtn', 'NewHeroGetView');
  await game.closeRewardPanel();
}

test('a new player buys the first recharge from its pop-up and claims rewards on two more days, and an offer expires', async () => {
  await enterAsNewPlayer();
  await game.goHome();
  await allowOffers();
  await game.waitUntilOpen(FIRST_RECHARGE_VIEW);
  await game.takeScreenshot('first_recharge');
  await game.tap('buyBtn', FIRST_RECHARGE_VIEW);
  await game.page.frameLocator('iframe').locator('button.yes').click();
  await game.waitUntilTextShown('已购买', FIRST_RECHARGE_VIEW);
  await claimReward(true);
  await game.tap('closeBtn', FIRST_RECHARGE_VIEW);
  // The next offer opens by itself, but only once.
  await game.waitUntilOpen(NEXT_OFFER_VIEW);
  await game.takeScreenshot('career_gift');
  await game.tap('closeBtn', NEXT_OFFER_VIEW);

  for (const day of [2, 3]) {
    host.advanceClock(DAY);
    await reload();
    await game.tapSideButton('Activity345');
    await game.waitUntilOpen(FIRST_RECHARGE_VIEW);
    await claimReward();
    await game.takeScreenshot(`first_recharge_${day}`);
    await game.goHome();
  }

  await game.tapSideButton('Activity334');
  await game.waitUntilOpen(STAGE_GIFT_VIEW);
  await game.takeScreenshot('stage_gift');
  host.advanceClock(DAY);
  await game.waitUntilClosed(STAGE_GIFT_VIEW);
  expect(game.errors).toEqual([]);
});
