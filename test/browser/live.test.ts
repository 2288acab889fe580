import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { enterWithItems, game, HALF_RESOLUTION, openActivity, playInBrowser } from './play';

const STREAM = 'ActViewLiveStream';

playInBrowser(60, HALF_RESOLUTION, { hasAllActivities: true });

test('a viewer of the live stream looks through the goods, buys one, sends the host a dish, and opens the preview', async () => {
  await enterWithItems(diamonds(1000));
  await openActivity(Code.LiveRefreshShop);
  await game.untilOpen(STREAM);
  await game.untilTextShown('讲解中', STREAM);
  await game.picture('live-open');
  const first = await game.textOf('lb_item_name', STREAM);
  const { mouse } = game.page;
  await mouse.move(600, 830);
  await mouse.down();
  await mouse.move(340, 830, { steps: 8 });
  await mouse.up();
  await game.page.waitForFunction(
    `UIMgr.getView(ClassUtils.getClass('${STREAM}')).root.find('lb_item_name').getComponent(ClassUtils.getClass('Label')).string !== '${first}'`,
  );
  await game.picture('live-scrolled');
  await game.tap('btn_ope', STREAM);
  await game.closeRewardPanel();

  await game.tap('btn_bag', STREAM);
  await game.tap('btnUse', STREAM);
  await game.closeRewardPanel();

  await game.tap('btn_refresh', STREAM);
  await game.tap('btn_preview', STREAM);
  await game.untilOpen('ActViewLiveStreamPreview');
  await game.picture('live-preview');
  expect(game.errors).toEqual([]);
});
