import { purchasePrice } from '#config/buyTimes';
import { drawByWeight } from '#config/drawByWeight';
import { RefreshShopLO, ShopLO, ShopWorkLO } from '#config/tables/shop';
import { VipLO } from '#config/tables/vip';
import { dayOf, periodOf } from '#define/days';
import { type ShopType_Shop_Enum as Shop, ShopWorkType_Shop_Enum as Work } from '#proxy/ShopProto';
import { isSoldOut } from '#sandbox/common/sales';
import { type Cost, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ShopError } from '#sandbox/errors/shop';
import { progress } from '../campaign/progress';
import { vipOf } from '../player/vip';
import { offerOf } from './goods';

/** A player's state of a shop whose goods can be refreshed. */
interface RefreshShopState {
  day: number;
  /** Period for which the goods were drawn. */
  period?: number;
  /** Number of refreshes. A request contains it, so that a second tap doesn't refresh again. */
  round: number;
  free: number;
  /** When the waiting time for the next free refresh began. */
  since: number;
  bought: number;
  /** Ids of the goods; the first entry is slot 1. 0 for an empty slot. */
  goods: number[];
}

const pockets = playerState('pockets', (): { [shop in Shop]?: RefreshShopState } => ({}));

const entriesOf = (shop: Shop) => RefreshShopLO.store.getValues().filter(({ shopType }) => shopType === shop);

/**
 * Returns the player's state of a shop, with all refreshes that are due. Undefined for shops that can't be refreshed.
 */
export function refreshShopStateOf(player: Player, shop: Shop): RefreshShopState | undefined {
  const work = ShopWorkLO.get(shop);
  if (!work || entriesOf(shop).length === 0) return undefined;
  const { now } = player;
  const { reFreeRefreshTimesCD: interval } = work;
  const all = pockets(player);
  all[shop] ??= { day: 0, round: 0, free: work.initFreeRefreshTimes, since: now, bought: 0, goods: [] };
  const own = all[shop];
  // If the interval is 0, used free refreshes don't come back.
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
  // Shops without a period keep their goods until the player refreshes them.
  const period = work.autoRefreshTimesCD && periodOf(work.autoRefreshTimesCD, now);
  if (own.period !== period) {
    own.period = period;
    fill(player, shop, own);
  }
  return own;
}

/** Uses up a free refresh, or charges the player for one. Returns the cost. */
export function refresh(player: Player, shop: Shop): Cost | undefined {
  const own = refreshShopStateOf(player, shop)!;
  const { maxFreeRefreshTimes: most = 0, moduleType = 0, workType } = ShopWorkLO.get(shop) ?? {};
  let cost: Cost | undefined;
  if (own.free > 0) {
    if (own.free === most) own.since = player.now;
    own.free--;
  } else {
    if (workType === Work.FreeAndBuyRefresh && own.bought >= most) throw new RequestError(ShopError.NoRefresh);
    cost = pay(player, purchasePrice(moduleType, own.bought, own.bought + 1));
    own.bought++;
  }
  fill(player, shop, own);
  return cost;
}

/**
 * Draws new goods for each slot, preferring goods that can still be bought and weren't there before. Some goods only
 * appear after a certain stage.
 */
function fill(player: Player, shop: Shop, own: RefreshShopState): void {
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
