/*
 * Tests the pot from the player's side: the real views and modules run against a sandbox server
 * whose state the tests read and change directly. Each test starts with a fresh harness and a pot
 * that has collected for three hours. Time passes through `game.step`, while the `waitUntil`
 * helpers wait for views and answers. Changes to the sandbox state reach the client when the
 * player enters the game again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ConstLO } from '#config/tables/constant';
import { GameHooks } from '#core/agent/GameHooks';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { createShareQuery } from '#core/sdk/createShareQuery';
import { H5Sdk } from '#core/sdk/H5Sdk';
import { noHost } from '#core/sdk/PlatformHost';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { ON_SHOW_DATA_TYPE } from '#define/Client';
import { HOUR } from '#define/Time';
import { Label } from '#engine/text/Label';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, errorTexts } from '#sandbox/core/RequestError';
import { PotError } from '#sandbox/errors/pot';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { subscription } from '#sandbox/features/campaign/hangUpSubscriber';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { stubModule } from '#test/harness/stubModule';
import { WalletModule } from '../../wallet/WalletModule';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { openPot } from '../openPot';
import { HangupBuyOfflineTimeView } from './HangupBuyOfflineTimeView';

/**
 * Ends with a slash, because the tests append both queries and the file name of the shared picture
 * to it.
 */
const PAGE_URL = 'https://game.example/play/';
let game: FeatureHarness;

beforeEach(() => {
  // The token stands for a private part of the address; a later test checks that shared links
  // don't contain it.
  vi.stubGlobal('location', new URL(`${PAGE_URL}?token=secret`));
  // Makes a replaced address visible in `location`, so that a test can check which parameters are
  // left after a link has been handled.
  vi.stubGlobal('history', {
    replaceState: (_state: unknown, _title: string, address: URL) => vi.stubGlobal('location', address),
  });
  game = createFeatureHarness((player) => {
    // Moves the last collection three hours back, so that the pot isn't empty.
    campaignState(player).collectedDt -= 3 * HOUR;
  });
});
afterEach(() => game.end());

const getFoodAmount = () => WalletModule.Ins.getCurrency(Money.EPropertyTypeGold);
const textOf = (name: string) => game.find(name).getComponent(Label)!.string;

async function openPotView(): Promise<void> {
  openPot();
  await game.waitUntilOpen('HangupOfflineRewardView');
  await game.waitUntilIdle();
}

// Stalling the network keeps the first request unanswered while the second tap arrives. An empty
// list of messages then shows that the second tap caused no error.
test('collects once when the button is tapped twice, and starts to fill the pot again', async () => {
  await openPotView();
  expect(textOf('countdownLb')).toBe('03:00:00');
  // Reads `hangupInfo` anew on each call, so that the second reading sees what the pot has gained
  // in the six seconds.
  const getAmountInPot = () => HangUpModule.Ins.hangupInfo!.hangUpRewards!.get(0)!.num!;
  const initialAmount = getAmountInPot();
  game.step(6);
  expect(textOf('countdownLb')).toBe('03:00:06');
  expect(getAmountInPot()).toBeGreaterThan(initialAmount);
  const foodBefore = getFoodAmount();
  game.network.isStalled = true;
  game.tap('blueButton');
  game.tap('blueButton');
  game.network.isStalled = false;
  await game.waitUntilOpen('CommonRewardView');
  expect([game.isOpen('HangupOfflineRewardView'), game.shownMessages]).toEqual([false, []]);
  // The pot has just been emptied, so opening it again is refused and the waiting time appears
  // instead.
  openPot();
  expect(game.shownMessages).toEqual([errorTexts[PotError.PotTooYoung]]);
  expect([textOf('lb_wait'), game.find('lb_wait').active]).toEqual(['再焖61秒', true]);
  await game.waitUntil('the reward has been handed out', () => getFoodAmount() > foodBefore);
});

test('reconnects if the request to collect gets no answer', async () => {
  await openPotView();
  // Replaces the real reaction to a lost connection, so that the test only records the call.
  const reportLostSpy = vi.spyOn(GameMgr.Ins, 'reportConnectionLost').mockImplementation(() => {});
  game.network.isStalled = true;
  game.tap('blueButton');
  await game.waitUntil('the connection is reported lost', () => reportLostSpy.mock.calls.length > 0);
  expect(game.isOpen('HangupOfflineRewardView')).toBe(true);
});

test('shows that the pot is full', async () => {
  // Together with the three hours from the setup, this makes 8 hours, the limit without helpers.
  // Entering again lets the client load the changed state.
  campaignState(game.player).collectedDt -= 5 * HOUR;
  game.enter();
  await openPotView();
  expect([textOf('countdownLb'), textOf('lb_caption')]).toEqual(['08:00:00', '盆满钵满啦！']);
});

/** Opens the game by a link and returns the messages that the player sees. */
function openLink(link: string, player: Player): string[] {
  // Empties the array in place and later returns the same array, so a result must be checked
  // before the next call.
  game.shownMessages.length = 0;
  vi.stubGlobal('location', new URL(link));
  game.enter(player);
  SDKMgr.Ins.sdkInit(() => {});
  game.step();
  game.step();
  return game.shownMessages;
}

