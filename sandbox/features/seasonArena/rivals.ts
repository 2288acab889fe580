import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { RandomStream } from '#rules/RandomStream';
import type { Player } from '#sandbox/core/Player';
import { baseInfoOf } from '../player/baseInfo';
import { victoryPointsFor } from './points';
import { arenaStrengthOf, isInSeason, pointsOf } from './season';

/**
 * Ranges of strength from which opponents are drawn, relative to the player's own strength. Each row is the minimum and
 * maximum for one group of opponents.
 */
const STRENGTH_RANGES = [
  [1.05, 1.2],
  [0.95, 1.05],
  [0.8, 0.95],
] as const;
const RIVALS_PER_RANGE = 2;

interface Candidate {
  readonly player: Player;
  readonly strengthRatio: number;
}

/**
 * Draws six opponents: two stronger, two about equal and two weaker. If a group has too few players, those whose
 * strength is closest to the group's range are added.
 */
export function drawRivals(player: Player, random: RandomStream, exceptId = 0): Player[] {
  const ownStrength = Math.max(1, arenaStrengthOf(player));
  const candidates: Candidate[] = player.world.allPlayers
    .filter((each) => each !== player && each.id !== exceptId && isInSeason(each))
    .map((each) => ({ player: each, strengthRatio: arenaStrengthOf(each) / ownStrength }));
  const takeCandidate = (candidate: Candidate) => candidates.splice(candidates.indexOf(candidate), 1)[0];
  const chosen = STRENGTH_RANGES.flatMap(([from, to]) => {
    const distanceToRange = ({ strengthRatio }: Candidate) => Math.max(0, from - strengthRatio, strengthRatio - to);
    return Array.from({ length: RIVALS_PER_RANGE }, () => {
      const candidatesInRange = candidates.filter((each) => distanceToRange(each) === 0);
      if (candidatesInRange.length > 0)
        return takeCandidate(candidatesInRange[random.nextInt(candidatesInRange.length)]);
      return takeCandidate(
        candidates.reduce((best, each) => (distanceToRange(each) < distanceToRange(best) ? each : best)),
      );
    });
  });
  return chosen.sort((a, b) => b.strengthRatio - a.strengthRatio).map((each) => each.player);
}

/** An opponent, as sent to the player, with the points for a victory. */
export function toRivalRecord(player: Player, rival: Player) {
  const grade = pointsOf(rival);
  return { baseInfo: baseInfoOf(rival, Module.SeasonArena), grade, gain: victoryPointsFor(pointsOf(player), grade) };
}
