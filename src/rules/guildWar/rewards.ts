import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';

/**
 * Reward of a match for each member who fought. `beatenEnemies` is the number of enemies that the member has beaten.
 */
export function matchRewards(result: Result, beaten: number): readonly EntityTriple[] {
  const { win, draw, lose, foe } = ConstLO.value('GuildWarMatchRewards') ?? {};
  const pay = { [Result.EBattleResultWin]: win, [Result.EBattleResultLose]: lose, [Result.EBattleResultDraw]: draw };
  const [type, code, num] = pay[result as keyof typeof pay] ?? [0, 0, 0];
  return num > 0 ? [[type, code, num + beaten * (foe ?? 0)]] : [];
}
