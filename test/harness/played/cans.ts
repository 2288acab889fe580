import { HOUR } from '#define/Time';
import { CaptureCan_Friend_C2S, OpenCan_Friend_C2S } from '#proxy/FriendProto';
import { isRipe, MOST_CANS } from '#rules/friend/cans';
import { canOf, heldBy, isLevelOpen } from '#sandbox/features/friends/cans';
import { neighboursOf } from '#sandbox/features/friends/neighbours';
import { powerOf } from '#sandbox/features/friends/power';
import { formation } from '#sandbox/features/heroes/roster';
import type { Newcomer } from '../Newcomer';

/** Hours from one visit of a day to the next: the last one is now. */
const GAPS = [5, 6] as const;

/** Collects on each visit what has ripened, and takes the best free cans of those who stand nearby. */
export default (newcomer: Newcomer): void => {
  const { player, ask } = newcomer;
  const visit = () => {
    for (const owner of heldBy(player)) {
      if (isRipe(canOf(owner), player.now)) ask(OpenCan_Friend_C2S, { playerId: owner.id });
    }
    const slots = formation(player).map(({ uuid, pos }) => ({ uuid, pos }));
    const friends = neighboursOf(player).slice(0, 40);
    const levelOf = (owner: typeof player) => canOf(owner).level ?? 0;
    for (const owner of friends.sort((a, b) => levelOf(b) - levelOf(a))) {
      const held = heldBy(player).map(levelOf);
      const isFree = !canOf(owner).playerId && (canOf(owner).refreshDt ?? 0) <= player.now;
      const hasRoom = held.length < MOST_CANS && !held.includes(levelOf(owner)) && powerOf(player).power > 0;
      if (isFree && hasRoom && isLevelOpen(player, levelOf(owner)))
        ask(CaptureCan_Friend_C2S, { playerId: owner.id, slots });
    }
  };
  newcomer.wait(-HOUR * (GAPS[0] + GAPS[1]));
  visit();
  for (const hours of GAPS) {
    newcomer.wait(hours * HOUR);
    visit();
  }
};
