import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { BLURRED, enter, game, host, playInBrowser, reload } from './play';

playInBrowser(45, BLURRED);

const [FIRST, NEXT, STAGE] = ['ActView345', 'ActView2', 'ActView334'];

/** What opens by itself, and keeps quiet in other tests. */
const hearOffers = () =>
  game.page.evaluate("window.hearsOffers = true; ClassUtils.getClass('OfferModule').Ins.announce(345)");

/** What a day brings. Somebody new is greeted first. */
async function claim(isNewcomer = false): Promise<void> {
  await game.tapText('领取', FIRST);
  if (isNewcomer) await game.tap('closeBtn', 'NewHeroGetView');
  await game.takeReward();
}

test('a new player buys the first recharge from its pop-up, comes back on two days, and loses an offer to the clock', async () => {
  await enter();
  await game.goHome();
  await hearOffers();
  await game.untilOpen(FIRST);
  await game.picture('first_recharge');
  await game.tap('buyBtn', FIRST);
  await game.page.frameLocator('iframe').locator('button.yes').click();
  await game.untilSaid('已购买', FIRST);
  await claim(true);
  await game.tap('closeBtn', FIRST);
  // What follows it shows once.
  await game.untilOpen(NEXT);
  await game.picture('career_gift');
  await game.tap('closeBtn', NEXT);

  for (const day of [2, 3]) {
    host.passTime(DAY);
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
  host.passTime(DAY);
  await game.untilGone(STAGE);
  expect(game.errors).toEqual([]);
});
