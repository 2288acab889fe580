import { exchangeLimit, exchangePrice } from '#config/growth/foodExchange';
import { dayOf } from '#define/days';
import { TouchGold_TouchGoldHand_C2S } from '#proxy/TouchGoldHandProto';
import { canPay } from '#sandbox/common/trade';
import type { Newcomer } from '../Newcomer';

/** The free one, and another one for each defeat of the day that came after it. */
export function eatAfterDefeat({ player, ask }: Newcomer, defeats: number): void {
  const buyTimes = defeats - 1;
  const isForSale = buyTimes <= exchangeLimit(0) && canPay(player, exchangePrice(Math.max(0, buyTimes - 1), buyTimes));
  if (isForSale) ask(TouchGold_TouchGoldHand_C2S, { goal: { day: dayOf(player.now), freeTimes: 1, buyTimes } });
}

/** Nobody needs more than the free one. */
export default (newcomer: Newcomer): void => eatAfterDefeat(newcomer, 1);
