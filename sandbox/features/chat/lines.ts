import type { MessageOut } from '#extension/socket/ProtoModule';
import type { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C } from '#proxy/ChatProto';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { type BaseInfo, baseInfoOf } from '../player/baseInfo';

export type Message = MessageOut<typeof ChatInfo_Chat_S2C>;

/** Stored data of a chat message. The players' base info is added on each request, so it is always current. */
export interface Line {
  readonly msgId: number;
  readonly channelType: Channel;
  readonly sendDt: number;
  /** Id of the sender. `to` is the id of the receiver. */
  readonly from?: number;
  readonly to?: number;
  readonly content?: string;
  readonly broadcastId?: number;
  readonly values?: Message['values'];
}

/** Maximum number of messages kept per conversation. */
const MAX_LINES_KEPT = 50;

const count = worldState('chat', () => ({ lastLine: 0 }));
const talks = records('talk', () => ({ lines: [] as readonly Line[] }));

/** Returns the messages of a channel or between two players, oldest first. */
export const linesOf = (world: World, talk: string): readonly Line[] => talks.find(world, talk)?.lines ?? [];

/** Replaces control characters with spaces. With line breaks, one message could push all others off the screen. */
export const replaceControlCharacters = (text: string): string => text.replace(/\p{Cc}/gu, ' ');

export function addLine(world: World, talk: string, line: Omit<Line, 'msgId' | 'sendDt'>): Line {
  const content = line.content && replaceControlCharacters(line.content);
  const added = { ...line, content, msgId: ++count(world).lastLine, sendDt: world.now };
  talks.put(world, talk, { lines: [...linesOf(world, talk), added].slice(-MAX_LINES_KEPT) });
  return added;
}

/** Converts messages for the client. All messages of a player share the same base info. */
export function toMessages(world: World, lines: readonly Line[]): Message[] {
  const cards = new Map<number, BaseInfo>();
  const find = (id: number | undefined): BaseInfo | undefined => {
    if (id !== undefined && !cards.has(id)) cards.set(id, baseInfoOf(world.findPlayer(id)));
    return cards.get(id ?? 0);
  };
  return lines.map(({ from, to, ...line }) => ({ ...line, fromPlayer: find(from), toPlayer: find(to) }));
}

/** Returns the key of the conversation between two players. It is the same for both. */
export const privateTalk = (player: Player, partner: number): string =>
  `private-${Math.min(player.id, partner)}-${Math.max(player.id, partner)}`;
