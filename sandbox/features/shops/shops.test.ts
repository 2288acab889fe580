/*
 * Tests the shops through client requests against a server in a harness. Each test first calls
 * startAtStage, which creates the harness and gives known amounts of diamonds and bones; prices
 * are then checked by what is missing from these amounts. Time passes only when a test moves the
 * clock.
 */
import { afterEach, expect, test } from 'vitest';
import { RefreshShopLO, ShopWorkLO } from '#config/tables/shop';
import { diamonds, item } from '#content/tables/items';
import * as ShopProto from '#proxy/ShopProto';
import { amountOf, type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode } from '#sandbox/core/RequestError';
import { ShopError } from '#sandbox/errors/shop';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import type { ProtocolClient } from '#test/harness/ProtocolClient';
import { copyRowWith, stubRows } from '#test/harness/stubRows';
import { advanceToStage } from '../campaign/stages';

const { ShopType_Shop_Enum: Shop } = ShopProto;
const DAY = 86_400_000;
const HOUR = 3_600_000;

let harness: FeatureHarness;
let bob: ProtocolClient;
afterEach(() => harness.end());

/**
 * The order matters: getSpentAmounts returns diamonds first and bones second, and `cost` in the
 * test cases is compared with that.
 */
const START_AMOUNTS = [diamonds(1000), item('bone', 600)];

/** Gives or takes items until the player has exactly the given amounts. */
function setAmounts(player: Player, amounts: readonly EntityTriple[]): void {
  for (const [type, code, num] of amounts) {
    // Negative if the player has too much: with 1500 diamonds and a target of 1000 it is -500, and
    // 500 are paid.
    const missing = num - amountOf(player, type, code);
    if (missing > 0) grant(player, [[type, code, missing]]);
    else pay(player, [[type, code, -missing]]);
  }
}

/**
 * The swap shop's goods can be bought at stage 241 but not yet at 240, which the case 'too early'
 * relies on.
 */
function startAtStage(stage = 241): void {
  harness = createFeatureHarness((_, player) => {
    advanceToStage(player, stage);
    // Comes after the stage, so that anything gained on the way there doesn't distort the amounts.
    setAmounts(player, START_AMOUNTS);
  });
  bob = harness.otherClient;
}

type State = ShopProto.GetShopInfoR_Shop_S2C;
/**
 * Asks the server each time, so refreshes that have become due are applied before the state is
 * read.
 */
const shopInfo = (type = Shop.ShopTypeRefresh) => (bob.ask(ShopProto.GetShopInfo_Shop_C2S, { type }) as State).info;
const getSpentAmounts = () => START_AMOUNTS.map(([type, code, num]) => num - amountOf(bob.player, type, code));
const slotOf = (type: ShopProto.ShopType_Shop_Enum, id: number) =>
  shopInfo(type)?.buyRecords?.find((record) => record.id === id)?.grid;

const {
  ShopTypeRefresh: MARKET_SHOP,
  ShopTypeDecompose: SWAP_SHOP,
  ShopTypeToyGash: TOKEN_SHOP,
  ShopTypeGuild: GUILD_SHOP,
} = Shop;
const [torchId, steakId, heroCallId, tokenId, swapId, flagId] = [1003, 1007, 1008, 1001, 3001, 2001];

/**
 * Test cases for orders. Each order contains the amount to buy, the amount that the client has already bought, and the
 * expected error. `cost` is the total price of all orders.
 */
