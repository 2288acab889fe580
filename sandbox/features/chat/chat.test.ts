/*
 * Tests the chat through clients that send requests to a server with an in-memory store and
 * collect what it pushes. Time is the variable `now`, in epoch seconds, which stands still until a
 * test moves it; `skipSeconds` also ticks the server, so that scheduled work can run. Before each
 * test, ann and bob both write to the world channel, so histories and pushes begin with these two
 * messages, and the expected counts and slices allow for them.
 */
import { beforeEach, expect, test } from 'vitest';
import { BROADCAST } from '#define/Chat';
import { HOUR, MINUTE } from '#define/Time';
import * as Chat from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { JoinMailBlackList_Mail_C2S } from '#proxy/MailProto';
import { isOnline } from '#sandbox/common/presence';
import type { Player } from '#sandbox/core/Player';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { ErrorCode } from '#sandbox/core/RequestError';
import { robotIds } from '#sandbox/core/robots';
import { MemoryStore, type Store } from '#sandbox/core/Store';
import { ChatError } from '#sandbox/errors/chat';
import { GameServer } from '#sandbox/GameServer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { advanceToStage } from '../campaign/stages';
import { openAccount } from '../login/login';
import { broadcast } from './broadcast';

const {
  EChatChannelTypeWorld: World,
  EChatChannelTypePrivate: Private,
  SameServer,
  EChatChannelTypeGuild: Guild,
} = Chat.EChatChannelType_Chat_Enum;

let now: number;
let server: GameServer;
let ann: ProtocolClient;
let bob: ProtocolClient;

beforeEach(() => {
  now = Date.UTC(2026, 0, 5, 1) / 1000;
  server = startServer(new MemoryStore());
  // Two real players are talking with each other, so robots stay silent.
  [ann, bob] = [addPlayer('ann'), addPlayer('bob')];
  sendMessage(ann, World, '安静');
  sendMessage(bob, World, '嘘');
});

/**
 * The clock is in milliseconds and `now` in seconds. The clock reads `now` on each call, so a
 * running server notices when a test changes it.
 */
const startServer = (store: Store) => new GameServer({ store, clock: () => now * 1000, log: () => {} });

/**
 * Stage 15 is enough to chat; the test of refusals passes 14 to get `LevelTooLow`.
 */
function addPlayer(name: string, area = 1, stage = 15): ProtocolClient {
  const player = server.world.transact(() => {
    const player = openAccount(server.world, area, name);
    advanceToStage(player, stage);
    return player;
  });
  return new ProtocolClient(server, player);
}

/**
 * Ticks once per second instead of jumping, so that robots speak at their proper times and a test
 * can check the exact second.
 */
const skipSeconds = (seconds: number): void => {
  for (let i = 0; i < seconds; i++) {
    now++;
    server.tick();
  }
};
/**
 * An answer without `err` counts as success and gives 0.
 */
const codeOf = (answer: object | undefined) => (answer as { err?: number }).err ?? 0;
const sendMessage = (sender: ProtocolClient, channelType: number, content: string, playerId = 0) =>
  codeOf(sender.ask(Chat.SendMessage_Chat_C2S, { channelType, content, playerId }));
/**
 * With `msgId` 0 the server returns the newest page, otherwise messages older than that id.
 */
const listMessages = (sender: ProtocolClient, channelType: number, msgId = 0) =>
  [
    ...((sender.ask(Chat.GetChatList_Chat_C2S, { channelType, msgId }) as Chat.GetChatListR_Chat_S2C).messages ?? []),
  ].map(({ content }) => content);
const pushedMessages = (sender: ProtocolClient) =>
  sender.receivedPushes(Chat.NewMessageP_Chat_S2C).map(({ message }) => message!);
const pushedTexts = (sender: ProtocolClient) => pushedMessages(sender).map(({ content }) => content);
/**
 * The new client starts without pushes, so what it holds afterwards was delivered by this sign-in.
 */
const signIn = ({ player }: { player: Player }) => {
  const newClient = new ProtocolClient(server, player);
  server.world.transact(() => handleSignIn(player));
  return newClient;
};

