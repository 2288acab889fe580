/*
 * Registers test commands for the season arena. Two of them change a player's points and then push
 * the new state; the last only calculates amounts.
 */
import { scaleAmounts } from '#config/growth/costs';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { toRankingList } from '../ranking/rankings';
import { getFightPrice, pushArenaState } from './arenaDay';
import { changePoints, pointsOf } from './season';

/** Sets the player's season arena points. */
registerTestCommand('setSeasonArenaGrade', (player, { grade }: { grade: number }) => {
  // The negated comparison also refuses NaN and a missing number.
  if (!(grade > 0)) return '积分必须大于0';
  // changePoints takes a difference: from 1200 to 1500 points it gets 300.
  changePoints(player, grade - pointsOf(player));
  pushArenaState(player);
  return undefined;
});

/** Raises the player to the top of the season arena ranking. */
registerTestCommand('addKind', (player) => {
  const [first] = toRankingList(player, Ranking.RankingTypeSeasonArenaDaily, 1)?.ranks ?? [];
  // With 1500 points at the top and 1200 of his own, the player gets 301 and ends at 1501. If the
  // ranking is empty, he ends at 1.
  changePoints(player, (first?.key ?? 0) + 1 - pointsOf(player));
  pushArenaState(player);
  return undefined;
});

registerTestCommand('addWorldKingBattleTimes', (_, args: { times: number }) =>
  scaleAmounts(getFightPrice(), args.times),
);