const ORDER_CASES: readonly {
  what: string;
  goods: readonly [ShopProto.ShopType_Shop_Enum, number];
  stage?: number;
  grid?: number;
  /**
   * Orders run one after another for the same player, so `done` builds on the earlier ones. In
   * 'without a limit', 40 torches cost 800 diamonds, 20 each; 99 more would cost 1980, but only
   * 200 are left.
   */
  orders: readonly (readonly [num: number, done: number, err?: number])[];
  cost: readonly [diamonds: number, bones: number];
}[] = [
  {
    what: 'up to the limit',
    goods: [MARKET_SHOP, steakId],
    orders: [
      [1, 0],
      [1, 1],
      [1, 2, ShopError.SoldOut],
    ],
    cost: [200, 0],
  },
  {
    what: 'above the limit',
    goods: [SWAP_SHOP, swapId],
    orders: [
      [6, 0, ShopError.SoldOut],
      [5, 0],
    ],
    cost: [0, 500],
  },
  {
    what: 'sent twice',
    goods: [TOKEN_SHOP, tokenId],
    orders: [
      [3, 0],
      [3, 0, ShopError.Changed],
    ],
    cost: [90, 0],
  },
  {
    what: 'without a limit',
    goods: [MARKET_SHOP, torchId],
    orders: [
      [20, 0],
      [20, 20],
      [99, 40, ErrorCode.NotEnough],
    ],
    cost: [800, 0],
  },
  { what: 'nothing', goods: [MARKET_SHOP, torchId], orders: [[0, 0, ErrorCode.DamagedRequest]], cost: [0, 0] },
  {
    what: 'from the wrong slot',
    goods: [MARKET_SHOP, heroCallId],
    grid: 9,
    orders: [[1, 0, ShopError.Changed]],
    cost: [0, 0],
  },
  { what: 'in a closed shop', goods: [GUILD_SHOP, flagId], orders: [[1, 0, ShopError.Locked]], cost: [0, 0] },
  { what: 'too early', goods: [SWAP_SHOP, swapId], stage: 240, orders: [[1, 0, ShopError.Locked]], cost: [0, 0] },
];

test.each(ORDER_CASES)(
  'handles an order $what, and charges the right price',
  ({ goods: [type, id], stage, grid, orders, cost }) => {
    startAtStage(stage);
    // A closed shop sends no records, so slot 1 is used, and the order still reaches the server to
    // be refused.
    const slot = grid ?? slotOf(type, id) ?? 1;
    for (const [num, done, err = 0] of orders) {
      const answer = bob.ask(ShopProto.BuyGoods_Shop_C2S, { id, num, done, grid: slot }) as { err?: number };
      expect(answer.err ?? 0).toBe(err);
    }
    // Refused orders must cost nothing. In 'above the limit', the order for 6 isn't cut down to 5;
    // only the second order is paid, with 500 bones.
    expect(getSpentAmounts()).toEqual(cost);
  },
);

test('shows other goods after each refresh, and unlocks the slots one after another', () => {
  startAtStage(41);
  const goods = () => shopInfo()?.buyRecords?.map(({ id }) => id) ?? [];
  // Sends no `bought`, which counts as 0, so this works only while a free refresh is left.
  const refresh = (round = shopInfo()?.round) =>
    bob.ask(ShopProto.RefreshGoods_Shop_C2S, { type: MARKET_SHOP, round }) as { err?: number };
  const [before, round] = [goods(), shopInfo()?.round];
  expect(before.length).toBe(9);
  refresh();
  // Like a second tap, this request contains the number of the previous refresh. So it is refused.
  expect(refresh(round).err).toBe(ShopError.Changed);
  // One of three free refreshes is used. The refused request took neither a refresh nor diamonds.
  expect([shopInfo()?.count, getSpentAmounts()]).toEqual([2, [0, 0]]);
  const after = goods();
  // The draw is random, but the pattern is fixed: a slot changes whenever it has other goods that
  // can still be bought. Slots 1, 2, 3 and 6 have none, so they show the same goods again.
  expect(after.map((id, i) => id !== before[i])).toEqual([false, false, false, true, true, false, true, true, true]);

  const buy = (grid: number) =>
    (bob.ask(ShopProto.BuyGoods_Shop_C2S, { id: after[grid - 1], num: 1, grid }) as { err?: number }).err;
  // Slot 9 is already shown at this stage, but its goods can't be bought yet.
  expect([buy(8), buy(9)]).toEqual([undefined, ShopError.Locked]);
});