test('delivers a message to all players in the channel, and keeps it for players who come later', () => {
  const cat = addPlayer('cat', 2);
  sendMessage(ann, World, '大家好');
  sendMessage(bob, SameServer, '这里有人吗');
  // `slice(2)` drops the two messages from the setup. Cat came after them and is on server 2, so
  // she gets neither those nor the message for server 1.
  expect([pushedTexts(ann).slice(2), pushedTexts(cat)]).toEqual([['大家好', '这里有人吗'], ['大家好']]);
  expect(pushedMessages(cat)[0].fromPlayer).toMatchObject({ playerId: ann.player.id, serverId: 1 });
  expect([listMessages(cat, World), listMessages(cat, SameServer), listMessages(cat, Guild)]).toEqual([
    ['安静', '嘘', '大家好'],
    [],
    [],
  ]);
});

test('replaces line breaks in messages', () => {
  sendMessage(ann, World, '一\n\r二\t三');
  sendMessage(ann, Private, '四\n五', bob.player.id);
  // Each control character becomes one space, so `\n\r` leaves two.
  expect(pushedTexts(bob).slice(-2)).toEqual(['一  二 三', '四 五']);
});

test('lists the newest messages, and older ones on request', () => {
  for (let i = 1; i <= 60; i++) {
    // Each player speaks every 10 seconds this way, which stays below the limit of five messages
    // in 10 seconds.
    now += 5;
    sendMessage(i % 2 ? ann : bob, World, `${i}`);
  }
  const page = listMessages(bob, World);
  expect([page.length, page.at(-1)]).toEqual([20, '60']);
  const idOf = (text: string) => pushedMessages(bob).find(({ content }) => content === text)!.msgId;
  expect(listMessages(bob, World, idOf('41')).at(-1)).toBe('40');
  // With the setup, 62 messages were written, and the last fifty are '11' to '60'. Ten of them,
  // '11' to '20', are older than '21'.
  expect(listMessages(bob, World, idOf('21')), 'only fifty messages are kept').toHaveLength(10);
});

test('refuses invalid messages with different errors', () => {
  const newcomer = addPlayer('newcomer', 1, 14);
  // Needed for the last case, where bob refuses what ann writes.
  bob.ask(JoinMailBlackList_Mail_C2S, { playerId: ann.player.id });
  const cases: [who: ProtocolClient, channel: number, text: string, partner: number, code: number][] = [
    [newcomer, World, '你好', 0, ChatError.LevelTooLow],
    [newcomer, Private, '你好', ann.player.id, ChatError.LevelTooLow],
    [ann, Guild, '你好', 0, ChatError.ChannelClosed],
    [ann, Chat.EChatChannelType_Chat_Enum.Zero, '你好', 0, ChatError.ChannelClosed],
    [ann, World, ' \n\0', 0, ChatError.EmptyText],
    [ann, World, '汪'.repeat(101), 0, ChatError.TextTooLong],
    [ann, Private, '你好', ann.player.id, ChatError.ToOneself],
    [ann, Private, '你好', 999_999, ErrorCode.NoSuchPlayer],
    [ann, Private, '你好', bob.player.id, ChatError.LineRefused],
  ];
  for (const [sender, channel, text, partner, code] of cases)
    expect(sendMessage(sender, channel, text, partner), text).toBe(code);
  // The three private messages are refused after the rate check, so they count as sent: with the
  // one from the setup, ann has used four of her five. After 10 seconds none of them counts any
  // more.
  skipSeconds(10);
  // 100 characters are still allowed, while 101 were refused above. The sixth message fails
  // because all are sent in the same second.
  const codes = Array.from({ length: 6 }, () => sendMessage(ann, World, '汪'.repeat(100)));
  expect(codes).toEqual([0, 0, 0, 0, 0, ChatError.TooFast]);
  skipSeconds(10);
  expect(sendMessage(ann, World, '汪')).toBe(0);
});

test('delivers private messages after the next sign-in, and removes a conversation only for the player who removed it', () => {
  const sayToBob = (text: string) => sendMessage(ann, Private, text, bob.player.id);
  sayToBob('一');
  expect(pushedMessages(bob).at(-1)).toMatchObject({
    fromPlayer: { playerId: ann.player.id },
    toPlayer: { playerId: bob.player.id },
  });
  // Without a client, bob's `heard` id stays where it is, so the next sign-in finds both messages
  // after it.
  bob.disconnect();
  sayToBob('二');
  sayToBob('三');
  const later = signIn(bob);
  expect([pushedTexts(later), pushedTexts(signIn(bob))], 'once').toEqual([['二', '三'], []]);

  const returnedBob = signIn(bob);
  // This moves bob's own `removed` id and leaves the stored conversation alone, so ann still sees
  // all four messages.
  returnedBob.ask(Chat.RemoveChatList_Chat_C2S, { tPlayerId: ann.player.id });
  sayToBob('四');
  expect([listMessages(returnedBob, Private), listMessages(ann, Private)]).toEqual([['四'], ['一', '二', '三', '四']]);
});

