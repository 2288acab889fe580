import { afterEach, expect, test, vi } from 'vitest';
import { diamonds } from '#content/tables/items';
import { GameMgr } from '#core/game/GameMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { nextDay } from '#define/days';
import { Label } from '#engine/text/Label';
import { stripMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import type { BaseModule } from '#extension/module/BaseModule';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { CanyonModule } from '#module/canyon/CanyonModule';
import { ChampionModule } from '#module/champion/ChampionModule';
import { DailyFortressModule } from '#module/dailyFortress/DailyFortressModule';
import { SeasonArenaModule } from '#module/seasonArena/SeasonArenaModule';
import { buyPower } from '#module/social/friend/power/buyPower';
import { showCaptureObstacle } from '#module/social/friendPet/capture/showCaptureObstacle';
import { touchGoldModule } from '#module/touchGold/touchModule';
import { ServerBossModule } from '#module/trialBoss/ServerBossModule';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ShopType_Shop_Enum as Shop } from '#proxy/ShopProto';
import { amountOf, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { getCurrentScore } from '#sandbox/features/bosses/serverBoss';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { getCanyonToday } from '#sandbox/features/canyon/run';
import { getTowerState } from '#sandbox/features/champion/savedTowerState';
import { fortressOf } from '#sandbox/features/fortress/fortressOf';
import { powerOf } from '#sandbox/features/friends/power';
import { addBossTries } from '#sandbox/features/guild/boss';
import { getGuildForUpdate } from '#sandbox/features/guild/guilds';
import { joinGuild } from '#sandbox/features/guild/membership';
import { dailyAttemptsOf } from '#sandbox/features/pets/dailyAttempts';
import { arenaDayOf, beginDay } from '#sandbox/features/seasonArena/arenaDay';
import { refreshShopStateOf } from '#sandbox/features/shops/refreshShops';
import { createFeatureHarness, type FeatureHarness } from './harness/createFeatureHarness';

let game: FeatureHarness;
afterEach(() => game.end());

interface Purchase {
  /** Changes the player on the server, as if purchases had been made before. */
  readonly prepare: (player: Player) => void;
  /** Opens the dialog that asks the player to confirm the purchase. */
  readonly openPurchase: () => unknown;
}

const TIMES_BOUGHT = 2;

/** Purchases whose price rises each time that the player buys on the same day. */
const PURCHASES: Readonly<Record<string, Purchase>> = {
  power: {
    prepare: (player) => void Object.assign(powerOf(player), { buyTimes: TIMES_BOUGHT }),
    openPurchase: buyPower,
  },
  captures: {
    prepare: (player) => void Object.assign(dailyAttemptsOf(player), { buyTimes: TIMES_BOUGHT, catchTimes: 0 }),
    openPurchase: () => showCaptureObstacle('NoTry'),
  },
  'tries at nightmares': {
    prepare: (player) => void Object.assign(fortressOf(player), { buyTimes: TIMES_BOUGHT, used: 3 + TIMES_BOUGHT }),
    openPurchase: () => DailyFortressModule.Ins.openBuyTimeView(),
  },
  'tries at the world boss': {
    prepare: (player) =>
      void Object.assign(getCurrentScore(player), { buyTimes: TIMES_BOUGHT, used: 3 + TIMES_BOUGHT }),
    async openPurchase() {
      UIMgr.Ins.openByName('TrialBossMainView', UILayerType.FullScreen, { module: Module.ServerBoss });
      await game.waitUntilOpen('TrialBossMainView');
      await game.tapAndWait('challenge_server_btn');
    },
  },
  'challenges of the tower': {
    prepare: (player) => void Object.assign(getTowerState(player), { buyTimes: TIMES_BOUGHT }),
    async openPurchase() {
      ChampionModule.Ins.fetch();
      UIMgr.Ins.openByName('ChampionView', UILayerType.FullScreen);
      await game.waitUntilOpen('ChampionView');
      await game.tapAndWait('btn_add');
    },
  },
  'tickets of the arena': {
    prepare(player) {
      beginDay(player);
      arenaDayOf(player).buyCount = TIMES_BOUGHT;
    },
    openPurchase: () => SeasonArenaModule.Ins.buyTickets(),
  },
  'challenges of the guild’s boss': {
    prepare: () => {},
    async openPurchase() {
      // Takes away the free tries that the player got with the login.
      game.player.world.transact(() => addBossTries(game.player, -3));
      UIMgr.Ins.openByName('GuildTranscriptMainView', UILayerType.View);
      await game.waitUntilOpen('GuildTranscriptMainView');
      await game.waitUntilIdle();
      await game.tapAndWait('challenge_btn');
    },
  },
  'entries to the canyon': {
    prepare: (player) => void Object.assign(getCanyonToday(player), { entries: 0 }),
    async openPurchase() {
      UIMgr.Ins.openByName('CanyonMainView', UILayerType.FullScreen);
      await game.waitUntilOpen('CanyonMainView');
      await game.tapAndWait('challenge_btn_1');
    },
  },
  'a refresh of the goods in the shop': {
    prepare: (player) =>
      void Object.assign(refreshShopStateOf(player, Shop.ShopTypeRefresh)!, { used: 3, bought: TIMES_BOUGHT }),
    async openPurchase() {
      UIMgr.Ins.openByName('ShopRefreshView', UILayerType.View, { shopType: Shop.ShopTypeRefresh });
      await game.waitUntilOpen('ShopRefreshView');
      await game.tapAndWait('btn_refresh');
    },
  },
};

const CONFIRM_BUTTONS = { CommonBuyTimesPanel: 'costBtn', CommonTipsDialog: 'btn_confirm' } as const;

const findOpenQuestion = () =>
  (Object.keys(CONFIRM_BUTTONS) as (keyof typeof CONFIRM_BUTTONS)[]).find((name) => UIMgr.Ins.isOpen(name));

/** Price in diamonds that the player is asked to pay. */
function readShownPrice(): number {
  const root = UIMgr.Ins.getView(findOpenQuestion()!)!.root!;
  const text =
    root.find('costNum')?.getComponent(Label)?.string ?? root.find('lbWithImage')?.getComponent(RichText)?.string;
  return Number(/x?(\d+)/.exec(stripMarkup(text ?? ''))?.[1]);
}

const countOwnedDiamonds = (): number => {
  const [type, code] = diamonds(1);
  return amountOf(game.player, type, code);
};

/**
 * Confirms the purchase while the server's answers take two seconds. Returns the number of diamonds that the server has
 * taken.
 */
async function confirmPurchase(): Promise<number> {
  const oldDiamonds = countOwnedDiamonds();
  game.network.isStalled = true;
  game.tap(CONFIRM_BUTTONS[findOpenQuestion()!]);
  for (let i = 0; i < 4; i++) game.step(0.5);
  game.network.isStalled = false;
  await game.waitUntilIdle();
  return oldDiamonds - countOwnedDiamonds();
}

test.each(Object.entries(PURCHASES))(
  '%s: the price paid is the price shown, even over midnight',
  async (_, { prepare, openPurchase }) => {
    game = createFeatureHarness((player) => {
      advanceToStage(player, 140);
      grant(player, [diamonds(5000)]);
      joinGuild(player, getGuildForUpdate(player.world, 8));
      prepare(player);
    });
    game.watchDayChange();
    await game.waitUntilIdle();
    await openPurchase();
    await game.waitUntil('the player is asked to pay', () => findOpenQuestion() !== undefined);
    await game.waitUntilIdle();
    const oldPrice = readShownPrice();
    expect(oldPrice).toBeGreaterThan(0);

    const now = game.clock.now();
    game.network.isStalled = true;
    game.clock.step(nextDay(now / 1000) * 1000 - now + 1000);
    expect([0, oldPrice]).toContain(await confirmPurchase());

    await game.waitUntil('the new day has started', () => !GameMgr.Ins.isDayChanging);
    await game.waitUntilIdle();
    expect(game.errors).toEqual([]);
    // If the new day brings free tries, there is nothing to buy.
    if (!findOpenQuestion()) return;
    const newPrice = readShownPrice();
    expect(newPrice).toBeLessThan(oldPrice);
    expect(await confirmPurchase()).toBe(newPrice);
  },
);

/** Screens whose main button sells tries when none are left, and the module that knows how many are left. */
const SCREENS: readonly { view: string; data?: object; button: string; module: () => BaseModule }[] = [
  { view: 'CanyonMainView', button: 'challenge_btn', module: () => CanyonModule.Ins },
  { view: 'ChampionView', button: 'challengeBtn', module: () => ChampionModule.Ins },
  {
    view: 'TrialBossMainView',
    data: { module: Module.ServerBoss },
    button: 'challenge_server_btn',
    module: () => ServerBossModule.Ins,
  },
  { view: 'DailyFortressMainView', button: 'go_btn', module: () => DailyFortressModule.Ins },
  { view: 'TouchGoldView', button: 'oneBtn', module: () => touchGoldModule.Ins },
];

test.each(SCREENS)('$view sells nothing before its data has arrived, and requests the data again', async (screen) => {
  const { view, data, button, module } = screen;
  game = createFeatureHarness((player) => {
    advanceToStage(player, 140);
    grant(player, [diamonds(5000)]);
    joinGuild(player, getGuildForUpdate(player.world, 8));
  });
  await game.waitUntilIdle();
  const oldDiamonds = countOwnedDiamonds();
  module().onExitGame();
  game.network.isStalled = true;
  UIMgr.Ins.openByName(view, UILayerType.FullScreen, data);
  await game.waitUntilOpen(view);
  game.step(1);
  const send = vi.spyOn(SocketMgr.Ins, 'send');
  game.tap(button);
  game.step(1);
  expect([findOpenQuestion(), send.mock.calls.length > 0]).toEqual([undefined, true]);
  game.network.isStalled = false;
  await game.waitUntilIdle();
  expect([findOpenQuestion(), countOwnedDiamonds(), game.errors]).toEqual([undefined, oldDiamonds, []]);
});
