import { getExchangePrice, getMaxBoughtExchanges } from '#config/growth/foodExchange';
import { dayOf } from '#define/days';
import { TouchGold_TouchGoldHand_C2S } from '#proxy/TouchGoldHandProto';
import { canPay } from '#sandbox/common/trade';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Exchanges food after a defeat. The first exchange of a day is free, and the player pays for the others. */
export function exchangeFoodAfterDefeat({ player, ask }: SimulatedPlayer, defeats: number): void {
  const buyTimes = defeats - 1;
  const isForSale =
    buyTimes <= getMaxBoughtExchanges(0) && canPay(player, getExchangePrice(Math.max(0, buyTimes - 1), buyTimes));
  if (isForSale) ask(TouchGold_TouchGoldHand_C2S, { goal: { day: dayOf(player.now), freeTimes: 1, buyTimes } });
}

/** Exchanges food once a day, because only the first exchange is free. */
export default (newcomer: SimulatedPlayer): void => exchangeFoodAfterDefeat(newcomer, 1);
