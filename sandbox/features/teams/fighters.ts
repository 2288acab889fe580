import { EXTRA_TEAM_COUNT } from '#define/Hero';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { gearOf } from '../gear/gearOf';
import { formationOf, heroesOf } from '../heroes/rosterOf';
import { computeFighters, type Fighter, mainTeamOf, strengthOfTeam } from '../heroes/strength';
import { extendBaseInfo } from '../player/baseInfo';
import { gearInTeam } from './teamGear';

export interface TeamSlot {
  pos: number;
  uuid: string;
  /**
   * Id of another hero, who is in the main formation. The hero in this slot fights with the level and rank of that
   * other hero.
   */
  partnerUuid?: string;
}

/**
 * The player's teams. `teams` contains the heroes of each team, by battle team number, or by module id if the team
 * belongs to a single feature. `uses` contains the battle team that the player has chosen for each feature.
 */
export const teamState = playerState('battleTeams', () => ({
  teams: {} as Record<number, TeamSlot[]>,
  uses: {} as Record<number, number>,
}));

extendBaseInfo((player, moduleId) => ({ fightCap: strengthOfTeam(fightersFor(player, moduleId)) }));

export const isBattleTeam = (teamId: number): boolean => teamId <= EXTRA_TEAM_COUNT;

const robotTeamSizes = new Map<Module, (player: Player) => number>();

/** Sets how many heroes robots use in a feature, so that new players find opponents they can beat. */
export const limitRobotTeams = (moduleId: Module, sizeOf: (player: Player) => number): void =>
  void robotTeamSizes.set(moduleId, sizeOf);

/**
 * Returns the player's fighters for a feature: the battle team chosen for the feature, or else the feature's own team,
 * or else the main formation.
 */
export function fightersFor(player: Player, moduleId = Module.Zero): readonly Fighter[] {
  const team = fightersIn(player, teamState(player).uses[moduleId] ?? moduleId);
  if (team.length) return team;
  return mainTeamOf(player).slice(0, player.isRobot ? robotTeamSizes.get(moduleId)?.(player) : undefined);
}

/** Returns the fighters of a team; empty if the team hasn't been set up. */
export function fightersIn(player: Player, teamId: number): readonly Fighter[] {
  const slots = teamState(player).teams[teamId];
  if (!slots) return [];
  const heroes = heroesOf(player);
  const partners = formationOf(player);
  const members = slots.flatMap(({ pos, uuid, partnerUuid }) => {
    const hero = heroes.find((each) => each.uuid === uuid);
    if (!hero) return [];
    const { level, sectionLevel } = partners.find((each) => each.uuid === partnerUuid) ?? hero;
    const gear = isBattleTeam(teamId) ? gearInTeam(player, teamId, hero) : gearOf(player, hero);
    return { hero: { ...hero, pos, level, sectionLevel }, gear };
  });
  return computeFighters(player, members);
}
