import type { MessageOut } from '#extension/socket/ProtoModule';
import { type CanRecord_Friend_S2C, NewCanRecordP_Friend_S2C } from '#proxy/FriendProto';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { releaseFight, storeFight } from '../battle/fights';

type CanRecord = MessageOut<typeof CanRecord_Friend_S2C>;
type Fight = Parameters<typeof storeFight>[1];

const MAX_RECORDS = 30;

/** Records of can fights, newest first. `unseen` is the number of records that the player hasn't read yet. */
const recordStateOf = playerState('canRecords', () => ({ records: [] as CanRecord[], unseen: 0 }));

/** Stores the record of a fight for both players, and pushes it to the defender. */
export function recordFight(attacker: Player, defender: Player, record: CanRecord, fight: Fight): void {
  for (const player of [attacker, defender]) {
    if (player.isRobot) continue;
    const ownState = recordStateOf(player);
    storeFight(player.world, fight);
    for (const { battleUuid = '' } of ownState.records.slice(MAX_RECORDS - 1)) releaseFight(player.world, battleUuid);
    ownState.records = [record, ...ownState.records.slice(0, MAX_RECORDS - 1)];
    if (player !== defender) continue;
    ownState.unseen++;
    player.push(NewCanRecordP_Friend_S2C, { newRecords: [record] });
  }
}

/** Returns all records, and marks them as read. */
export function readRecords(player: Player): CanRecord[] {
  recordStateOf(player).unseen = 0;
  return recordStateOf(player).records;
}

/** Returns the records that the player hasn't read yet, newest last. */
export function unseenRecords(player: Player): CanRecord[] {
  const { records, unseen } = recordStateOf(player);
  return records.slice(0, unseen).reverse();
}
