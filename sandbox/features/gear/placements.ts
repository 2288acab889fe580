import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';

/** What a hero wears in a battle team: ids of pieces. */
export interface TeamGear {
  artifactUuid: string;
  magicalUuid: string;
  /** By slot. */
  runeUuids: Record<number, string>;
}

/** By team and hero. */
export const teamGear = statePart('teamGear', (): Record<number, Record<string, TeamGear>> => ({}));

const uuidsIn = ({ artifactUuid, magicalUuid, runeUuids }: TeamGear): string[] =>
  [artifactUuid, magicalUuid, ...Object.values(runeUuids)].filter((uuid) => uuid);

export const placedIn = (gear: Record<string, TeamGear> = {}): string[] => Object.values(gear).flatMap(uuidsIn);

/** Whether some battle team has the piece. */
export const isPlaced = (player: Player, uuid: string): boolean =>
  Object.values(teamGear(player)).some((team) => placedIn(team).includes(uuid));
