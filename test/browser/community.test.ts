import { describe, expect, test } from 'vitest';
import { MINUTE } from '#define/Time';
import { buildMiniGameHost } from '#tools/miniGameHost';
import { enterAsNewPlayer, game, HALF_RESOLUTION, host, playInBrowser, redeemCode } from './playInBrowser';

const COMMUNITY_VIEW = 'CommunityWelfareEntrance';
const STREAMING_VIEW = 'GameLiveSteamEntrance';

/** Page of the mini-game host, in a frame over the game. */
const getHostPage = () => game.page.frameLocator('iframe');
const closeHostPage = () => game.page.getByRole('button', { name: '关闭' }).click();
/** Taps the tab with this caption. Captions of tabs are vertical, with a line break after each character. */
const tapTab = (caption: string, viewName: string) => game.tapText([...caption].join('\\n'), viewName);

/**
 * Returns the errors of the page. Ignores that the version list of mini-game hosts is missing, because the game uses
 * its normal list instead.
 */
const relevantErrors = () => game.errors.filter((error) => !error.includes('/version..json'));

describe('in a mini-game host with a community', async () => {
  playInBrowser(13, HALF_RESOLUTION, { miniGameHost: await buildMiniGameHost() });

  test('players get rewards for taking part in the community and for streaming', async () => {
    await enterAsNewPlayer();
    await game.goHome();
    await game.tapSideButton('CommunityWelfare');
    await game.page.getByRole('button', { name: '进入游戏圈' }).click();
    await getHostPage().getByPlaceholder('分享你的冒险…').fill('<b>汪！');
    await getHostPage().getByRole('button', { name: '发布' }).click();
    await getHostPage().getByText('<b>汪！').waitFor();
    await getHostPage().locator('.like:enabled').last().click();
    await game.takeScreenshot('community-club');
    await getHostPage().locator('nav').getByText('公众号').click();
    await getHostPage().locator('.public').getByRole('button', { name: '关注' }).click();
    await getHostPage().getByPlaceholder('关注有礼').fill('关注有礼');
    await getHostPage().getByRole('button', { name: '发送' }).click();
    const code = await getHostPage().locator('.public b').innerText();
    await closeHostPage();

    await tapTab('福利活动', COMMUNITY_VIEW);
    await game.takeScreenshot('community-tasks');
    await game.tapItem(0, 'list', COMMUNITY_VIEW, 'btn_ope');
    await game.closeRewardPanel();
    await tapTab('签到活动', COMMUNITY_VIEW);
    await game.tapText('签到', COMMUNITY_VIEW);
    await game.closeRewardPanel();
    await game.tap('btn_close', COMMUNITY_VIEW);

    await game.goHome();
    await game.tapSideButton('LiveSteam');
    await tapTab('直播任务', STREAMING_VIEW);
    await game.tapText('一键直播', STREAMING_VIEW);
    await getHostPage().getByText('直播中').waitFor();
    host.advanceClock(MINUTE);
    await game.waitUntilTextShown('今天已直播1分钟', STREAMING_VIEW);
    await closeHostPage();
    await game.tap('btn_close', STREAMING_VIEW);

    await redeemCode(code);
    expect(relevantErrors()).toEqual([]);
  });

  test('after cancelling a payment, a player can still buy at the same price', async () => {
    await enterAsNewPlayer();
    await game.evaluate("ClassUtils.getClass('RechargeMgr').Ins.openRechargeView()");
    await game.waitUntilOpen('RechargeView');
    for (const answer of ['取消', '确认']) {
      await game.tapText('6元', 'RechargeView');
      await getHostPage().getByRole('button', { name: answer }).click();
    }
    await game.closeRewardPanel();
    expect(relevantErrors()).toEqual([]);
  });
});

describe('without a mini-game host', () => {
  playInBrowser(13, HALF_RESOLUTION);

  test('the home screen has no buttons for community and streaming', async () => {
    await enterAsNewPlayer();
    const visibleButtonsCode =
      "['CommunityWelfare', 'LiveSteam', 'MAIL'].map((id) => Boolean(UIMgr.getLayer(0).parent.find(id)))";
    expect(await game.page.evaluate(visibleButtonsCode)).toEqual([false, false, true]);
  });
});
