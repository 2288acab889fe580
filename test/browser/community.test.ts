import { describe, expect, test } from 'vitest';
import { MINUTE } from '#define/Time';
import { buildMiniGameHost } from '#tools/miniGameHost';
import { enter, game, HALF_RESOLUTION, host, playInBrowser, redeem } from './play';

const CLUB = 'CommunityWelfareEntrance';
const STREAMS = 'GameLiveSteamEntrance';

/** Page of the mini-game host, in a frame over the game. */
const page = () => game.page.frameLocator('iframe');
const closePage = () => game.page.getByRole('button', { name: '关闭' }).click();
/** Taps a tab. Its caption is vertical, with a line break after each character. */
const tapTab = (caption: string, window: string) => game.tapText([...caption].join('\\n'), window);

/**
 * Errors of the page, except for a missing file: mini-game hosts have their own version list, which doesn't exist here,
 * so the normal one is used.
 */
const errors = () => game.errors.filter((error) => !error.includes('/version..json'));

describe('in a mini-game host with a community', async () => {
  playInBrowser(13, HALF_RESOLUTION, { miniGameHost: await buildMiniGameHost() });

  test('players get rewards for taking part in the community and for streaming', async () => {
    await enter();
    await game.goHome();
    await game.tapEntry('CommunityWelfare');
    await game.page.getByRole('button', { name: '进入游戏圈' }).click();
    await page().getByPlaceholder('分享你的冒险…').fill('<b>汪！');
    await page().getByRole('button', { name: '发布' }).click();
    await page().getByText('<b>汪！').waitFor();
    await page().locator('.like:enabled').last().click();
    await game.picture('community-club');
    await page().locator('nav').getByText('公众号').click();
    await page().locator('.public').getByRole('button', { name: '关注' }).click();
    await page().getByPlaceholder('关注有礼').fill('关注有礼');
    await page().getByRole('button', { name: '发送' }).click();
    const code = await page().locator('.public b').innerText();
    await closePage();

    await tapTab('福利活动', CLUB);
    await game.picture('community-tasks');
    await game.tapItem(0, 'list', CLUB, 'btn_ope');
    await game.closeRewardPanel();
    await tapTab('签到活动', CLUB);
    await game.tapText('签到', CLUB);
    await game.closeRewardPanel();
    await game.tap('btn_close', CLUB);

    await game.goHome();
    await game.tapEntry('LiveSteam');
    await tapTab('直播任务', STREAMS);
    await game.tapText('一键直播', STREAMS);
    await page().getByText('直播中').waitFor();
    host.advanceClock(MINUTE);
    await game.untilTextShown('今天已直播1分钟', STREAMS);
    await closePage();
    await game.tap('btn_close', STREAMS);

    await redeem(code);
    expect(errors()).toEqual([]);
  });

  test('after cancelling a payment, a player can still buy at the same price', async () => {
    await enter();
    await game.evaluate("ClassUtils.getClass('RechargeMgr').Ins.openRechargeView()");
    await game.untilOpen('RechargeView');
    for (const answer of ['取消', '确认']) {
      await game.tapText('6元', 'RechargeView');
      await page().getByRole('button', { name: answer }).click();
    }
    await game.closeRewardPanel();
    expect(errors()).toEqual([]);
  });
});

describe('without a mini-game host', () => {
  playInBrowser(13, HALF_RESOLUTION);

  test('the home screen has no buttons for community and streaming', async () => {
    await enter();
    const shown = "['CommunityWelfare', 'LiveSteam', 'MAIL'].map((id) => Boolean(UIMgr.getLayer(0).parent.find(id)))";
    expect(await game.page.evaluate(shown)).toEqual([false, false, true]);
  });
});
