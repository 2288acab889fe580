import { CanyonLO } from '#config/tables/challenge';
import { dayOf, nextDay, weekdayOf } from '#define/days';
import { DAY } from '#define/Time';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type { Player } from '#sandbox/core/Player';
import { seededRandom } from '#sandbox/core/robots';
import { campaignState } from '../campaign/campaignState';
import { isModuleOpen } from '../player/unlocks';
import { registerPlayerRanking } from '../ranking/rankings';
import { countWavesPassedThisWeek } from './run';

/**
 * Returns the number of waves that a robot has passed this week. Robots fight once a day, at different hours, and get
 * further each time.
 */
function countRobotWaves(player: Player): number {
  const { id, now } = player;
  const random = seededRandom(id, dayOf(now), 'canyon');
  const hasFoughtToday = random.next() < 1 - (nextDay(now) - now) / DAY;
  // The canyon is closed on Sundays.
  const fightDays = Math.min(6, weekdayOf(now) - (hasFoughtToday ? 0 : 1));
  if (fightDays === 0 || !isModuleOpen(player, Module.Canyon)) return 0;
  return Math.min(CanyonLO.store.length, Math.floor(campaignState(player).sectionId / 2) + 3 * fightDays);
}

registerPlayerRanking(
  Ranking.RankingTypeCanyon,
  (player) => (player.isRobot ? countRobotWaves(player) : countWavesPassedThisWeek(player)),
  Module.Canyon,
);
