import { BATTLE_TEAMS } from '#define/Hero';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { gearOf } from '../gear/gearOf';
import { formation, heroesOf } from '../heroes/roster';
import { type Fighter, mainTeam, ready, strengthOfTeam } from '../heroes/strength';
import { onCard } from '../player/card';
import { gearInTeam } from './teamGear';

export interface Slot {
  pos: number;
  uuid: string;
  /** Whose level and rank the hero has, as long as that one is in the main formation. */
  partnerUuid?: string;
}

/**
 * Battle teams by their number, and teams that one feature keeps for itself by the id of its module. `uses` says which battle
 * team a feature fights with.
 */
export const teamState = statePart('battleTeams', () => ({
  teams: {} as Record<number, Slot[]>,
  uses: {} as Record<number, number>,
}));

onCard((player, moduleId) => ({ fightCap: strengthOfTeam(fightersFor(player, moduleId)) }));

export const isBattleTeam = (teamId: number): boolean => teamId <= BATTLE_TEAMS;

const sizes = new Map<Module, (player: Player) => number>();

/** Made players come to a feature with so many of their heroes: whoever is new there needs somebody whom he can beat. */
export const sizeMadeTeams = (moduleId: Module, sizeOf: (player: Player) => number): void =>
  void sizes.set(moduleId, sizeOf);

/**
 * Who fights for a player in a feature, and with what: the battle team that he has chosen for it, or the team that only this
 * feature has; else the main formation. Whoever names no feature gets that, too.
 */
export function fightersFor(player: Player, moduleId = Module.Zero): readonly Fighter[] {
  const team = fightersIn(player, teamState(player).uses[moduleId] ?? moduleId);
  if (team.length) return team;
  return mainTeam(player).slice(0, player.isMade ? sizes.get(moduleId)?.(player) : undefined);
}

/** Nobody for a team that hasn't been set up. */
export function fightersIn(player: Player, teamId: number): readonly Fighter[] {
  const slots = teamState(player).teams[teamId];
  if (!slots) return [];
  const heroes = heroesOf(player);
  const partners = formation(player);
  const members = slots.flatMap(({ pos, uuid, partnerUuid }) => {
    const hero = heroes.find((each) => each.uuid === uuid);
    if (!hero) return [];
    const { level, sectionLevel } = partners.find((each) => each.uuid === partnerUuid) ?? hero;
    const gear = isBattleTeam(teamId) ? gearInTeam(player, teamId, hero) : gearOf(player, hero);
    return { hero: { ...hero, pos, level, sectionLevel }, gear };
  });
  return ready(player, members);
}
