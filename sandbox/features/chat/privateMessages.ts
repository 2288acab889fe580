/*
 * Stores private messages under a key that both players share, and keeps a list of partners for
 * each player with two marks: up to where he removed the conversation and up to where messages
 * were pushed to him. Sending stores the message once and then updates both sides. Whatever
 * arrives while a player has no client stays after his `heard` mark, and the next sign-in pushes
 * it. A robot that is online answers through a delayed job.
 */
import { EChatChannelType_Chat_Enum as Channel, NewMessageP_Chat_S2C } from '#proxy/ChatProto';
import { isOnline } from '#sandbox/common/presence';
import { delayedJob } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { ChatError } from '#sandbox/errors/chat';
import { hasBlocked } from '../mail';
import { ANSWER_DELAY } from './robotChat';
import { chooseAnswer } from './robotTexts';
import {
  privateConversationKey,
  type StoredMessage,
  storedMessagesOf,
  storeMessage,
  toMessages,
} from './storedMessages';

interface Partner {
  readonly id: number;
  /** Id of the last message that the player has removed. */
  readonly removed: number;
  /** Id of the last message that was pushed to the player. */
  readonly heard: number;
}

/**
 * When a 21st partner comes, the one whose entry was updated longest ago drops out, and his
 * conversation is no longer listed or delivered at sign-in.
 */
const MAX_PARTNERS = 20;

/** The players with whom a player has private conversations; the latest one is last. */
const partners = playerState('privateTalks', () => ({ list: [] as readonly Partner[] }));

/** Returns the player's private messages from all conversations, oldest first, without the removed ones. */
export const privateMessagesOf = (player: Player): StoredMessage[] =>
  partners(player)
    .list.flatMap(({ id, removed }) =>
      storedMessagesOf(player.world, privateConversationKey(player, id)).filter(isAfter(removed)),
    )
    .sort((a, b) => a.msgId - b.msgId);

export function sendPrivateMessage(player: Player, to: number, content: string): void {
  const { world } = player;
  const receiver = world.findPlayer(to);
  // Both refusals have to come before `storeMessage`, or a refused message would still show up in
  // the conversation.
  if (receiver === player) throw new RequestError(ChatError.ToOneself);
  if (hasBlocked(receiver, player.id)) throw new RequestError(ChatError.LineRefused);
  const channelType = Channel.EChatChannelTypePrivate;
  const message = storeMessage(world, privateConversationKey(player, to), {
    channelType,
    from: player.id,
    to,
    content,
  });
  deliverMessage(player, to, message);
  deliverMessage(receiver, player.id, message);
  // The robot's id comes first because the job reads the key as sender and receiver: `7-3` lets
  // robot 7 answer player 3.
  if (receiver.isRobot && isOnline(receiver)) answerJob.schedule(world, `${to}-${player.id}`, world.now + ANSWER_DELAY);
}

/** Lets a robot answer the last message in its conversation with a player. */
const answerJob = delayedJob('chatAnswer', (world, key: string) => {
  const [from, to] = key.split('-').map((id) => world.findPlayer(Number(id)));
  // Read when the job runs, so the robot reacts to the latest message, which may be newer than the
  // one that scheduled the job.
  const lastText = storedMessagesOf(world, privateConversationKey(from, to.id)).at(-1)?.content ?? '';
  sendPrivateMessage(from, to.id, chooseAnswer(world, lastText));
});

export function removeConversation(player: Player, partner: number): void {
  // `heard` moves along with `removed`, otherwise the next sign-in could push messages that the
  // player has removed. Without stored messages both become 0.
  const last = storedMessagesOf(player.world, privateConversationKey(player, partner)).at(-1)?.msgId ?? 0;
  updatePartner(player, partner, { removed: last, heard: last });
}

function deliverMessage(player: Player, partner: number, message: StoredMessage): void {
  if (player.isRobot) return;
  // Even an empty change matters: it adds a missing partner and moves him to the end of the list.
  // The sign-in looks for missed messages among these partners.
  updatePartner(player, partner, player.client ? { heard: message.msgId } : {});
  pushMessages(player, [message]);
}

function updatePartner(player: Player, id: number, change: Partial<Partner>): void {
  const state = partners(player);
  const partnerState = state.list.find((each) => each.id === id) ?? { id, removed: 0, heard: 0 };
  state.list = [...state.list.filter((each) => each.id !== id), { ...partnerState, ...change }].slice(-MAX_PARTNERS);
}

function pushMessages(player: Player, messages: readonly StoredMessage[]): void {
  for (const message of toMessages(player.world, messages)) player.push(NewMessageP_Chat_S2C, { message });
}

const isAfter =
  (id: number) =>
  ({ msgId }: StoredMessage): boolean =>
    msgId > id;

// Missed messages are collected before `heard` moves on, because afterwards none would count as
// missed. They are sorted by id since `flatMap` groups them by partner.
onPlayerEvent('signIn', (player) => {
  const state = partners(player);
  const missedMessages = state.list.flatMap(({ id, heard }) =>
    storedMessagesOf(player.world, privateConversationKey(player, id)).filter(isAfter(heard)),
  );
  pushMessages(
    player,
    missedMessages.sort((a, b) => a.msgId - b.msgId),
  );
  state.list = state.list.map((each) => ({
    ...each,
    heard: storedMessagesOf(player.world, privateConversationKey(player, each.id)).at(-1)?.msgId ?? each.heard,
  }));
});
