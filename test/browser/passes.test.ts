import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { enterAsNewPlayer, game, HALF_RESOLUTION, host, openActivity, playInBrowser, reload } from './playInBrowser';

const PASS_VIEW = 'ActView123';

playInBrowser(61, HALF_RESOLUTION);

test('a player fills a pass, claims its free and paid rewards, and buys levels', async () => {
  let playerId = 0;
  await enterAsNewPlayer((id) => {
    playerId = id;
    host.give(id, diamonds(1000));
    host.advanceClock(2 * DAY);
  });

  await openActivity(Code.ExperienceWarOrder);
  await game.waitUntilTextShown('0/150', PASS_VIEW);
  host.give(playerId, [Entity.EEntityTypeExp, Exp.EExpTypeExperienceWarOrder, 460]);
  await game.waitUntilTextShown('10/150', PASS_VIEW);
  await game.takeScreenshot('pass-filled');
  await game.tapItem(2, 'list_rewards', PASS_VIEW, 'btn_get');
  await game.closeRewardPanel();

  await game.tap('btn_buy', PASS_VIEW);
  await game.tap('btn_buy', 'ActView123RewardView');
  await game.page.frameLocator('iframe').locator('button.yes').click();
  await game.waitUntilClosed('ActView123RewardView');
  await game.tapItem(2, 'list_rewards', PASS_VIEW, 'btn_get');
  await game.closeRewardPanel();

  await game.tap('btn_buy', PASS_VIEW);
  await game.tap('btn_a1', 'ActView123BuyLevelView');
  await game.waitUntilTextShown('5级', 'ActView123BuyLevelView');
  await game.takeScreenshot('pass-levels');
  await game.tap('btn_buy', 'ActView123BuyLevelView');
  await game.waitUntilTextShown('Lv.5', PASS_VIEW);
  await game.takeScreenshot('pass-bought');

  await reload();
  await openActivity(Code.ExperienceWarOrder);
  await game.waitUntilTextShown('Lv.5', PASS_VIEW);
  expect(game.errors).toEqual([]);
});
