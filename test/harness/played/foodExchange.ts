import { dayOf } from '#define/days';
import { TouchGold_TouchGoldHand_C2S } from '#proxy/TouchGoldHandProto';
import type { Newcomer } from '../Newcomer';

/** The free one; nobody needs to buy more. */
export default ({ player, ask }: Newcomer): void =>
  ask(TouchGold_TouchGoldHand_C2S, { goal: { day: dayOf(player.now), freeTimes: 1 } });
