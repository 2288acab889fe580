import { BOSS_ROUNDS, type BossModuleId, type BossRow, creepsOf, damageTargetsOf } from '#config/challenges/bosses';
import type { StageEnemy } from '#config/tables/creep';
import { HangUpCreepLO } from '#config/tables/stage';
import { waveEnemies } from '#config/waveEnemies';
import {
  EBattleResult_Battle_Enum as Result,
  SBattleInfoP_Battle_S2C,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { type FightRecord, simulateTeamFight } from '../battle/fights';
import { createEnemyTeam, type Team, teamWithLeader } from '../battle/teams';
import { campaignState, wavesOf } from '../campaign/campaignState';

/** Highest damage that a player has done to a boss in one fight. All rewards up to this damage have been paid. */
export interface BossScore {
  maxHurt: number;
}

const BATTLE_TYPES = { [Module.TrialBoss]: Type.EBattleTypeTrialBoss, [Module.ServerBoss]: Type.EBattleTypeServerBoss };

/** Slot of the boss. In any other slot, the largest bosses would be partly outside the screen. */
const BOSS_SLOT = 1;

/** Returns the boss as a team. The boss is stronger if the enemies at the player's stage are stronger. */
export function createBossTeam(player: Player, enemy: StageEnemy | undefined, life: number): Team {
  const [enemyCode, , strength] = enemy ?? [0, 0, 0];
  const wave = HangUpCreepLO.get(wavesOf(campaignState(player).sectionId)[0]);
  const [, level, normalStrength] = (wave && waveEnemies(wave)[0]) ?? [0, 1, 1000];
  const team = createEnemyTeam([[enemyCode, level, Math.round((strength * normalStrength) / 1000)]], BOSS_SLOT);
  for (const unit of team.entities) unit.life = unit.lifeMax = life;
  return team;
}

/**
 * Simulates a fight against a boss. If the player wins, repeats the fight with twice the life for the boss, because the
 * boss must not be beaten.
 */
function simulateBossFight(player: Player, moduleId: BossModuleId, boss: BossRow, life: number): FightRecord {
  const teams = [teamWithLeader(player, moduleId), createBossTeam(player, creepsOf(boss)[0], life)] as const;
  const record = simulateTeamFight(player.world, BATTLE_TYPES[moduleId], teams, BOSS_ROUNDS[moduleId]);
  return record.result === Result.EBattleResultWin ? simulateBossFight(player, moduleId, boss, 2 * life) : record;
}

/** Lets the player fight a boss, and pays the rewards for damage that the player has reached for the first time. */
export function fightBoss(player: Player, moduleId: BossModuleId, boss: BossRow, score: BossScore): void {
  const rewardTiers = damageTargetsOf(moduleId, boss.code);
  const record = simulateBossFight(player, moduleId, boss, Math.max(2 * score.maxHurt, rewardTiers[0]?.hurt ?? 1));
  const { hurt = 0 } = record;
  const newTiers = rewardTiers.filter((tier) => tier.hurt > score.maxHurt && tier.hurt <= hurt);
  score.maxHurt = Math.max(score.maxHurt, hurt);
  const rewards = newTiers.flatMap(({ reward }) => reward?.triples ?? []);
  player.push(SBattleInfoP_Battle_S2C, {
    ...record,
    clientReward: newTiers.length ? grant(player, rewards) : undefined,
  });
}