test('keeps robots silent while two players talk; answers a single player, and never repeats a message too early', () => {
  const robotMessages = () =>
    pushedMessages(ann).filter(({ fromPlayer }) => robotIds.includes(fromPlayer?.playerId ?? 0));
  // The talk in the setup keeps robots silent for five minutes. The first message may come in the
  // next second, and four more follow in the four minutes after it.
  skipSeconds(5 * MINUTE - 1);
  expect(robotMessages().length, 'after a talk').toBe(0);
  skipSeconds(4 * MINUTE + 1);
  expect(robotMessages().length, 'once a minute').toBe(5);

  sendMessage(ann, World, '大家早上好');
  skipSeconds(5);
  // Index 5 is the sixth robot message, the answer to ann.
  expect(robotMessages()[5].content).toMatch(/好|在呢/);
  skipSeconds(MINUTE - 2);
  expect(robotMessages().length, 'other robots wait').toBe(6);
  // The next message comes 5 + 58 + 1 = 64 seconds after ann's greeting.
  skipSeconds(1);
  expect(robotMessages().length, 'other robots continue').toBe(7);
  sendMessage(ann, World, '有人吗');
  sendMessage(bob, World, '我在');
  skipSeconds(MINUTE);
  expect(robotMessages().length, 'robots do not answer a message for another player').toBe(7);

  // All messages of robots are used in turn before one is repeated, even if the server restarts.
  const robotTexts: unknown[] = [];
  for (let run = 0; run < 4; run++) {
    // The new server shares the store but has its own world, so ann needs a new client there.
    // `robotMessages` reads `ann` on each call and therefore returns the messages of the current
    // run.
    server = startServer(server.world.store);
    ann = new ProtocolClient(server, server.world.findPlayer(ann.player.id));
    skipSeconds(20 * MINUTE);
    robotTexts.push(...robotMessages().map(({ content }) => content));
  }
  const { size } = new Set(robotTexts);
  expect(size).toBeGreaterThan(20);
  // If every text is used once before any returns, the sequence repeats with a period of `size`:
  // with three texts, A B C is followed by A B C.
  for (let i = size; i < robotTexts.length; i++) expect(robotTexts[i]).toBe(robotTexts[i - size]);
});

test('brings different robots online over time, and lets them answer private messages', () => {
  const isRobotOnline = (id: number) => isOnline(server.world.findPlayer(id));
  const robotId = robotIds.find(isRobotOnline)!;
  sendMessage(ann, Private, '你好', robotId);
  skipSeconds(5);
  expect(pushedMessages(ann).at(-1)).toMatchObject({
    fromPlayer: { playerId: robotId },
    toPlayer: { playerId: ann.player.id },
  });

  const onlineRobots = new Set(robotIds.filter(isRobotOnline));
  // No tick follows, so who is online has to result from the clock alone.
  now += 2 * HOUR;
  expect([onlineRobots.size > 50, robotIds.some((id) => isRobotOnline(id) && !onlineRobots.has(id))]).toEqual([
    true,
    true,
  ]);
});

test('tells all players what a player has done', () => {
  const { world } = server;
  // This call doesn't come from a client's request, so the test opens the transaction itself.
  world.transact(() => broadcast(ann.player, BROADCAST.LegendRecruited, [Entity.EEntityTypeHero, 7]));
  const message = pushedMessages(bob).at(-1)!;
  expect(message).toMatchObject({ channelType: World, broadcastId: BROADCAST.LegendRecruited });
  // `broadcast` puts the player before the given values, so the hero comes second.
  expect([...message.values!]).toMatchObject([
    { type: Entity.EEntityTypePlayer, id: ann.player.id },
    { type: Entity.EEntityTypeHero, id: 7 },
  ]);
  expect(message.fromPlayer).toBeUndefined();
});
