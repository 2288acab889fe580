import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { enter, game, HALF_RESOLUTION, host, playInBrowser, reload } from './play';

playInBrowser(45, HALF_RESOLUTION);

const [FIRST, NEXT, STAGE] = ['ActView345', 'ActView2', 'ActView334'];

/** Allows offers to open by themselves, which other tests suppress, and announces the first one. */
const hearOffers = () =>
  game.page.evaluate("window.acceptsOffers = true; ClassUtils.getClass('OfferModule').Ins.announce(345)");

/** Claims the reward of a day. The first reward contains a new hero, whose view has to be closed first. */
async function claim(isNewcomer = false): Promise<void> {
  await game.tapText('领取', FIRST);
  if (isNewcomer) await game.tap('closeBtn', 'NewHeroGetView');
  await game.closeRewardPanel();
}

test('a new player buys the first recharge from its pop-up and claims rewards on two more days, and an offer expires', async () => {
  await enter();
  await game.goHome();
  await hearOffers();
  await game.untilOpen(FIRST);
  await game.picture('first_recharge');
  await game.tap('buyBtn', FIRST);
  await game.page.frameLocator('iframe').locator('button.yes').click();
  await game.untilTextShown('已购买', FIRST);
  await claim(true);
  await game.tap('closeBtn', FIRST);
  // The next offer opens by itself, but only once.
  await game.untilOpen(NEXT);
  await game.picture('career_gift');
  await game.tap('closeBtn', NEXT);

  for (const day of [2, 3]) {
    host.advanceClock(DAY);
    await reload();
    await game.tapEntry('Activity345');
    await game.untilOpen(FIRST);
    await claim();
    await game.picture(`first_recharge_${day}`);
    await game.goHome();
  }

  await game.tapEntry('Activity334');
  await game.untilOpen(STAGE);
  await game.picture('stage_gift');
  host.advanceClock(DAY);
  await game.untilGone(STAGE);
  expect(game.errors).toEqual([]);
});
