import { afterEach, beforeEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { Wire } from '#extension/socket/Kind';
import { type Fields, isMessageClass, type MessageClass } from '#extension/socket/ProtoModule';
import { WireWriter } from '#extension/socket/WireWriter';
import { EChatChannelType_Chat_Enum as Channel, NewMessageP_Chat_S2C, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { LoginGame_LoginGame_C2S } from '#proxy/LoginGameProto';
import { Login_Login_C2S, type LoginR_Login_S2C } from '#proxy/LoginProto';
import { RandomStream } from '#rules/RandomStream';
import { MemoryStore } from '#sandbox/core/Store';
import { activities } from '#sandbox/features/activity/activity';
import { heroesOf } from '#sandbox/features/heroes/roster';
import { openAccount } from '#sandbox/features/login/login';
import { Neighbour } from '#test/harness/Neighbour';
import { GameServer } from './GameServer';

const ROUNDS = 10;

const protos = import.meta.glob<object>('../src/proxy/*Proto.ts', { eager: true });
const requests = Object.values(protos).flatMap((proto) =>
  Object.entries(proto).flatMap(([name, value]) => (name.endsWith('_C2S') && isMessageClass(value) ? value : [])),
);

/** Whoever looks for it in an ordinary object reaches the prototype of all objects. */
const FOREIGN = 'fromOutside';

beforeEach(() => Log.setSink(() => {}));

afterEach(() => {
  Reflect.deleteProperty(Object.prototype, FOREIGN);
  Log.setSink(null);
});

test('no request ends the server, or gets at more than it names; the next player signs in and chats', () => {
  const server = new GameServer({ store: new MemoryStore(), log: () => {}, stage: 200, hasAllActivities: true });
  const { world } = server;
  const mallory = new Neighbour(server, openAccount(world, 1, 'mallory'));

  const leaks = new Set<string | undefined>();
  Object.defineProperty(Object.prototype, FOREIGN, {
    configurable: true,
    get: () => void leaks.add(new Error().stack?.split('\n')[2]),
  });
  const args = JSON.stringify(Object.fromEntries(['id', 'key', 'type', 'operType', 'codes'].map((n) => [n, FOREIGN])));
  const uuids = heroesOf(mallory.player).map(({ uuid }) => uuid);
  const texts = ['', '__proto__', 'constructor', FOREIGN, args, '[]', 'null', '汪'.repeat(3000), ...uuids];
  const codes = Array.from(activities(), ({ code }) => code);
  const numbers = [-1, 0, 1, 2, 1001, mallory.player.id, -(2 ** 31), 2 ** 31 - 1, 2 ** 32 - 1, Number.MAX_SAFE_INTEGER];

  const luck = new RandomStream('mallory');
  const pick = <T>(list: readonly T[]): T => list[luck.below(list.length)];
  const writer = new WireWriter();
  /** Most fields as they should be, some missing, some of another type. */
  const writeAny = (fields: Fields) => {
    for (const field of Object.values(fields)) {
      const [[key]] = field.readers('');
      if (luck.chance(0.1)) continue;
      writer.varint(luck.chance(0.05) ? key ^ Wire.Block : key);
      if (!(key & Wire.Block)) writer.varint(pick(luck.chance(0.5) ? numbers : codes));
      else if (field.record) {
        const start = writer.open();
        writeAny((field.record() as MessageClass).fields);
        writer.close(start);
      } else writer.string(pick(texts));
    }
  };

  const nothing = new Uint8Array();
  for (const command of [2 ** 31 - 1, -(2 ** 31), 0])
    new Neighbour(server, mallory.player).send(9999, command, nothing);
  for (let round = 0; round < ROUNDS; round++) {
    for (const { module, command, fields } of requests) {
      writer.start();
      writeAny(fields);
      mallory.send(module.id, command, writer.finish());
    }
  }
  expect([...leaks]).toEqual([]);

  const [ann, bob] = ['ann', 'bob'].map((username) => {
    const player = openAccount(world, 1, username);
    const neighbour = new Neighbour(server, player);
    const { role } = neighbour.ask(Login_Login_C2S, { username, serverId: 1 }) as LoginR_Login_S2C;
    const { playerId, sessionkey } = role!;
    expect(neighbour.ask(LoginGame_LoginGame_C2S, { playerId, sessionkey })).not.toHaveProperty('err');
    return neighbour;
  });
  ann.ask(SendMessage_Chat_C2S, { channelType: Channel.EChatChannelTypeWorld, content: '你好' });
  expect(bob.heard(NewMessageP_Chat_S2C).map(({ message }) => message?.content)).toContain('你好');
});
