import { HangUpTurretLO } from '#config/tables/stage';
import { SummonerUpGradeLO } from '#config/tables/summoner';
import { STAGES } from '#content/tables/rows/campaign';
import { createTorchUnit } from '#rules/battle/ai/torch';
import { AI_TORCH_ENTITY_ID } from '#rules/battle/BattleClientDef';
import { calculateUnitTotals } from '#rules/battle/report';
import type { Player } from '#sandbox/core/Player';
import { createEnemyTeam, teamOf } from '#sandbox/features/battle/teams';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { summonerOf } from '#sandbox/features/heroes/leader';
import { createFight, playFight, teamsOf } from './fights';

/** Number of consecutive stages to measure. Four stages include a boss and each kind of wave. */
const STAGE_COUNT = 4;

/**
 * Measures the player's own attacks at the present stage. `tap` is the damage of a tap relative to the boss's life.
 * `torch` is the damage of the best torch relative to the damage of the heroes.
 */
export function measurePlayerDamage(player: Player): { tap: number; torch: number } {
  const { attack = 0 } = SummonerUpGradeLO.get(summonerOf(player).level) ?? {};
  const { sectionId } = campaignState(player);
  const enemyTeams = STAGES.slice(sectionId - 1, sectionId - 1 + STAGE_COUNT).flatMap(({ waves }) =>
    waves.map(({ creeps }) => createEnemyTeam(creeps).entities),
  );
  const damageRatioOf = ({ code }: HangUpTurretLO): number => {
    let [torchDamage, totalDamage] = [0, 0];
    enemyTeams.forEach((enemies, i) => {
      const fight = createFight(`${code} ${i}`, teamsOf(teamOf(player).entities, enemies));
      fight.aiEntitys.add(createTorchUnit(code, player.id, attack)!);
      playFight(fight, { frameSeconds: 1 / 20 });
      const totals = calculateUnitTotals(fight.rounds);
      torchDamage += totals.get(AI_TORCH_ENTITY_ID)?.dealt ?? 0;
      for (const { entityId } of enemies) totalDamage += totals.get(entityId)?.taken ?? 0;
    });
    return torchDamage / (totalDamage - torchDamage);
  };
  return {
    tap: attack / Math.max(...enemyTeams.flat().map(({ lifeMax }) => lifeMax)),
    torch: Math.max(...HangUpTurretLO.store.getValues().map(damageRatioOf)),
  };
}