// Follows one link through its whole life: sharing, refused and accepted openings, the higher
// limit, and the return to the normal limit after collecting.
test("opening a friend's link raises the time limit of the friend's pot once, until that pot is collected", async () => {
  const { player, otherPlayer } = game;
  await openPotView();
  expect(game.find('img_friendDot').active).toBe(true);
  await game.tapAndWait('btn_firendAdd');
  expect(game.find('img_friendDot').active, 'the red dot disappears once the panel was opened').toBe(false);
  // Without a host that shares, the link goes to the clipboard, where the spy can read it.
  const copySpy = vi.spyOn(SDKMgr.Ins.sdk, 'copyToClipBoard');
  game.tap('btn_confirm');
  const [link] = copySpy.mock.calls[0];
  expect(link).not.toContain('secret');

  // Creates the query for friend 0 and replaces that final 0, so that ids which aren't valid
  // numbers can be tested too. The parameter `account` has nothing to do with the invitation and
  // must survive it.
  const linkOf = (friendId: number | string) =>
    `${PAGE_URL}?${createShareQuery(ON_SHOW_DATA_TYPE.HangUpBind, 0).replace(/0$/, String(friendId))}&account=bob`;
  expect(openLink(link, player)).toEqual([errorTexts[PotError.OwnLink]]);
  expect(openLink(linkOf(77_777_777), otherPlayer)).toEqual([errorTexts[ErrorCode.NoSuchPlayer]]);
  // A malformed id is ignored without a message, unlike a well-formed id that belongs to nobody.
  for (const invalidId of ['', '-1', '1.5', 'x<b>']) expect(openLink(linkOf(invalidId), otherPlayer)).toEqual([]);
  expect(openLink(linkOf(player.id), otherPlayer)).toEqual([]);
  // The invitation is removed from the address once it's used, so reloading the page doesn't send
  // it again. Opening the full link again does, and is refused.
  expect(location.search).toBe('?account=bob');
  expect(openLink(location.href, otherPlayer)).toEqual([]);
  expect(openLink(link, otherPlayer)).toEqual([errorTexts[PotError.HasHelped]]);
  expect(campaignState(player).helpers).toEqual([otherPlayer.id]);

  game.enter(player);
  const getLimitHours = () => HangUpModule.Ins.hangupInfo!.hangUpLimit! / HOUR;
  // One helper adds an hour to the usual 8. Collecting the pot takes it away again.
  expect(getLimitHours()).toBe(9);
  await openPotView();
  game.tap('blueButton');
  await game.waitUntilOpen('CommonRewardView');
  expect(getLimitHours()).toBe(8);

  // Fills all places with the ids from 1 to the maximum, so that the next helper is one too many.
  campaignState(player).helpers = Array.from({ length: ConstLO.value('HangUpInviteMaxNum')! }, (_, i) => i + 1);
  expect(openLink(link, otherPlayer)).toEqual([errorTexts[PotError.HelpersFull]]);
});

test('passes an invitation with a picture to the host', () => {
  const share = vi.fn();
  // Only `share` is replaced; `noHost` supplies the rest. The picture's address comes from the
  // page without its query, so the token isn't passed on.
  new H5Sdk({ ...noHost, share }).share({ title: 'Help!', query: 'from=3&friendId=7' });
  expect(share.mock.calls[0][0]).toEqual({
    title: 'Help!',
    query: 'from=3&friendId=7',
    imageUrl: `${PAGE_URL}share.jpg`,
  });
});

test('an activity sells extra hours for the pot until all are sold', async () => {
  // Serves as both the record of purchases and the activity's data. When `purchase` adds [7],
  // offer 7 therefore counts as bought.
  const boughtOffers: [number][] = [];
  const endDt = game.player.now + HOUR;
  await openPotView();
  expect(game.find('btn_buyTime').active).toBe(false);
  stubModule('ActivityModule', {
    // Offer 7 sells goods 101 and adds 7200 seconds, which is 2 hours, so the limit rises from 8
    // to 10 hours.
    getInfo: () => ({ endDt, content: '[[7,101,0,7200]]' }),
    getData: () => ({ targeted: boughtOffers }),
  });
  stubModule('RechargeModule', { getGoodInfo: () => ({ price_show: 12 }) });
  stubModule('RechargeMgr', {
    purchase: (_goods: object, _kind: number, key: string) => boughtOffers.push([Number(key)]),
  });
  // The pot view is already open, so it has to be told to look for the offer again.
  HangUpModule.Ins.dispatchEvent(HangUpModuleEventType.UpdateBtns);
  game.step();
  await game.tapAndWait('btn_buyTime');
  const view = UIMgr.Ins.getView(HangupBuyOfflineTimeView)!;
  // Searches within the purchase window, because the pot view below it also has nodes named
  // `lb_curTime` and `btn_buyTime`.
  const getLimitTexts = () => ['lb_curTime', 'lb_toTime'].map((name) => view.label(name).string);
  const getButtonCaption = () => view.node('btn_buyTime').getComponentInChildren(Label)!.string;
  expect([...getLimitTexts(), getButtonCaption()]).toEqual(['8小时', '10小时', '12元兑换']);
  game.tap(view.node('btn_buyTime'));
  game.step(1);
  expect([boughtOffers, getButtonCaption()]).toEqual([[[7]], '已售空']);
});

test('tells the server that the host may send messages to the player', () => {
  const subscriptionData = { appId: 'a', cchId: 'c', openId: 'o', templateId: 't' };
  GameHooks.Ins.subscribe(subscriptionData);
  game.step();
  expect(subscription(game.player)).toEqual(subscriptionData);
});
