import { afterEach, expect, test } from 'vitest';
import { RefreshShopLO, ShopWorkLO } from '#config/tables/shop';
import { diamonds, item } from '#content/tables/items';
import * as ShopProto from '#proxy/ShopProto';
import { amountOf, grant, pay, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode } from '#sandbox/core/RequestError';
import { ShopError } from '#sandbox/errors/shop';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import type { ProtocolClient } from '#test/harness/ProtocolClient';
import { rowLike, stubRows } from '#test/harness/stubRows';
import { advanceToStage } from '../campaign/stages';

const { ShopType_Shop_Enum: Shop } = ShopProto;
const DAY = 86_400_000;
const HOUR = 3_600_000;

let play: FeatureHarness;
let bob: ProtocolClient;
afterEach(() => play.end());

const PURSE = [diamonds(1000), item('bone', 600)];

/** Sets the player's amounts to exactly these. */
function fill(player: Player, purse: readonly Triple[]): void {
  for (const [type, code, num] of purse) {
    const missing = num - amountOf(player, type, code);
    if (missing > 0) grant(player, [[type, code, missing]]);
    else pay(player, [[type, code, -missing]]);
  }
}

function enter(stage = 241): void {
  play = createFeatureHarness((_, player) => {
    advanceToStage(player, stage);
    fill(player, PURSE);
  });
  bob = play.otherClient;
}

type State = ShopProto.GetShopInfoR_Shop_S2C;
const look = (type = Shop.ShopTypeRefresh) => (bob.ask(ShopProto.GetShopInfo_Shop_C2S, { type }) as State).info;
const spent = () => PURSE.map(([type, code, num]) => num - amountOf(bob.player, type, code));
const slotOf = (type: ShopProto.ShopType_Shop_Enum, id: number) =>
  look(type)?.buyRecords?.find((record) => record.id === id)?.grid;

const { ShopTypeRefresh: MARKET, ShopTypeDecompose: SWAPS, ShopTypeToyGash: TOKENS, ShopTypeGuild: GUILD } = Shop;
const [torch, steak, call, token, swap, flag] = [1003, 1007, 1008, 1001, 3001, 2001];

/**
 * Orders: amount to buy, amount bought before, and expected error. `cost` is the total of all orders in diamonds and
 * bones.
 */
const ORDERS: readonly {
  what: string;
  goods: readonly [ShopProto.ShopType_Shop_Enum, number];
  stage?: number;
  grid?: number;
  orders: readonly (readonly [num: number, done: number, err?: number])[];
  cost: readonly [diamonds: number, bones: number];
}[] = [
  {
    what: 'up to the limit',
    goods: [MARKET, steak],
    orders: [
      [1, 0],
      [1, 1],
      [1, 2, ShopError.SoldOut],
    ],
    cost: [200, 0],
  },
  {
    what: 'above the limit',
    goods: [SWAPS, swap],
    orders: [
      [6, 0, ShopError.SoldOut],
      [5, 0],
    ],
    cost: [0, 500],
  },
  {
    what: 'sent twice',
    goods: [TOKENS, token],
    orders: [
      [3, 0],
      [3, 0, ShopError.Changed],
    ],
    cost: [90, 0],
  },
  {
    what: 'without a limit',
    goods: [MARKET, torch],
    orders: [
      [20, 0],
      [20, 20],
      [99, 40, ErrorCode.NotEnough],
    ],
    cost: [800, 0],
  },
  { what: 'nothing', goods: [MARKET, torch], orders: [[0, 0, ErrorCode.DamagedRequest]], cost: [0, 0] },
  { what: 'from the wrong slot', goods: [MARKET, call], grid: 9, orders: [[1, 0, ShopError.Changed]], cost: [0, 0] },
  { what: 'in a closed shop', goods: [GUILD, flag], orders: [[1, 0, ShopError.Locked]], cost: [0, 0] },
  { what: 'too early', goods: [SWAPS, swap], stage: 240, orders: [[1, 0, ShopError.Locked]], cost: [0, 0] },
];

