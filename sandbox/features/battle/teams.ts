import { SummonerUtils } from '#config/growth/SummonerUtils';
import type { CreepPlace } from '#config/tables/creep';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { SUMMONER_SLOT } from '#rules/battle/BattleClientDef';
import { fighterOf, foeOf, leaderOf } from '#rules/battle/fighters';
import type { Player } from '../../Player';
import { summonerOf } from '../heroes/leader';
import { formation } from '../heroes/roster';
import { powersOf } from '../heroes/strength';
import { baseInfo } from '../player/playerInfo';

/** One side of a fight, as its record holds it. */
export interface Team {
  camp: Side;
  baseInfo?: ReturnType<typeof baseInfo>;
  entities: BattleEntity_BattleDef_S2C[];
}

/** The id of a unit says its side and its slot. */
const unitId = (side: Side, slot: number): number => side * 1000 + 100 + slot;

/** The player's formation, ready to fight. */
export const teamOf = (player: Player, camp = Side.EBattleSideAttack): Team => ({
  camp,
  baseInfo: baseInfo(player),
  entities: formation(player).flatMap((hero) => fighterOf(unitId(camp, hero.pos), hero, powersOf(player, hero)) ?? []),
});

/** The uuids of those who fight for the player, by their entity ids. */
export const fightersOf = (player: Player, camp = Side.EBattleSideAttack): Record<number, string> =>
  Object.fromEntries(formation(player).map(({ pos, uuid }) => [unitId(camp, pos), uuid]));

/** The same with the player's leader, once he has learnt something. */
export function teamWithLeader(player: Player, camp = Side.EBattleSideAttack): Team {
  const team = teamOf(player, camp);
  const { level, dermaCode, battleSkills } = summonerOf(player);
  const skills = battleSkills.filter((code) => code > 0);
  if (!skills.length || !team.entities.length) return team;
  const look = dermaCode || SummonerUtils.getFirstSkin();
  const leader = leaderOf(team.entities, unitId(camp, SUMMONER_SLOT), { level, dermaCode: look, skills });
  return { ...team, entities: [...team.entities, leader] };
}

/** Enemies of a stage, from the first slot on. */
export const foes = (creeps: readonly CreepPlace[], camp = Side.EBattleSideDefence): Team => ({
  camp,
  entities: creeps.flatMap((creep, i) => foeOf(unitId(camp, i + 1), creep) ?? []),
});
