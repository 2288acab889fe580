import { FriendCanType } from '#define/Friend';
import { HOUR } from '#define/Time';
import { CaptureCan_Friend_C2S, OpenCan_Friend_C2S } from '#proxy/FriendProto';
import { canTypeOf, isCanReady, obstacleFor } from '#rules/friend/cans';
import { canOf, cansHeldBy, isCanLevelUnlocked } from '#sandbox/features/friends/cans';
import { powerOf } from '#sandbox/features/friends/power';
import { robotsByStageDistance } from '#sandbox/features/friends/robotsByStageDistance';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Opens cans that are ready, and captures the best free cans of robots with a similar progress. */
export function playCans({ player, ask }: SimulatedPlayer): void {
  for (const owner of cansHeldBy(player)) {
    if (isCanReady(canOf(owner), player.now)) ask(OpenCan_Friend_C2S, { playerId: owner.id });
  }
  const slots = formationOf(player).map(({ uuid, pos }) => ({ uuid, pos }));
  const friends = robotsByStageDistance(player).slice(0, 40);
  const levelOf = (owner: typeof player) => canOf(owner).level ?? 0;
  for (const owner of friends.sort((a, b) => levelOf(b) - levelOf(a))) {
    const can = canOf(owner);
    const isFree = canTypeOf(can, player.id, player.now) === FriendCanType.OCCUPABLE;
    if (!isFree || obstacleFor(can, player.id, cansHeldBy(player).map(canOf), player.now)) continue;
    if (powerOf(player).power > 0 && isCanLevelUnlocked(player, can.level))
      ask(CaptureCan_Friend_C2S, { playerId: owner.id, slots });
  }
}

/** Hours between the visits of a day. The last visit is at the present time. */
const HOURS_BETWEEN_VISITS = [5, 6] as const;

export default (newcomer: SimulatedPlayer): void => {
  newcomer.wait(-HOUR * (HOURS_BETWEEN_VISITS[0] + HOURS_BETWEEN_VISITS[1]));
  playCans(newcomer);
  for (const hours of HOURS_BETWEEN_VISITS) {
    newcomer.wait(hours * HOUR);
    playCans(newcomer);
  }
};
