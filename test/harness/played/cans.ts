import { FriendCanType } from '#define/Friend';
import { HOUR } from '#define/Time';
import { CaptureCan_Friend_C2S, OpenCan_Friend_C2S } from '#proxy/FriendProto';
import { findCanObstacle, getCanType, isCanReady } from '#rules/friend/cans';
import { cansHeldBy, isCanLevelUnlocked, petCanOf } from '#sandbox/features/friends/cans';
import { powerOf } from '#sandbox/features/friends/power';
import { robotsByStageDistance } from '#sandbox/features/friends/robotsByStageDistance';
import { formationOf } from '#sandbox/features/heroes/rosterOf';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Opens cans that are ready, and captures the best free cans of robots with a similar progress. */
export function playCans({ player, ask }: SimulatedPlayer): void {
  for (const owner of cansHeldBy(player)) {
    if (isCanReady(petCanOf(owner), player.now)) ask(OpenCan_Friend_C2S, { playerId: owner.id });
  }
  const slots = formationOf(player).map(({ uuid, pos }) => ({ uuid, pos }));
  const friends = robotsByStageDistance(player).slice(0, 40);
  const levelOf = (owner: typeof player) => petCanOf(owner).level ?? 0;
  for (const owner of friends.sort((a, b) => levelOf(b) - levelOf(a))) {
    const can = petCanOf(owner);
    const isFree = getCanType(can, player.id, player.now) === FriendCanType.OCCUPABLE;
    if (!isFree || findCanObstacle(can, player.id, cansHeldBy(player).map(petCanOf), player.now)) continue;
    if (powerOf(player).power > 0 && isCanLevelUnlocked(player, can.level))
      ask(CaptureCan_Friend_C2S, { playerId: owner.id, slots });
  }
}

/** Hours between the three visits of a day. The last visit takes place at the present time. */
const HOURS_BETWEEN_VISITS = [5, 6] as const;

export default (newcomer: SimulatedPlayer): void => {
  newcomer.wait(-HOUR * (HOURS_BETWEEN_VISITS[0] + HOURS_BETWEEN_VISITS[1]));
  playCans(newcomer);
  for (const hours of HOURS_BETWEEN_VISITS) {
    newcomer.wait(hours * HOUR);
    playCans(newcomer);
  }
};
