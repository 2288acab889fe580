import type { MessageOut } from '#extension/socket/ProtoModule';
import type { EChatChannelType_Chat_Enum as Channel, ChatInfo_Chat_S2C } from '#proxy/ChatProto';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { worldPart } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { type Card, cardOf } from '../player/card';

export type Message = MessageOut<typeof ChatInfo_Chat_S2C>;

/** What is kept of a line: cards are made anew for whoever asks. */
export interface Line {
  readonly msgId: number;
  readonly channelType: Channel;
  readonly sendDt: number;
  /** Players' ids. */
  readonly from?: number;
  readonly to?: number;
  readonly content?: string;
  readonly broadcastId?: number;
  readonly values?: Message['values'];
}

/** Of each talk. */
const KEPT = 50;

const count = worldPart('chat', () => ({ lastLine: 0 }));
const talks = records('talk', () => ({ lines: [] as readonly Line[] }));

/** The lines of a channel, or of two players, oldest first. */
export const linesOf = (world: World, talk: string): readonly Line[] => talks.find(world, talk)?.lines ?? [];

/** With breaks of its own it would push the others away. */
export const asLine = (text: string): string => text.replace(/\p{Cc}/gu, ' ');

export function addLine(world: World, talk: string, line: Omit<Line, 'msgId' | 'sendDt'>): Line {
  const content = line.content && asLine(line.content);
  const added = { ...line, content, msgId: ++count(world).lastLine, sendDt: world.now };
  talks.put(world, talk, { lines: [...linesOf(world, talk), added].slice(-KEPT) });
  return added;
}

/** Who says much has one card in all that. */
export function toMessages(world: World, lines: readonly Line[]): Message[] {
  const cards = new Map<number, Card>();
  const find = (id: number | undefined): Card | undefined => {
    if (id !== undefined && !cards.has(id)) cards.set(id, cardOf(world.findPlayer(id)));
    return cards.get(id ?? 0);
  };
  return lines.map(({ from, to, ...line }) => ({ ...line, fromPlayer: find(from), toPlayer: find(to) }));
}

/** Two players have one talk, whoever asks for it. */
export const privateTalk = (player: Player, partner: number): string =>
  `private-${Math.min(player.id, partner)}-${Math.max(player.id, partner)}`;
