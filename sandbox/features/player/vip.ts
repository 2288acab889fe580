import type { AttrList } from '#config/tables/attribute';
import { VipLO, VipUpgradeLO } from '#config/tables/vip';
import { vipLevelAt } from '#config/vip';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { PushPlayerVipP_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { countPurchases, type Offer, sell } from '#sandbox/common/sales';
import { amountOf } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { registerPotAdditions } from '../campaign/pot';
import { heroesOf } from '../heroes/rosterOf';
import { addStatSource, pushHeroes } from '../heroes/strength';

/** When the player reached each VIP level, in epoch seconds. */
const vipLevelTimes = playerState('vip', () => ({ dates: [] as number[] }));

export function vipOf(player: Player): { vipLevel: number; exp: number } {
  const exp = amountOf(player, Entity.EEntityTypeExp, Exp.EExpTypeVip);
  return { vipLevel: vipLevelAt(exp), exp };
}

/** VIP data, as sent to the client. */
export const toVipRecord = (player: Player) => ({
  ...vipOf(player),
  vipGiftGot: VipUpgradeLO.store.getValues().map(({ level }) => countPurchases(player, vipGiftOf(level))),
});

type VipLevelListener = (player: Player, level: number) => void;
const vipLevelListeners: VipLevelListener[] = [];

/** Registers a function that is called for each VIP level that a player reaches. */
export const onVipLevel = (listener: VipLevelListener): void => void vipLevelListeners.push(listener);

/** Called when the player has gained VIP experience. `gained` is the amount. */
export function handleVipGain(player: Player, gained: number): void {
  const { vipLevel, exp } = vipOf(player);
  const from = vipLevelAt(exp - gained);
  for (let level = from + 1; level <= vipLevel; level++) {
    vipLevelTimes(player).dates[level] = player.now;
    for (const listener of vipLevelListeners) listener(player, level);
  }
  if (vipLevel > from) pushHeroes(player, heroesOf(player));
  player.push(PushPlayerVipP_PlayerInfo_S2C, { playerVipInfo: toVipRecord(player) });
}

const RATIO_DIVISOR = 10_000;

/**
 * Adds the food bonus of the player's VIP levels to the pot. Each bonus applies until the player reaches the next VIP
 * level.
 */
registerPotAdditions((player) =>
  vipLevelTimes(player).dates.flatMap((from, level, dates) => {
    const foodShare = (VipLO.get(level)?.goldEarnRatio ?? 0) / RATIO_DIVISOR;
    return from ? { from, until: dates[level + 1] ?? Number.POSITIVE_INFINITY, foodShare } : [];
  }),
);

addStatSource((player) => {
  const list = Json.parse(VipLO.get(vipOf(player).vipLevel)?.attr1);
  return { attributes: list ? [list as AttrList] : [] };
});

function vipGiftOf(level: number): Offer {
  const { gifts, costs } = VipUpgradeLO.get(level) ?? {};
  return { id: `vip/${level}`, rewards: gifts?.triples ?? [], costs: costs?.triples ?? [], limit: { most: 1 } };
}

/** Sells the gift of a VIP level, once per player. */
export function sellVipGift(player: Player, level: number) {
  if (level < 1 || level > vipOf(player).vipLevel) throw new RequestError(ErrorCode.Locked);
  const offer = vipGiftOf(level);
  return sell(player, offer, { num: 1, done: countPurchases(player, offer) });
}
