import { getPurchasePrice } from '#config/buyTimes';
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
import { campaignState } from '../campaign/campaignState';
import { vipOf } from '../player/vip';
import { offerOf } from './goods';

/**
 * A player's state of a shop whose goods can be refreshed. It doesn't depend on the VIP level, so a new VIP level adds
 * its free refreshes at once.
 */
interface RefreshShopState {
  day: number;
  /** Number of the refresh period in which the current goods were drawn. */
  period?: number;
  /**
   * Number of refreshes that have been made. The client sends this number with its request, so a second tap on the
   * button doesn't refresh the shop again.
   */
  round: number;
  /**
   * Number of free refreshes used today, minus those that have come back. It is negative if more have come back than
   * were used. The player keeps these for the next day.
   */
  used: number;
  /** When the waiting time for the next free refresh began. */
  since: number;
  bought: number;
  /** Ids of the goods; the first entry is slot 1. 0 for an empty slot. */
  goods: number[];
}

const refreshShopStates = playerState('pockets', (): { [shop in Shop]?: RefreshShopState } => ({}));

const shopEntriesOf = (shop: Shop) => RefreshShopLO.store.getValues().filter(({ shopType }) => shopType === shop);

/** Free refreshes that the player gets each day. */
const dailyRefreshesOf = (player: Player): number => VipLO.get(vipOf(player).vipLevel)?.refreshShopTimes ?? 0;

/** Number of free refreshes left. */
export const freeRefreshesOf = (player: Player, { used }: RefreshShopState): number =>
  Math.max(0, dailyRefreshesOf(player) - used);

/**
 * Returns the player's state of a shop, with all refreshes that are due. Undefined for shops that can't be refreshed.
 */
export function refreshShopStateOf(player: Player, shop: Shop): RefreshShopState | undefined {
  const shopConfig = ShopWorkLO.get(shop);
  if (!shopConfig || shopEntriesOf(shop).length === 0) return undefined;
  const { now } = player;
  const { reFreeRefreshTimesCD: interval, initFreeRefreshTimes, maxFreeRefreshTimes } = shopConfig;
  const states = refreshShopStates(player);
  states[shop] ??= {
    day: 0,
    round: 0,
    used: dailyRefreshesOf(player) - initFreeRefreshTimes,
    since: now,
    bought: 0,
    goods: [],
  };
  const shopState = states[shop];
  // Players saved by older versions don't have this number.
  shopState.used ??= 0;
  // Number of free refreshes that the player has got back: one after each `interval`. If `interval` is 0, none come
  // back.
  const regainedRefreshes = interval && Math.floor((now - shopState.since) / interval);
  const missingRefreshes = maxFreeRefreshTimes - freeRefreshesOf(player, shopState);
  if (missingRefreshes > 0 && regainedRefreshes > 0) {
    shopState.used -= Math.min(missingRefreshes, regainedRefreshes);
    shopState.since += regainedRefreshes * interval;
  }
  const day = dayOf(now);
  if (shopState.day !== day) Object.assign(shopState, { day, bought: 0, used: Math.min(shopState.used, 0) });
  // Number of the current refresh period. A new period brings new goods. Shops without periods keep their goods until
  // the player refreshes them.
  const period = shopConfig.autoRefreshTimesCD && periodOf(shopConfig.autoRefreshTimesCD, now);
  if (shopState.period !== period) {
    shopState.period = period;
    drawGoods(player, shop, shopState);
  }
  return shopState;
}

/**
 * Refreshes the goods of a shop. This uses up a free refresh, or costs something if no free refresh is left. Returns
 * the cost.
 */
export function refreshGoods(player: Player, shop: Shop): Cost | undefined {
  const shopState = refreshShopStateOf(player, shop)!;
  const { maxFreeRefreshTimes: maxRefreshes = 0, moduleType = 0, workType } = ShopWorkLO.get(shop) ?? {};
  const freeRefreshes = freeRefreshesOf(player, shopState);
  let cost: Cost | undefined;
  if (freeRefreshes > 0) {
    if (freeRefreshes === maxRefreshes) shopState.since = player.now;
    shopState.used++;
  } else {
    if (workType === Work.FreeAndBuyRefresh && shopState.bought >= maxRefreshes)
      throw new RequestError(ShopError.NoRefresh);
    cost = pay(player, getPurchasePrice(moduleType, shopState.bought, shopState.bought + 1));
    shopState.bought++;
  }
  drawGoods(player, shop, shopState);
  return cost;
}

/**
 * Draws new goods for each slot. Goods that can still be bought and weren't in the slot before are preferred. Some
 * goods appear only after a certain campaign stage.
 */
function drawGoods(player: Player, shop: Shop, shopState: RefreshShopState): void {
  const { sectionId } = campaignState(player);
  const entries = shopEntriesOf(shop).filter(({ showUnlock, hangUpSystem }) => showUnlock || sectionId > hangUpSystem);
  const slotCount = Math.max(...entries.map(({ grid }) => grid));
  shopState.goods = Array.from({ length: slotCount }, (_, i) => {
    const candidates = entries.filter(({ grid }) => grid === i + 1);
    const unsoldEntries = candidates.filter(({ id }) => !isSoldOut(player, offerOf(ShopLO.get(id)!)));
    const changedEntries = unsoldEntries.filter(({ id }) => id !== shopState.goods[i]);
    const choices = [changedEntries, unsoldEntries, candidates].find(({ length }) => length > 0) ?? [];
    return drawByWeight(choices, ({ weight }) => weight, Math.random())?.id ?? 0;
  });
  shopState.round++;
}
