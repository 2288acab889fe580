import type { MessageOut } from '#extension/socket/ProtoModule';
import { type CanRecord_Friend_S2C, NewCanRecordP_Friend_S2C } from '#proxy/FriendProto';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { dropFight, keepFight } from '../battle/fights';

type CanRecord = MessageOut<typeof CanRecord_Friend_S2C>;
type Fight = Parameters<typeof keepFight>[1];

const KEPT = 30;

/** The newest first, and how many of them the player hasn't seen. */
const state = statePart('canRecords', () => ({ records: [] as CanRecord[], unseen: 0 }));

/** Both sides keep the record; whoever didn't begin the fight hears of it. */
export function noteFight(attacker: Player, defender: Player, record: CanRecord, fight: Fight): void {
  for (const player of [attacker, defender]) {
    if (player.isMade) continue;
    const own = state(player);
    keepFight(player.world, fight);
    for (const { battleUuid = '' } of own.records.slice(KEPT - 1)) dropFight(player.world, battleUuid);
    own.records = [record, ...own.records.slice(0, KEPT - 1)];
    if (player !== defender) continue;
    own.unseen++;
    player.tell(NewCanRecordP_Friend_S2C, { newRecords: [record] });
  }
}

/** Whoever asks for the list has seen it. */
export function readRecords(player: Player): CanRecord[] {
  state(player).unseen = 0;
  return state(player).records;
}

/** Fights that the player hasn't read of, the newest last. */
export function missedRecords(player: Player): CanRecord[] {
  const { records, unseen } = state(player);
  return records.slice(0, unseen).reverse();
}
