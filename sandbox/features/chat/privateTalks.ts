/*
 * Keeps private conversations between two players, in which made players answer on their own. The
 * lines are stored per conversation, while each player has a list of partners with two message ids
 * that mark what was removed and what was already pushed. A new line is stored first and then
 * passed to both sides, which moves each one's partner to the end of the list. Whatever a player
 * without a client has missed is pushed on the next visit.
 */
import { EChatChannelType_Chat_Enum as Channel, NewMessageP_Chat_S2C } from '#proxy/ChatProto';
import { isOnline } from '#sandbox/common/presence';
import { Refusal } from '#sandbox/core/ErrorCode';
import { moment } from '#sandbox/core/moments';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';
import { onVisit } from '#sandbox/core/visits';
import { ChatError } from '#sandbox/refusals/chat';
import { refuses } from '../mail';
import { addLine, type Line, linesOf, privateTalk, toMessages } from './lines';
import { answerTo } from './sayings';
import { ANSWERED_WITHIN } from './smallTalk';

interface Partner {
  readonly id: number;
  /** Id of the last message that the player has removed. `heard` is the last one that was pushed to the player. */
  readonly removed: number;
  readonly heard: number;
}

const MOST_PARTNERS = 20;

/** The players with whom a player has private conversations; the latest one is last. */
const partners = statePart('privateTalks', () => ({ list: [] as readonly Partner[] }));

/** Returns the player's private messages from all conversations, oldest first, without the removed ones. */
export const privateLines = (player: Player): Line[] =>
  partners(player)
    .list.flatMap(({ id, removed }) => linesOf(player.world, privateTalk(player, id)).filter(after(removed)))
    .sort((a, b) => a.msgId - b.msgId);

export function sayPrivately(player: Player, to: number, content: string): void {
  const { world } = player;
  // Both checks throw before `addLine`, so a refused message is neither stored nor noted in a
  // partner list.
  const receiver = world.findPlayer(to);
  if (receiver === player) throw new Refusal(ChatError.ToOneself);
  if (refuses(receiver, player.id)) throw new Refusal(ChatError.LineRefused);
  const channelType = Channel.EChatChannelTypePrivate;
  const line = addLine(world, privateTalk(player, to), { channelType, from: player.id, to, content });
  hear(player, to, line);
  hear(receiver, player.id, line);
  // The key names the answering player first: if 7 writes to 9, it is "9-7", and `answer` lets 9
  // write to 7. That answer comes back through this method, but plans no further one unless its
  // receiver is made too.
  if (receiver.isMade && isOnline(receiver)) answer.plan(world, `${to}-${player.id}`, world.now + ANSWERED_WITHIN);
}

/** A robot answers the last message in its conversation with a player. */
const answer = moment('chatAnswer', (world, key: string) => {
  const [from, to] = key.split('-').map((id) => world.findPlayer(Number(id)));
  // The last line is read when the answer is due, not when it was planned, so it can be a later
  // message than the one that caused the answer.
  const asked = linesOf(world, privateTalk(from, to.id)).at(-1)?.content ?? '';
  sayPrivately(from, to.id, answerTo(world, asked));
});

export function removeTalk(player: Player, partner: number): void {
  // Removing only moves this player's marks, and the stored lines stay for the partner. `heard`
  // moves along so that the next visit doesn't push removed lines.
  const last = linesOf(player.world, privateTalk(player, partner)).at(-1)?.msgId ?? 0;
  note(player, partner, { removed: last, heard: last });
}

function hear(player: Player, partner: number, line: Line): void {
  if (player.isMade) return;
  // Without a client the change is empty. The partner still moves to the end of the list, but
  // `heard` stays behind, so the line counts as missed.
  note(player, partner, player.client ? { heard: line.msgId } : {});
  tell(player, [line]);
}

function note(player: Player, id: number, change: Partial<Partner>): void {
  const own = partners(player);
  const known = own.list.find((each) => each.id === id) ?? { id, removed: 0, heard: 0 };
  // Taking the entry out and appending it keeps the latest partner last and each id unique. With
  // 20 partners, a new one drops the first entry.
  own.list = [...own.list.filter((each) => each.id !== id), { ...known, ...change }].slice(-MOST_PARTNERS);
}

function tell(player: Player, lines: readonly Line[]): void {
  for (const message of toMessages(player.world, lines)) player.tell(NewMessageP_Chat_S2C, { message });
}

const after =
  (id: number) =>
  ({ msgId }: Line): boolean =>
    msgId > id;

onVisit('coming', (player) => {
  const own = partners(player);
  const missed = own.list.flatMap(({ id, heard }) =>
    linesOf(player.world, privateTalk(player, id)).filter(after(heard)),
  );
  tell(
    player,
    missed.sort((a, b) => a.msgId - b.msgId),
  );
  // The marks move only after the missed lines were collected, or nothing would be found. A
  // conversation without lines keeps its old mark.
  own.list = own.list.map((each) => ({
    ...each,
    heard: linesOf(player.world, privateTalk(player, each.id)).at(-1)?.msgId ?? each.heard,
  }));
});
