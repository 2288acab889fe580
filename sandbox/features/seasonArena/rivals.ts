import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { RandomStream } from '#rules/RandomStream';
import type { Player } from '#sandbox/core/Player';
import { baseInfoOf } from '../player/baseInfo';
import { worthOf } from './points';
import { pointsOf, strengthIn, takesPart } from './season';

/** Strengths of the offered opponents, relative to the player's own: minimum and maximum of each group. */
const BANDS = [
  [1.05, 1.2],
  [0.95, 1.05],
  [0.8, 0.95],
] as const;
const IN_EACH = 2;

interface Candidate {
  readonly player: Player;
  readonly share: number;
}

/**
 * Draws six opponents: two stronger, two about equal and two weaker. If a group has too few, the players closest to it
 * are used.
 */
export function drawRivals(player: Player, luck: RandomStream, exceptId = 0): Player[] {
  const own = Math.max(1, strengthIn(player));
  const left: Candidate[] = player.world.allPlayers
    .filter((each) => each !== player && each.id !== exceptId && takesPart(each))
    .map((each) => ({ player: each, share: strengthIn(each) / own }));
  const take = (candidate: Candidate) => left.splice(left.indexOf(candidate), 1)[0];
  const chosen = BANDS.flatMap(([from, to]) => {
    const distance = ({ share }: Candidate) => Math.max(0, from - share, share - to);
    return Array.from({ length: IN_EACH }, () => {
      const fitting = left.filter((each) => distance(each) === 0);
      if (fitting.length > 0) return take(fitting[luck.below(fitting.length)]);
      return take(left.reduce((best, each) => (distance(each) < distance(best) ? each : best)));
    });
  });
  return chosen.sort((a, b) => b.share - a.share).map((each) => each.player);
}

/** An opponent, as sent to the player, with the points for a victory. */
export function toRival(player: Player, rival: Player) {
  const grade = pointsOf(rival);
  return { baseInfo: baseInfoOf(rival, Module.SeasonArena), grade, gain: worthOf(pointsOf(player), grade) };
}
