import type { CreepPlace } from '#config/tables/creep';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import { EBattleSide_Battle_Enum as Side } from '#proxy/BattleProto';
import { fighterOf, foeOf } from '#rules/battle/fighters';
import { formation } from '../features/hero';
import { baseInfo } from '../features/playerInfo';
import type { Player } from '../Player';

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
  entities: formation(player).flatMap((hero) => fighterOf(unitId(camp, hero.pos), hero) ?? []),
});

/** Enemies of a stage, from the first slot on. */
export const foes = (creeps: readonly CreepPlace[], camp = Side.EBattleSideDefence): Team => ({
  camp,
  entities: creeps.flatMap((creep, i) => foeOf(unitId(camp, i + 1), creep) ?? []),
});
