import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

/** Gear of a hero in a battle team. Contains the uuid of each piece, or '' if there is none. */
export interface TeamGear {
  artifactUuid: string;
  magicalUuid: string;
  /** Uuids of the runes, by slot. */
  runeUuids: Record<number, string>;
}

/** Gear in battle teams, by team and hero. */
export const teamGear = playerState('teamGear', (): Record<number, Record<string, TeamGear>> => ({}));

const heroGearUuids = ({ artifactUuid, magicalUuid, runeUuids }: TeamGear): string[] =>
  [artifactUuid, magicalUuid, ...Object.values(runeUuids)].filter((uuid) => uuid);

export const gearUuidsIn = (gear: Record<string, TeamGear> = {}): string[] =>
  Object.values(gear).flatMap(heroGearUuids);

/** Whether the piece is in any battle team. */
export const isInBattleTeam = (player: Player, uuid: string): boolean =>
  Object.values(teamGear(player)).some((team) => gearUuidsIn(team).includes(uuid));
