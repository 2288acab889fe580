import { expect, test } from 'vitest';
import { diamonds } from '#content/tables/items';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { enterWithItems, game, HALF_RESOLUTION, openActivity, playInBrowser } from './playInBrowser';

const STREAM_VIEW = 'ActViewLiveStream';

playInBrowser(60, HALF_RESOLUTION, { hasAllActivities: true });

test('a viewer of the live stream looks through the goods, buys one, sends the host a dish, and opens the preview', async () => {
  await enterWithItems(diamonds(1000));
  await openActivity(Code.LiveRefreshShop);
  await game.waitUntilOpen(STREAM_VIEW);
  await game.waitUntilTextShown('讲解中', STREAM_VIEW);
  await game.takeScreenshot('live-open');
  const firstItemName = await game.textOf('lb_item_name', STREAM_VIEW);
  const { x, y } = await game.waitUntilTouchable('goods_strip', STREAM_VIEW);
  const { mouse } = game.page;
  await mouse.move(x + 240, y);
  await mouse.down();
  await mouse.move(x - 20, y, { steps: 8 });
  await mouse.up();
  await game.page.waitForFunction(
    `UIMgr.getView(ClassUtils.getClass('${STREAM_VIEW}')).root.find('lb_item_name').getComponent(ClassUtils.getClass('Label')).string !== '${firstItemName}'`,
  );
  await game.takeScreenshot('live-scrolled');
  await game.tap('btn_ope', STREAM_VIEW);
  await game.closeRewardPanel();

  await game.tap('btn_bag', STREAM_VIEW);
  await game.tap('btnUse', STREAM_VIEW);
  await game.closeRewardPanel();

  await game.tap('btn_refresh', STREAM_VIEW);
  await game.tap('btn_preview', STREAM_VIEW);
  await game.waitUntilOpen('ActViewLiveStreamPreview');
  await game.takeScreenshot('live-preview');
  expect(game.errors).toEqual([]);
});
