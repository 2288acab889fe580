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
  server = start(new MemoryStore());
  // Two real players are talking with each other, so robots stay silent.
  [ann, bob] = [join('ann'), join('bob')];
  talk(ann, World, '安静');
  talk(bob, World, '嘘');
});

const start = (store: Store) => new GameServer({ store, clock: () => now * 1000, log: () => {} });

function join(name: string, area = 1, stage = 15): ProtocolClient {
  const player = server.world.transact(() => {
    const player = openAccount(server.world, area, name);
    advanceToStage(player, stage);
    return player;
  });
  return new ProtocolClient(server, player);
}

const pass = (seconds: number): void => {
  for (let i = 0; i < seconds; i++) {
    now++;
    server.tick();
  }
};
const codeOf = (answer: object | undefined) => (answer as { err?: number }).err ?? 0;
const talk = (who: ProtocolClient, channelType: number, content: string, playerId = 0) =>
  codeOf(who.ask(Chat.SendMessage_Chat_C2S, { channelType, content, playerId }));
const list = (who: ProtocolClient, channelType: number, msgId = 0) =>
  [...((who.ask(Chat.GetChatList_Chat_C2S, { channelType, msgId }) as Chat.GetChatListR_Chat_S2C).messages ?? [])].map(
    ({ content }) => content,
  );
const heard = (who: ProtocolClient) => who.heard(Chat.NewMessageP_Chat_S2C).map(({ message }) => message!);
const wordsTo = (who: ProtocolClient) => heard(who).map(({ content }) => content);
const signIn = ({ player }: { player: Player }) => {
  const again = new ProtocolClient(server, player);
  server.world.transact(() => handleSignIn(player));
  return again;
};

test('delivers a message to all players in the channel, and keeps it for players who come later', () => {
  const cat = join('cat', 2);
  talk(ann, World, '大家好');
  talk(bob, SameServer, '这里有人吗');
  expect([wordsTo(ann).slice(2), wordsTo(cat)]).toEqual([['大家好', '这里有人吗'], ['大家好']]);
  expect(heard(cat)[0].fromPlayer).toMatchObject({ playerId: ann.player.id, serverId: 1 });
  expect([list(cat, World), list(cat, SameServer), list(cat, Guild)]).toEqual([['安静', '嘘', '大家好'], [], []]);
});

test('replaces line breaks in messages', () => {
  talk(ann, World, '一\n\r二\t三');
  talk(ann, Private, '四\n五', bob.player.id);
  expect(wordsTo(bob).slice(-2)).toEqual(['一  二 三', '四 五']);
});

test('lists the newest messages, and older ones on request', () => {
  for (let i = 1; i <= 60; i++) {
    now += 5;
    talk(i % 2 ? ann : bob, World, `${i}`);
  }
  const page = list(bob, World);
  expect([page.length, page.at(-1)]).toEqual([20, '60']);
  const idOf = (words: string) => heard(bob).find(({ content }) => content === words)!.msgId;
  expect(list(bob, World, idOf('41')).at(-1)).toBe('40');
  expect(list(bob, World, idOf('21')), 'only fifty messages are kept').toHaveLength(10);
});

test('refuses invalid messages with different errors', () => {
  const newcomer = join('newcomer', 1, 14);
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
  for (const [who, channel, text, partner, code] of cases) expect(talk(who, channel, text, partner), text).toBe(code);
  pass(10);
  const codes = Array.from({ length: 6 }, () => talk(ann, World, '汪'.repeat(100)));
  expect(codes).toEqual([0, 0, 0, 0, 0, ChatError.TooFast]);
  pass(10);
  expect(talk(ann, World, '汪')).toBe(0);
});

test('delivers private messages after the next sign-in, and removes a conversation only for the player who removed it', () => {
  const say = (text: string) => talk(ann, Private, text, bob.player.id);
  say('一');
  expect(heard(bob).at(-1)).toMatchObject({
    fromPlayer: { playerId: ann.player.id },
    toPlayer: { playerId: bob.player.id },
  });
  bob.leave();
  say('二');
  say('三');
  const later = signIn(bob);
  expect([wordsTo(later), wordsTo(signIn(bob))], 'once').toEqual([['二', '三'], []]);

  const back = signIn(bob);
  back.ask(Chat.RemoveChatList_Chat_C2S, { tPlayerId: ann.player.id });
  say('四');
  expect([list(back, Private), list(ann, Private)]).toEqual([['四'], ['一', '二', '三', '四']]);
});

test('keeps robots silent while two players talk; answers a single player, and never repeats a message too early', () => {
  const voices = () => heard(ann).filter(({ fromPlayer }) => robotIds.includes(fromPlayer?.playerId ?? 0));
  pass(5 * MINUTE - 1);
  expect(voices().length, 'after a talk').toBe(0);
  pass(4 * MINUTE + 1);
  expect(voices().length, 'once a minute').toBe(5);

  talk(ann, World, '大家早上好');
  pass(5);
  expect(voices()[5].content).toMatch(/好|在呢/);
  pass(MINUTE - 2);
  expect(voices().length, 'other robots wait').toBe(6);
  pass(1);
  expect(voices().length, 'other robots continue').toBe(7);
  talk(ann, World, '有人吗');
  talk(bob, World, '我在');
  pass(MINUTE);
  expect(voices().length, 'robots do not answer a message for another player').toBe(7);

  // All messages of robots are used in turn before one is repeated, even if the server restarts.
  const said: unknown[] = [];
  for (let run = 0; run < 4; run++) {
    server = start(server.world.store);
    ann = new ProtocolClient(server, server.world.findPlayer(ann.player.id));
    pass(20 * MINUTE);
    said.push(...voices().map(({ content }) => content));
  }
  const { size } = new Set(said);
  expect(size).toBeGreaterThan(20);
  for (let i = size; i < said.length; i++) expect(said[i]).toBe(said[i - size]);
});

test('has different robots online over time, who answer private messages', () => {
  const isThere = (id: number) => isOnline(server.world.findPlayer(id));
  const friend = robotIds.find(isThere)!;
  talk(ann, Private, '你好', friend);
  pass(5);
  expect(heard(ann).at(-1)).toMatchObject({ fromPlayer: { playerId: friend }, toPlayer: { playerId: ann.player.id } });

  const there = new Set(robotIds.filter(isThere));
  now += 2 * HOUR;
  expect([there.size > 50, robotIds.some((id) => isThere(id) && !there.has(id))]).toEqual([true, true]);
});

test('tells all players what a player has done', () => {
  const { world } = server;
  world.transact(() => broadcast(ann.player, BROADCAST.LegendRecruited, [Entity.EEntityTypeHero, 7]));
  const message = heard(bob).at(-1)!;
  expect(message).toMatchObject({ channelType: World, broadcastId: BROADCAST.LegendRecruited });
  expect([...message.values!]).toMatchObject([
    { type: Entity.EEntityTypePlayer, id: ann.player.id },
    { type: Entity.EEntityTypeHero, id: 7 },
  ]);
  expect(message.fromPlayer).toBeUndefined();
});
