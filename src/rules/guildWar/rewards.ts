import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';

/**
 * Reward of a match for each member who fought. `beatenEnemies` is the number of enemies that the member has beaten.
 */
export function getMatchRewards(result: Result, beatenEnemies: number): readonly EntityTriple[] {
  const { win, draw, lose, foe: rewardPerEnemy } = ConstLO.value('GuildWarMatchRewards') ?? {};
  const rewardByResult = {
    [Result.EBattleResultWin]: win,
    [Result.EBattleResultLose]: lose,
    [Result.EBattleResultDraw]: draw,
  };
  const [type, code, num] = rewardByResult[result as keyof typeof rewardByResult] ?? [0, 0, 0];
  return num > 0 ? [[type, code, num + beatenEnemies * (rewardPerEnemy ?? 0)]] : [];
}
