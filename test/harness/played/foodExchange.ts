import { getExchangePrice, getMaxBoughtExchanges } from '#config/growth/foodExchange';
import { dayOf } from '#define/days';
import { TouchGold_TouchGoldHand_C2S } from '#proxy/TouchGoldHandProto';
import { canPay } from '#sandbox/common/trade';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Takes the free exchange after the first defeat of a day, and buys one more after each further defeat. */
export function exchangeFoodAfterDefeat({ player, ask }: SimulatedPlayer, defeats: number): void {
  const buyTimes = defeats - 1;
  const isForSale =
    buyTimes <= getMaxBoughtExchanges(0) && canPay(player, getExchangePrice(Math.max(0, buyTimes - 1), buyTimes));
  if (isForSale) ask(TouchGold_TouchGoldHand_C2S, { goal: { day: dayOf(player.now), freeTimes: 1, buyTimes } });
}

/** The free exchange is enough for a day. */
export default (newcomer: SimulatedPlayer): void => exchangeFoodAfterDefeat(newcomer, 1);
