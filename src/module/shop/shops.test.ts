import { afterEach, expect, test, vi } from 'vitest';
import { MultOptGroup } from '#component/widget/MultOptGroup';
import { RefreshShopLO, ShopLO, ShopWorkLO } from '#config/tables/shop';
import { VipUpgradeLO } from '#config/tables/vip';
import { UIMgr } from '#core/manager/UIMgr';
import { AudioConfig } from '#define/AudioConfig';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { toList } from '#extension/collection/List';
import { EEntityType_Common_Enum as Entity, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { GetShopInfo_Shop_C2S, ShopType_Shop_Enum as Shop, ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { amountOf, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { copyRowWith, stubRows } from '#test/harness/stubRows';
import { WalletModule } from '../wallet/WalletModule';
import { ShopMgr } from './ShopMgr';
import { ShopModule } from './ShopModule';
import { ShopUI } from './ShopUI';
import { ShopUIItem } from './ShopUIItem';

let game: FeatureHarness;
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

const HOUR = 3_600_000;
const STEAK_GOODS = 1007;
const RECRUIT_GOODS = 1008;

/** Enters the game with the given number of diamonds, and opens the shop whose goods can be refreshed. */
async function enterShop(diamonds = 1000, stage = 241): Promise<void> {
  game = createFeatureHarness((player) => {
    advanceToStage(player, stage);
    const owned = amountOf(player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond);
    grant(player, [[Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, diamonds - owned]]);
  });
  await game.waitUntilOpen('HangUpView');
  await game.tapAndWait('Shop');
  await game.waitUntilOpen('ShopRefreshView');
  await game.waitUntilIdle();
}

const cards = (list = 'list_items') =>
  game
    .find(list)
    .getComponentsInChildren(ShopUIItem)
    .filter(({ node }) => node.activeInHierarchy);
const card = (id: number, list?: string): Node => cards(list).find(({ data }) => data.data.id === id)!.node;
const goodsIds = () => cards().map(({ data }) => data.data.id);
const textOf = (name: string, within?: Node) => (within?.find(name) ?? game.find(name)).getComponent(Label)!.string;
const diamonds = () => [
  WalletModule.Ins.getCurrency(Money.EPropertyTypeDiamond),
  amountOf(game.player, Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond),
];

async function openPurchasePanel(id: number): Promise<void> {
  await game.tapAndWait(card(id));
  await game.waitUntilOpen('ShopBuyNumView');
  await game.waitUntilIdle();
}

async function closeReward(): Promise<void> {
  await game.waitUntilOpen('CommonRewardView');
  await game.waitUntil('the reward view is closed', () => !game.isOpen('CommonRewardView'));
  await game.waitUntilIdle();
}

test('buys once on a double tap, and marks goods that are sold out', async () => {
  await enterShop();
  await openPurchasePanel(STEAK_GOODS);
  expect(textOf('lb_buyCountTip')).toBe('每日限购次数2');
  const playSound = vi.spyOn(AudioMgr.Ins, 'playSound');
  game.tapTwice('btn_buy');
  await closeReward();
  expect(playSound).toHaveBeenCalledWith(AudioConfig.Purchase);
  expect([diamonds(), game.isOpen('ShopBuyNumView'), textOf('lb_limit', card(STEAK_GOODS))]).toEqual([
    [900, 900],
    false,
    '剩1',
  ]);
  await openPurchasePanel(STEAK_GOODS);
  game.tap('btn_buy');
  await closeReward();
  expect([diamonds(), textOf('lb_gone', card(STEAK_GOODS))]).toEqual([[800, 800], '已售罄']);
  game.shownMessages.length = 0;
  game.tap(card(STEAK_GOODS));
  expect(game.shownMessages).toEqual(['该商品已无兑换次数']);
  expect(game.errors).toEqual([]);
});

test('offers no choice of number for goods that are sold one at a time', async () => {
  await enterShop();
  vi.spyOn(ShopLO.get(STEAK_GOODS)!, 'batchBuy', 'get').mockReturnValue(0);
  await openPurchasePanel(STEAK_GOODS);
  expect(game.find('mult_opt_group').getComponent(MultOptGroup)!.max).toBe(1);
});

test("shows how to get diamonds if the player can't pay", async () => {
  await enterShop(99);
  await game.tapAndWait(card(STEAK_GOODS));
  expect(['ItemDetailView', 'ShopBuyNumView'].map((view) => game.isOpen(view))).toEqual([true, false]);
});

test('the purchase panel stays open when the shop changes at midnight, and closes when its goods are gone', async () => {
  await enterShop();
  const before = goodsIds();
  await openPurchasePanel(RECRUIT_GOODS);
  game.clock.step(24 * HOUR);
  await game.waitUntil('the shop has other goods', () => goodsIds().some((id, i) => id !== before[i]));
  expect(goodsIds()).toEqual(ShopModule.Ins.infoOf(Shop.ShopTypeRefresh)!.buyRecords.map(({ id }) => id));
  expect(game.isOpen('ShopBuyNumView')).toBe(true);
  game.shownMessages.length = 0;
  ShopModule.Ins.updateShopInfo({ type: Shop.ShopTypeRefresh, info: {} });
  await game.waitUntil('the purchase panel is closed', () => !game.isOpen('ShopBuyNumView'));
  expect(game.shownMessages).toContain('商品已更新，请重新选择');
  expect(diamonds()).toEqual([1000, 1000]);
});

test('replaces goods for free, then for diamonds, and ignores updates of other shops', async () => {
  await enterShop();
  const price = () => textOf('costNum', game.find('btn_refresh'));
  const refresh = async () => {
    const before = goodsIds();
    game.tapTwice('btn_refresh');
    await game.waitUntilIdle();
    return before;
  };
  for (const refreshesLeft of [3, 2, 1]) {
    expect(price()).toBe(`免费${refreshesLeft}次`);
    const before = await refresh();
    game.step(1);
    expect(goodsIds()).not.toEqual(before);
  }
  expect([diamonds(), textOf('lb_refresh_left'), price()]).toEqual([[1000, 1000], '5次', '20']);
  expect(textOf('time', game.find('lb_time'))).toMatch(/^0[12]:/);
  ShopModule.Ins.getShopInfo(Shop.ShopTypeToyGash);
  await game.waitUntilIdle();
  expect(goodsIds().length).toBe(9);
  await refresh();
  await game.waitUntilOpen('CommonTipsDialog');
  await game.tapAndWait('btn_confirm');
  expect([diamonds(), textOf('lb_refresh_left')]).toEqual([[980, 980], '4次']);
  game.clock.step(2 * HOUR);
  await game.waitUntil('a refresh is free again', () => price() === '免费1次');
  expect(game.errors).toEqual([]);
});

test('new VIP levels add their free refreshes once: in the open shop at once, otherwise when it opens', async () => {
  await enterShop();
  const { player, otherPlayer } = game;
  advanceToStage(otherPlayer, 241);
  // State that an older version has saved: it contained the number of free refreshes left.
  const savedState = { day: 0, round: 1, free: 2, since: otherPlayer.now, bought: 0, goods: [] };
  otherPlayer.putPart('pockets', { [Shop.ShopTypeRefresh]: savedState });
  const reachVipLevel3 = (who: Player) =>
    who.world.transact(() => grant(who, [[Entity.EEntityTypeExp, Exp.EExpTypeVip, VipUpgradeLO.get(3)!.exp]]));
  const freeRefreshes = () => textOf('costNum', game.find('btn_refresh'));

  await game.tapAndWait('btn_refresh');
  expect(freeRefreshes()).toBe('免费2次');
  reachVipLevel3(player);
  await game.waitUntil('the button shows the new refreshes', () => freeRefreshes() !== '免费2次');
  expect(freeRefreshes()).toBe('免费6次');

  // The level gives seven refreshes a day.
  game.clock.step(24 * HOUR);
  await game.waitUntil('the new day has begun in the open shop', () => freeRefreshes() !== '免费6次');
  expect(freeRefreshes()).toBe('免费7次');
  reachVipLevel3(otherPlayer);
  const answer = game.otherClient.ask(GetShopInfo_Shop_C2S, { type: Shop.ShopTypeRefresh });
  expect(answer).toMatchObject({ info: { count: 7 } });
  expect(game.errors).toEqual([]);
});

test('the tables decide whether a shop has refreshes, a countdown or locked goods', async () => {
  await enterShop();
  const { ShopTypeHeroSpirit: refreshableShop, ShopTypeShare: timedShop } = Shop;
  const templateRow = ShopWorkLO.get(Shop.ShopTypeRefresh)!;
  const id = 9001;
  const restoreRows = [
    stubRows(ShopWorkLO.store, [
      [
        refreshableShop,
        copyRowWith(templateRow, { shopType: refreshableShop, workType: Work.NoneGridRefresh, maxFreeRefreshTimes: 0 }),
      ],
      [timedShop, copyRowWith(templateRow, { shopType: timedShop })],
    ]),
    stubRows(RefreshShopLO.store, [
      [id, copyRowWith(RefreshShopLO.get(STEAK_GOODS)!, { id, grid: 1, shopType: refreshableShop })],
    ]),
    stubRows(ShopLO.store, [
      [
        id,
        copyRowWith(ShopLO.get(STEAK_GOODS)!, { id, type: refreshableShop, unlock: toList([Unlock.ChampionNum, 99]) }),
      ],
    ]),
  ];
  const openShop = async (shop: Shop) => {
    ShopMgr.Ins.openShop(shop);
    await game.waitUntilOpen('ShopUI');
    await game.waitUntilIdle();
    return ['btn_refresh', 'lb_time'].map((name) => UIMgr.Ins.getView(ShopUI)!.node(name).active);
  };
  const refreshButton = () => UIMgr.Ins.getView(ShopUI)!.node('btn_refresh');
  expect(await openShop(refreshableShop)).toEqual([true, false]);
  game.shownMessages.length = 0;
  await game.tapAndWait(card(id, 'pages'));
  expect(game.shownMessages).toEqual(['未满足通关层数']);
  for (const refreshesLeft of [3, 2, 1]) {
    expect(textOf('costNum', refreshButton())).toBe(`免费${refreshesLeft}次`);
    await game.tapAndWait(refreshButton());
  }
  expect(textOf('costNum', refreshButton())).toBe('20');
  await game.tapAndWait(refreshButton());
  await game.tapAndWait('btn_confirm');
  expect(diamonds()).toEqual([980, 980]);
  UIMgr.Ins.close(ShopUI);
  expect(await openShop(timedShop)).toEqual([false, true]);
  for (const end of restoreRows) end();
});

test('a purchase whose answer was lost with the connection is complete and paid once', async () => {
  await enterShop();
  await openPurchasePanel(RECRUIT_GOODS);
  game.tap('btn_buy');
  game.network.enqueue(() => {
    game.network.isStalled = true;
  });
  game.network.deliver();
  game.network.breakConnections();
  game.network.isStalled = false;
  game.enter();
  await game.waitUntilOpen('HangUpView');
  await game.tapAndWait('Shop');
  await game.waitUntilOpen('ShopRefreshView');
  await game.waitUntilIdle();
  expect([diamonds(), textOf('lb_gone', card(RECRUIT_GOODS))]).toEqual([[880, 880], '已售罄']);
});

test('a shop behind another tab sells items for other items', async () => {
  await enterShop();
  const [bone, steak] = [30000101, 30000103];
  const owned = () => [bone, steak].map((code) => amountOf(game.player, Entity.EEntityTypeItem, code));
  grant(game.player, [[Entity.EEntityTypeItem, bone, 200]]);
  game.enter();
  await game.waitUntilOpen('HangUpView');
  await game.tapAndWait('Shop');
  await game.waitUntilOpen('ShopRefreshView');
  await game.waitUntilIdle();
  const [bones, steaks] = owned();
  const tab = game
    .find('tabbar')
    .getComponentsInChildren(Label)
    .find(({ string }) => string === '分解商店')!;
  await game.tapAndWait(tab.node.parent!);
  await game.waitUntilOpen('ShopUI');
  await game.waitUntilIdle();
  await game.tapAndWait(card(3001, 'pages'));
  await game.waitUntilOpen('ShopBuyNumView');
  await game.waitUntilIdle();
  game.tap('btn_a1');
  expect(textOf('costNum', game.find('btn_buy'))).toBe('200');
  game.tap('btn_buy');
  await closeReward();
  expect(owned()).toEqual([bones - 200, steaks + 2]);
  expect(game.errors).toEqual([]);
});
