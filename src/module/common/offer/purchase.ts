import { GameMgr } from '#core/game/GameMgr';
import { PopMgr } from '#core/tip/PopMgr';
import type { GameButton } from '#extension/component/GameButton';
import { EntityDataLoader, EntityGetWayType } from '../../entity/EntityDataLoader';
import { leftOf, type Offer } from './Offer';

/**
 * The one way to pay. What keeps the player from it he reads. Where several can be had he is asked how many, and the answer
 * comes back here with the count. The button takes no more taps until it is known what became of the request.
 */
export function purchase(offer: Offer, button: GameButton, count?: number): void {
  const num = count ?? 1;
  const price = offer.costs.map(([type, code, each]) => [type, code, each * num] as const);
  if (leftOf(offer) < num) PopMgr.Ins.refuse('该商品已无兑换次数');
  else if (offer.lock) PopMgr.Ins.refuse(offer.lock.reason);
  else if (!EntityDataLoader.Ins.checkEnough(price, true, EntityGetWayType.Panel)) return;
  else if (offer.choose && count === undefined) offer.choose();
  else offer.buy(num, GameMgr.Ins.untilKnown(button.hold()));
}
