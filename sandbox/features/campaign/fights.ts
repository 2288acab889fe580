import type { StageEnemy } from '#config/tables/creep';
import { HangUpCreepLO } from '#config/tables/stage';
import { waveEnemies } from '#config/waveEnemies';
import type { Dictionary } from '#extension/collection/Dictionary';
import { SBattleInfoP_Battle_S2C, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import type { Player } from '#sandbox/core/Player';
import { createEnemyTeam, teamOf, unitIdAt } from '../battle/teams';
import { formationOf } from '../heroes/rosterOf';
import { campaignState, wavesOf } from './campaignState';

/** Sends the player the fight against the current wave. A fight that is already open keeps its id. */
export function openFight(player: Player): void {
  const state = campaignState(player);
  state.openFight ||= `${player.id}-hangUp-${++state.lastFight}`;
  const { teams } = getCurrentTeams(player);
  player.push(SBattleInfoP_Battle_S2C, { uuid: state.openFight, battleType: Type.EBattleTypeHangUpSystem, teams });
}

/** Returns both teams for the current wave. Heroes keep the wounds of the last wave. */
export function getCurrentTeams(player: Player) {
  const state = campaignState(player);
  const wave = HangUpCreepLO.get(wavesOf(state.sectionId)[state.round - 1]);
  if (!wave) throw new Error(`Stage ${state.sectionId} has no wave ${state.round}`);
  const team = teamOf(player);
  state.fighters = Object.fromEntries(formationOf(player).map(({ pos, uuid }) => [unitIdAt(team.camp, pos), uuid]));
  for (const unit of team.entities) {
    const uuid = state.fighters[unit.entityId];
    unit.life = Math.min(unit.lifeMax, state.lives[uuid] ?? unit.lifeMax);
  }
  team.entities = team.entities.filter(({ life }) => life > 0);
  const enemies = waveEnemies(wave).map(
    ([creep, level, strength]): StageEnemy => [creep, level, Math.round(strength * (state.ease || 1))],
  );
  return { teams: [team, createEnemyTeam(enemies)] as const, battleRound: wave.battleRound };
}

/** Saves the remaining life of each hero. `lives` contains the remaining life by entity id. */
export function saveLives(player: Player, lives: Pick<Dictionary<number, number>, 'getValue'> | undefined): void {
  const state = campaignState(player);
  for (const [entityId, uuid] of Object.entries(state.fighters)) {
    state.lives[uuid] = lives?.getValue(Number(entityId)) ?? 0;
  }
}
