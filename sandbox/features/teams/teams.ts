import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { takeOffAllGear } from '../gear/wornGear';
import { pushChangedFormation, requireValidSlots } from '../heroes/formationSlots';
import { findHero, type Hero, removeHeroes } from '../heroes/rosterOf';
import { toHeroRecord } from '../heroes/strength';
import { requireOpen } from '../player/unlocks';
import { fightersIn, isBattleTeam, type TeamSlot, teamState } from './fighters';
import { type GearPlacement, placeTeamGear, removeUnusedTeamGear, toGearRecords } from './teamGear';

const isModule = (id: number): boolean => Module[id] !== undefined;

/** Ids of all teams that the player has set up. */
export const teamIdsOf = (player: Player): number[] => Object.keys(teamState(player).teams).map(Number);

/** A battle team, as sent to the client. */
export const toBattleTeamRecord = (player: Player, teamId: number) => ({
  teamId,
  slots: teamState(player).teams[teamId],
  gear: toGearRecords(player, teamId),
  heroes: fightersIn(player, teamId).map(toHeroRecord),
});

/** The team of a single feature, as sent to the client. */
export const toModuleTeamRecord = (player: Player, moduleId: Module) => ({
  moduleId,
  heroes: fightersIn(player, moduleId).map(toHeroRecord),
});

export function changeBattleTeam(player: Player, teamId: number, slots: Iterable<Partial<TeamSlot>>): void {
  if (teamId < 1 || !isBattleTeam(teamId)) throw new RequestError(ErrorCode.DamagedRequest);
  requireOpen(player, Module.BattleFormation + teamId);
  const team = Array.from(slots, ({ pos = 0, uuid = '', partnerUuid = '' }) => ({ pos, uuid, partnerUuid }));
  setTeam(player, teamId, team);
  const areAllPartnersPlaced = team.every(({ partnerUuid }) => !partnerUuid || findHero(player, partnerUuid).pos > 0);
  if (!areAllPartnersPlaced) throw new RequestError(ErrorCode.NoSuchHero);
}

/** Changes the team of a single feature. Also called by features whose own requests contain a team. */
export function changeModuleTeam(player: Player, moduleId: Module, slots: Iterable<Partial<TeamSlot>>): void {
  if (isBattleTeam(moduleId) || !isModule(moduleId)) throw new RequestError(ErrorCode.DamagedRequest);
  const team = Array.from(slots, ({ pos = 0, uuid = '' }) => ({ pos, uuid }));
  setTeam(player, moduleId, team);
}

function setTeam(player: Player, teamId: number, team: TeamSlot[]): void {
  requireValidSlots(player, team);
  teamState(player).teams[teamId] = team;
  removeUnusedTeamGear(player, teamId, uuidsOf(team));
}

export function changeTeamGear(player: Player, teamId: number, placement: GearPlacement): void {
  const team = isBattleTeam(teamId) ? teamState(player).teams[teamId] : undefined;
  if (!team?.some(({ uuid }) => uuid === placement.heroUuid)) throw new RequestError(ErrorCode.NoSuchHero);
  placeTeamGear(player, teamId, placement);
}

/** Sets the battle team that a feature fights with; 0 stands for the main formation. */
export function useTeam(player: Player, moduleId: Module, teamId: number): void {
  const hasTeam = teamId === 0 || (isBattleTeam(teamId) && teamState(player).teams[teamId]?.length > 0);
  if (!hasTeam || !isModule(moduleId)) throw new RequestError(ErrorCode.DamagedRequest);
  teamState(player).uses[moduleId] = teamId;
}

/**
 * Removes heroes from the player for good, and from all teams. The player keeps the heroes' gear. Throws if the main
 * formation would be empty.
 */
export function discardHeroes(player: Player, heroes: readonly Hero[]): void {
  for (const hero of heroes) takeOffAllGear(player, hero);
  removeHeroes(player, heroes);
  if (heroes.some(({ pos }) => pos > 0)) pushChangedFormation(player, []);
  const { teams } = teamState(player);
  for (const teamId of teamIdsOf(player)) {
    const remainingSlots = teams[teamId].filter(({ uuid }) => !heroes.some((hero) => hero.uuid === uuid));
    if (remainingSlots.length === teams[teamId].length) continue;
    teams[teamId] = remainingSlots;
    removeUnusedTeamGear(player, teamId, uuidsOf(remainingSlots));
  }
}

const uuidsOf = (team: readonly TeamSlot[]): string[] => team.map(({ uuid }) => uuid);