test.each(ORDERS)(
  'handles an order $what, and charges the right price',
  ({ goods: [type, id], stage, grid, orders, cost }) => {
    enter(stage);
    const place = grid ?? slotOf(type, id) ?? 1;
    for (const [num, done, err = 0] of orders) {
      const answer = bob.ask(ShopProto.BuyGoods_Shop_C2S, { id, num, done, grid: place }) as { err?: number };
      expect(answer.err ?? 0).toBe(err);
    }
    expect(spent()).toEqual(cost);
  },
);

test('shows other goods after each refresh, and unlocks the slots one after another', () => {
  enter(41);
  const goods = () => look()?.buyRecords?.map(({ id }) => id) ?? [];
  const refresh = (round = look()?.round) =>
    bob.ask(ShopProto.RefreshGoods_Shop_C2S, { type: MARKET, round }) as { err?: number };
  const [before, round] = [goods(), look()?.round];
  expect(before.length).toBe(9);
  refresh();
  // A second tap still names the previous refresh, so the request is refused.
  expect(refresh(round).err).toBe(ShopError.Changed);
  expect([look()?.count, spent()]).toEqual([2, [0, 0]]);
  const after = goods();
  expect(after.map((id, i) => id !== before[i])).toEqual([false, false, false, true, true, false, true, true, true]);

  const buy = (grid: number) =>
    (bob.ask(ShopProto.BuyGoods_Shop_C2S, { id: after[grid - 1], num: 1, grid }) as { err?: number }).err;
  expect([buy(8), buy(9)]).toEqual([undefined, ShopError.Locked]);
});

test('refreshes become more expensive after the free ones, which come back with time and each day', () => {
  enter();
  const refresh = () => {
    const { round, count, buyCount = 0 } = look() ?? {};
    const order = { type: MARKET, round, bought: count ? 0 : buyCount + 1 };
    return bob.ask(ShopProto.RefreshGoods_Shop_C2S, order) as { err?: number };
  };
  const state = () => [look()?.count ?? 0, look()?.buyCount ?? 0, spent()[0]];
  for (let i = 0; i < 6; i++) refresh();
  expect(state()).toEqual([0, 3, 80]);
  play.clock.step(2 * HOUR);
  refresh();
  expect(state()).toEqual([0, 3, 80]);
  for (let i = 0; i < 2; i++) refresh();
  expect([refresh().err, state()]).toEqual([ShopError.NoRefresh, [0, 5, 180]]);
  play.clock.step(DAY);
  play.network.server.tick();
  expect(state()).toEqual([5, 0, 180]);
});

test('resets purchase limits at midnight, and pushes the new goods to online players', () => {
  enter();
  const buy = (done: number) =>
    (bob.ask(ShopProto.BuyGoods_Shop_C2S, { id: call, grid: 2, num: 1, done }) as { err?: number }).err;
  expect([buy(0), buy(1)]).toEqual([undefined, ShopError.SoldOut]);
  play.clock.step(DAY);
  play.network.server.tick();
  const told = bob.heard(ShopProto.ShopRefreshP_Shop_S2C).find(({ type }) => type === MARKET);
  expect(told?.info).toEqual(look());
  expect([buy(1), buy(0)]).toEqual([ShopError.Changed, undefined]);
});

test('a shop opens every day, even with an empty slot and without an interval for free refreshes', () => {
  enter();
  const shopType = Shop.ShopTypeHeroSpirit;
  const [work, entry] = [ShopWorkLO.get(MARKET)!, RefreshShopLO.get(steak)!];
  const takeBack = [
    stubRows(ShopWorkLO.store, [[shopType, rowLike(work, { shopType, reFreeRefreshTimesCD: 0 })]]),
    stubRows(RefreshShopLO.store, [
      [9001, rowLike(entry, { id: torch, shopType, grid: 1, showUnlock: 0, hangUpSystem: 999 })],
      [9002, rowLike(entry, { id: steak, shopType, grid: 2 })],
    ]),
  ];
  for (let day = 0; day < 2; day++) {
    expect(look(shopType)).toMatchObject({ count: 3, buyRecords: [{ id: steak, grid: 2 }] });
    play.clock.step(DAY);
  }
  for (const end of takeBack) end();
});

test('the shop that every login requests is open and empty', () => {
  enter();
  expect(bob.ask(ShopProto.GetShopInfo_Shop_C2S, { type: Shop.ShopTypeShare })).toMatchObject({
    type: Shop.ShopTypeShare,
  });
});