test('refreshes become more expensive after the free ones; free refreshes return over time and each day', () => {
  startAtStage();
  const refresh = () => {
    const { round, count, buyCount = 0 } = shopInfo() ?? {};
    // Follows the server's rule for `bought`, so that a refresh fails only when none can be had.
    const order = { type: MARKET_SHOP, round, bought: count ? 0 : buyCount + 1 };
    return bob.ask(ShopProto.RefreshGoods_Shop_C2S, order) as { err?: number };
  };
  // Free refreshes left, paid refreshes today, and diamonds spent.
  const state = () => [shopInfo()?.count ?? 0, shopInfo()?.buyCount ?? 0, getSpentAmounts()[0]];
  for (let i = 0; i < 6; i++) refresh();
  // Three refreshes were free, and the three paid ones cost 80 together.
  expect(state()).toEqual([0, 3, 80]);
  harness.clock.step(2 * HOUR);
  refresh();
  // Exactly one free refresh came back in the two hours and was used at once, so the price paid
  // stays at 80.
  expect(state()).toEqual([0, 3, 80]);
  for (let i = 0; i < 2; i++) refresh();
  // The fourth and fifth paid refreshes cost 100 together. Five is the most for one day, so the
  // next one is refused.
  expect([refresh().err, state()]).toEqual([ShopError.NoRefresh, [0, 5, 180]]);
  harness.clock.step(DAY);
  harness.network.server.tick();
  // More than five would have come back in a day, but the count stops at the shop's maximum of 5.
  // The paid refreshes start again at 0.
  expect(state()).toEqual([5, 0, 180]);
});

test('resets purchase limits at midnight, and pushes the new goods to online players', () => {
  startAtStage();
  const buy = (done: number) =>
    (bob.ask(ShopProto.BuyGoods_Shop_C2S, { id: heroCallId, grid: 2, num: 1, done }) as { err?: number }).err;
  // The limit for these goods is 1, so the second order fails although its `done` is right.
  expect([buy(0), buy(1)]).toEqual([undefined, ShopError.SoldOut]);
  harness.clock.step(DAY);
  harness.network.server.tick();
  const pushedShop = bob.receivedPushes(ShopProto.ShopRefreshP_Shop_S2C).find(({ type }) => type === MARKET_SHOP);
  expect(pushedShop?.info).toEqual(shopInfo());
  // The purchase count is 0 again, so `done` 1 no longer matches and 0 does. This needs the same
  // goods in slot 2 after the new draw.
  expect([buy(1), buy(0)]).toEqual([ShopError.Changed, undefined]);
});

test('a shop also works with an empty slot, and without an interval for free refreshes', () => {
  startAtStage();
  const shopType = Shop.ShopTypeHeroSpirit;
  const [work, entry] = [ShopWorkLO.get(MARKET_SHOP)!, RefreshShopLO.get(steakId)!];
  // The goods for slot 1 need a stage beyond the player's and aren't shown before it, so nothing
  // can be drawn there. Slot 2 must still be sent as grid 2.
  const restoreRows = [
    stubRows(ShopWorkLO.store, [[shopType, copyRowWith(work, { shopType, reFreeRefreshTimesCD: 0 })]]),
    stubRows(RefreshShopLO.store, [
      [9001, copyRowWith(entry, { id: torchId, shopType, grid: 1, showUnlock: 0, hangUpSystem: 999 })],
      [9002, copyRowWith(entry, { id: steakId, shopType, grid: 2 })],
    ]),
  ];
  // Without an interval no free refreshes come back over time, so the count is 3 on both days.
  // Dividing by the 0 would give infinitely many on the second day and raise it to 5.
  for (let day = 0; day < 2; day++) {
    expect(shopInfo(shopType)).toMatchObject({ count: 3, buyRecords: [{ id: steakId, grid: 2 }] });
    harness.clock.step(DAY);
  }
  // The tables are shared, so later tests would otherwise see the stubbed rows.
  for (const restore of restoreRows) restore();
});

test('the shop that the client requests at every login is open and empty', () => {
  startAtStage();
  // The type comes back only if the shop passes the lock check.
  expect(bob.ask(ShopProto.GetShopInfo_Shop_C2S, { type: Shop.ShopTypeShare })).toMatchObject({
    type: Shop.ShopTypeShare,
  });
});
