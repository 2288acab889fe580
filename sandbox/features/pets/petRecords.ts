import type { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { WorkNewRecordP_FriendPet_S2C } from '#proxy/FriendPetProto';
import type { FriendPetRecordType_Friend_Enum as Kind } from '#proxy/FriendProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { profileOf } from '../player/toPlayerInfo';

/** An event between pet and master. Players are given by their ids. */
interface PetRecord {
  readonly type: Kind;
  readonly id?: number;
  readonly result?: Result;
  readonly dt: number;
  readonly pet: number;
  readonly master: number;
  readonly other?: number;
}

const MAX_RECORDS = 30;

/**
 * Events of the player's pets and masters, newest first. `hasMissed` is true if the player was offline at the newest
 * event.
 */
const eventStateOf = playerState('petRecords', () => ({ list: [] as PetRecord[], hasMissed: false }));

const toNamedPlayer = (world: World, id: number) => {
  const player = world.findPlayer(id);
  return { playerId: id, name: profileOf(player).name };
};

const toEventMessage = (world: World, { pet, master, other, ...record }: PetRecord) => ({
  ...record,
  pet: toNamedPlayer(world, pet),
  master: toNamedPlayer(world, master),
  other: other === undefined ? undefined : toNamedPlayer(world, other),
});

/** Adds an event to the records of all real players involved, and pushes it to them. */
export function recordPetEvent(world: World, record: Omit<PetRecord, 'dt'>): void {
  const datedRecord = { ...record, dt: world.now };
  const { pet, master, other = pet } = record;
  const players = [...new Set([pet, master, other])]
    .map((id) => world.findPlayer(id))
    .filter(({ isRobot }) => !isRobot);
  for (const player of players) {
    const list = [datedRecord, ...eventStateOf(player).list.slice(0, MAX_RECORDS - 1)];
    Object.assign(eventStateOf(player), { list, hasMissed: !player.client });
  }
  world.push(players, WorkNewRecordP_FriendPet_S2C, { newRecord: toEventMessage(world, datedRecord) });
}

/** Returns the newest event if the player was offline when it happened. Each event is returned only once. */
export function takeMissedRecord(player: Player) {
  const { list, hasMissed } = eventStateOf(player);
  eventStateOf(player).hasMissed = false;
  return hasMissed ? toEventMessage(player.world, list[0]) : undefined;
}

export const petEventsOf = (player: Player) =>
  eventStateOf(player).list.map((record) => toEventMessage(player.world, record));

/** Events between a master and a pet from `since` on. */
export const petEventsBetween = (master: Player, pet: Player, since: number) =>
  eventStateOf(master)
    .list.filter((record) => record.pet === pet.id && record.dt >= since)
    .map((record) => toEventMessage(master.world, record));
