import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { StageEnemy } from '#config/tables/creep';
import { List } from '#extension/collection/List';
import { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import type { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { SUMMONER_SLOT } from '#rules/battle/BattleClientDef';
import { createEnemyUnit, createHeroUnit, createLeaderUnit } from '#rules/battle/fighters';
import type { Player } from '#sandbox/core/Player';
import { summonerOf } from '../heroes/leader';
import { type BaseInfo, baseInfoOf } from '../player/baseInfo';
import { fightersFor } from '../teams/fighters';

/** Team on one side of a fight, in the format of fight records. */
export interface Team {
  camp: Side;
  baseInfo?: BaseInfo;
  entities: BattleEntity_BattleDef_S2C[];
}

/** Returns the id of the unit in a slot. The id contains the side and the slot. */
export const unitIdAt = (side: Side, slot: number): number => side * 1000 + 100 + slot;

/** Returns the player's team for a fight in the given feature, or in the campaign if none is given. */
export const teamOf = (player: Player, moduleId?: Module, camp = Side.EBattleSideAttack): Team => ({
  camp,
  baseInfo: baseInfoOf(player, moduleId),
  entities: fightersFor(player, moduleId).flatMap(
    ({ hero, totalAttributes, skills }) =>
      createHeroUnit(unitIdAt(camp, hero.pos), hero, { sum: totalAttributes, skills }) ?? [],
  ),
});

/**
 * Like `teamOf`, but also includes the player's leader, if the leader has learnt a skill. Used in fights between
 * players, for example.
 */
export function teamWithLeader(player: Player, moduleId?: Module, camp?: Side): Team {
  const team = teamOf(player, moduleId, camp);
  const { level, dermaCode, battleSkills } = summonerOf(player);
  const skills = battleSkills.filter((code) => code > 0);
  if (!skills.length || !team.entities.length) return team;
  const skinCode = dermaCode || SummonerUtils.getDefaultSkin();
  const leader = createLeaderUnit(team.entities, unitIdAt(team.camp, SUMMONER_SLOT), {
    level,
    dermaCode: skinCode,
    skills,
  });
  return { ...team, entities: [...team.entities, leader] };
}

/** Returns a copy of the team on the given side. Works for stored teams, too. */
export const moveToSide = (team: Team, camp: Side): Team => ({
  ...team,
  camp,
  entities: team.entities.map((unit) =>
    Object.assign(new BattleEntity_BattleDef_S2C(), unit, {
      entityId: unit.entityId + unitIdAt(camp, 0) - unitIdAt(team.camp, 0),
      skills: new List(...unit.skills),
    }),
  ),
});

/** Slot of an enemy who fights alone. Such enemies are large, and have enough space there. */
const SINGLE_ENEMY_SLOT = 4;

/**
 * Returns the enemies of a stage as a team. Several enemies fill the slots from the first one on. A single enemy gets
 * the slot `singleSlot`.
 */
export const createEnemyTeam = (creeps: readonly StageEnemy[], singleSlot = SINGLE_ENEMY_SLOT): Team => ({
  camp: Side.EBattleSideDefence,
  entities: creeps.flatMap(
    (creep, i) =>
      createEnemyUnit(unitIdAt(Side.EBattleSideDefence, creeps.length > 1 ? i + 1 : singleSlot), creep) ?? [],
  ),
});
