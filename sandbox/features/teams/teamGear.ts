import { runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { equipsOf } from '../gear/equips';
import type { GearPiece } from '../gear/GearInventory';
import { gearUuidsIn, type TeamGear, teamGear } from '../gear/gearInTeams';
import type { Gear } from '../gear/gearOf';
import { magicals } from '../gear/magicals';
import { isRuneSlotOpen, runes } from '../gear/runes';
import { toys } from '../gear/toys';
import type { Hero } from '../heroes/rosterOf';

export interface GearPlacement {
  heroUuid: string;
  type: Entity;
  /** Number of the rune slot to change. 0 empties all rune slots. */
  pos: number;
  /** Id of the piece to place; '' empties the slot. */
  uuid: string;
}

/**
 * Returns the gear of a hero in a battle team. The equipment is the same in all teams; the other gear is chosen for
 * each team.
 */
export function gearInTeam(player: Player, teamId: number, hero: Hero): Gear {
  const { artifactUuid = '', magicalUuid = '', runeUuids = {} } = teamGear(player)[teamId]?.[hero.uuid] ?? {};
  const addWearer = <P extends GearPiece>(piece: P | undefined, pos = 0) =>
    piece && { ...piece, heroUuid: hero.uuid, pos };
  return {
    equips: equipsOf(player, hero),
    toy: addWearer(toys.findPiece(player, artifactUuid)),
    magical: addWearer(magicals.findPiece(player, magicalUuid)),
    runes: Object.entries(runeUuids).flatMap(
      ([pos, uuid]) => addWearer(runes.findPiece(player, uuid), Number(pos)) ?? [],
    ),
  };
}

/** Gear of a team, as sent to the client. */
export const toGearRecords = (player: Player, teamId: number) =>
  Object.entries(teamGear(player)[teamId] ?? {}).map(([heroUuid, { runeUuids, ...gear }]) => ({
    heroUuid,
    ...gear,
    runeUuids: Object.entries(runeUuids).map(([pos, uuid]): [number, string] => [Number(pos), uuid]),
  }));

/** Puts a piece of gear on a hero of a team. Another hero of the team who wears it loses it. */
export function placeTeamGear(player: Player, teamId: number, { heroUuid, type, pos, uuid }: GearPlacement): void {
  const previousUuids = gearUuidsIn(teamGear(player)[teamId]);
  const placedUuid = uuid && takeFromStack(player, type, pos, uuid);
  const team = { ...teamGear(player)[teamId] };
  for (const [wearer, gear] of Object.entries(team)) team[wearer] = withoutGear(gear, placedUuid);
  const gear = team[heroUuid] ?? { artifactUuid: '', magicalUuid: '', runeUuids: {} };
  if (type === Entity.EEntityTypeHeroArtifact) team[heroUuid] = { ...gear, artifactUuid: placedUuid };
  else if (type === Entity.EEntityTypeMagical) team[heroUuid] = { ...gear, magicalUuid: placedUuid };
  else team[heroUuid] = { ...gear, runeUuids: pos ? { ...gear.runeUuids, [pos]: placedUuid } : {} };
  teamGear(player)[teamId] = team;
  restackUnused(player, previousUuids);
}

/** Takes the team's gear off heroes who have left the team. */
export function removeUnusedTeamGear(player: Player, teamId: number, members: readonly string[]): void {
  const team = teamGear(player)[teamId] ?? {};
  const previousUuids = gearUuidsIn(team);
  teamGear(player)[teamId] = Object.fromEntries(Object.entries(team).filter(([uuid]) => members.includes(uuid)));
  restackUnused(player, previousUuids);
}

const withoutGear = ({ artifactUuid, magicalUuid, runeUuids }: TeamGear, uuid: string): TeamGear => ({
  artifactUuid: artifactUuid === uuid ? '' : artifactUuid,
  magicalUuid: magicalUuid === uuid ? '' : magicalUuid,
  runeUuids: Object.fromEntries(Object.entries(runeUuids).filter(([, each]) => each && each !== uuid)),
});

/** Separates a piece of gear from its stack of equal pieces. Returns the id of the separated piece. */
function takeFromStack(player: Player, type: Entity, pos: number, uuid: string): string {
  if (type === Entity.EEntityTypeHeroArtifact) return toys.separatePiece(player, uuid).uuid;
  if (type === Entity.EEntityTypeMagical) return magicals.separatePiece(player, uuid).uuid;
  const isFitting = RuneLO.get(runes.requirePiece(player, uuid).code)?.type === runeTypeOfSlot(pos);
  if (!isFitting || !isRuneSlotOpen(player, pos)) throw new RequestError(ErrorCode.SlotClosed);
  return runes.separatePiece(player, uuid).uuid;
}

/** Puts pieces of gear back into their stacks if no team uses them now. */
function restackUnused(player: Player, uuids: readonly string[]): void {
  for (const inventory of [toys, runes]) {
    for (const piece of inventory.allPieces(player))
      if (uuids.includes(piece.uuid)) inventory.returnToStack(player, piece);
  }
}
