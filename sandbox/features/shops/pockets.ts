import { purchasePrice } from '#config/buyTimes';
import { drawByWeight } from '#config/drawByWeight';
import { RefreshShopLO, ShopLO, ShopWorkLO } from '#config/tables/shop';
import { VipLO } from '#config/tables/vip';
import { dayOf, periodOf } from '#define/days';
import { type ShopType_Shop_Enum as Shop, ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { isSoldOut } from '#sandbox/common/sales';
import { type Cost, pay } from '#sandbox/common/trade';
import { Refusal } from '#sandbox/core/ErrorCode';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { ShopError } from '#sandbox/refusals/shop';
import { progress } from '../campaign/progress';
import { vipOf } from '../player/vip';
import { offerOf } from './goods';

/** What a refreshing shop keeps for a player. */
interface Pockets {
  day: number;
  /** The period for which the goods were laid out. */
  period?: number;
  /** Counts the refreshes, so that a request can name the one that it means. */
  round: number;
  free: number;
  /** When the next free refresh began to grow. */
  since: number;
  bought: number;
  /** Goods by slot; the first slot is 1. An empty slot has 0. */
  goods: number[];
}

const pockets = statePart('pockets', (): { [shop in Shop]?: Pockets } => ({}));

const entriesOf = (shop: Shop) => RefreshShopLO.store.getValues().filter(({ shopType }) => shopType === shop);

/** Shops without slots of this kind have none. */
export function pocketsOf(player: Player, shop: Shop): Pockets | undefined {
  const work = ShopWorkLO.get(shop);
  if (!work || entriesOf(shop).length === 0) return undefined;
  const { now } = player;
  const { reFreeRefreshTimesCD: interval } = work;
  const all = pockets(player);
  all[shop] ??= { day: 0, round: 0, free: work.initFreeRefreshTimes, since: now, bought: 0, goods: [] };
  const own = all[shop];
  // Without an interval no free refresh comes back.
  const grown = interval && Math.floor((now - own.since) / interval);
  if (own.free < work.maxFreeRefreshTimes && grown > 0) {
    own.free = Math.min(work.maxFreeRefreshTimes, own.free + grown);
    own.since += grown * interval;
  }
  const day = dayOf(now);
  if (own.day !== day) {
    const daily = VipLO.get(vipOf(player).vipLevel)?.refreshShopTimes ?? 0;
    Object.assign(own, { day, bought: 0, free: Math.max(own.free, daily) });
  }
  // A shop without periods changes nothing by itself.
  const period = work.autoRefreshTimesCD && periodOf(work.autoRefreshTimesCD, now);
  if (own.period !== period) {
    own.period = period;
    fill(player, shop, own);
  }
  return own;
}

/** Takes a free refresh, or else the player pays for one. */
export function refresh(player: Player, shop: Shop): Cost | undefined {
  const own = pocketsOf(player, shop)!;
  const { maxFreeRefreshTimes: most = 0, moduleType = 0, workType } = ShopWorkLO.get(shop) ?? {};
  let cost: Cost | undefined;
  if (own.free > 0) {
    if (own.free === most) own.since = player.now;
    own.free--;
  } else {
    if (workType === Work.FreeAndBuyRefresh && own.bought >= most) throw new Refusal(ShopError.NoRefresh);
    cost = pay(player, purchasePrice(moduleType, own.bought, own.bought + 1));
    own.bought++;
  }
  fill(player, shop, own);
  return cost;
}

/** Each slot gets something else that can still be had, as far as there is any. Some goods don't show before their stage. */
function fill(player: Player, shop: Shop, own: Pockets): void {
  const { sectionId } = progress(player);
  const entries = entriesOf(shop).filter(({ showUnlock, hangUpSystem }) => showUnlock || sectionId > hangUpSystem);
  const slots = Math.max(...entries.map(({ grid }) => grid));
  own.goods = Array.from({ length: slots }, (_, i) => {
    const fitting = entries.filter(({ grid }) => grid === i + 1);
    const left = fitting.filter(({ id }) => !isSoldOut(player, offerOf(ShopLO.get(id)!)));
    const others = left.filter(({ id }) => id !== own.goods[i]);
    const choice = [others, left, fitting].find(({ length }) => length > 0) ?? [];
    return drawByWeight(choice, ({ weight }) => weight, Math.random())?.id ?? 0;
  });
  own.round++;
}
