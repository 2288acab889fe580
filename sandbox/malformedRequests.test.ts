/*
 * Sends random and wrong requests to the game server and checks that it copes with them, at two
 * levels. The first test encodes random fields to bytes and sends them through a client, while a
 * trap on `Object.prototype` records untrusted lookups; afterwards two new players must still
 * reach each other by chat. The second test calls the request handlers directly, changes one field
 * at a time, and counts lookups instead of measuring time. It undoes each of these calls, so that
 * they start from the same rich player. Both tests go through the request classes collected from
 * the protocol modules.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ItemLO } from '#config/tables/item';
import { MagicalLO, RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { Log } from '#engine/base/Log';
import { WireType } from '#extension/socket/FieldCodec';
import { type Fields, isMessageClass, type MessageClass } from '#extension/socket/ProtoModule';
import { WireWriter } from '#extension/socket/WireWriter';
import { EChatChannelType_Chat_Enum as Channel, NewMessageP_Chat_S2C, SendMessage_Chat_C2S } from '#proxy/ChatProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { LoginGame_LoginGame_C2S } from '#proxy/LoginGameProto';
import { Login_Login_C2S, type LoginR_Login_S2C } from '#proxy/LoginProto';
import { RandomStream } from '#rules/RandomStream';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { findRequest } from '#sandbox/core/requestHandlers';
import { MemoryStore } from '#sandbox/core/Store';
import { activities, type RequestArgs } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { heroesOf } from '#sandbox/features/heroes/rosterOf';
import { openAccount } from '#sandbox/features/login/login';
import { raiseToLevel } from '#sandbox/features/player/toPlayerInfo';
import { countLookups } from '#test/harness/countLookups';
import { MessageFuzzer } from '#test/harness/MessageFuzzer';
import { ProtocolClient } from '#test/harness/ProtocolClient';
import { GameServer } from './GameServer';

const FUZZ_ROUNDS = 10;

/**
 * Eager loading gives the modules themselves instead of functions that load them, so the classes
 * can be collected synchronously. A new file that matches the pattern joins both tests by itself.
 */
const protocolModules = import.meta.glob<object>('../src/proxy/*Proto.ts', { eager: true });
const requestClasses = Object.values(protocolModules).flatMap((proto) =>
  Object.entries(proto).flatMap(([name, value]) => (name.endsWith('_C2S') && isMessageClass(value) ? value : [])),
);

/** Noon on a Monday, when all features are open. */
const MONDAY_NOON = Date.UTC(2026, 0, 5, 4);
/** Maximum number of lookups in maps and lists per request. No valid request needs this many. */
const MAX_LOOKUPS = 50_000;

/**
 * Property that the test defines on the prototype of all objects. If the server reads this property, it looks up
 * untrusted keys in ordinary objects.
 */
const INJECTED_KEY = 'fromOutside';

beforeEach(() => Log.setSink(() => {}));

afterEach(() => {
  // This also runs after a failed test; otherwise the trap would stay on all objects in later
  // tests. Deleting works only because the property is configurable, and does nothing after the
  // test that doesn't define it.
  Reflect.deleteProperty(Object.prototype, INJECTED_KEY);
  Log.setSink(null);
});

test('malformed requests neither stop the server nor reach object prototypes, and other players can still sign in and chat', () => {
  const server = new GameServer({ store: new MemoryStore(), log: () => {}, stage: 200, hasAllActivities: true });
  const { world } = server;
  const mallory = new ProtocolClient(server, openAccount(world, 1, 'mallory'));

  const untrustedLookups = new Set<string | undefined>();
  Object.defineProperty(Object.prototype, INJECTED_KEY, {
    configurable: true,
    get: () => void untrustedLookups.add(new Error().stack?.split('\n')[2]),
  });
  const args = JSON.stringify(
    Object.fromEntries(['id', 'key', 'type', 'operType', 'codes'].map((n) => [n, INJECTED_KEY])),
  );
  const uuids = heroesOf(mallory.player).map(({ uuid }) => uuid);
  // The repeated character takes three bytes in UTF-8, so this text is 9000 bytes long. The uuids
  // belong to the sender's own heroes, so some requests name heroes that exist.
  const testTexts = ['', '__proto__', 'constructor', INJECTED_KEY, args, '[]', 'null', '汪'.repeat(3000), ...uuids];
  const codes = Array.from(activities(), ({ code }) => code);
  const testNumbers = [
    -1,
    0,
    1,
    2,
    1001,
    mallory.player.id,
    -(2 ** 31),
    2 ** 31 - 1,
    2 ** 32 - 1,
    Number.MAX_SAFE_INTEGER,
  ];

  const random = new RandomStream('mallory');
  const pick = <T>(list: readonly T[]): T => list[random.nextInt(list.length)];
  const writer = new WireWriter();
  /** Writes random fields. Most are valid, some are missing, some have the wrong type. */
  const writeRandomFields = (fields: Fields) => {
    for (const field of Object.values(fields)) {
      // The key combines the field number with the wire type that a valid value has, in the low
      // three bits.
      const [[key]] = field.createReaders('');
      if (random.nextBoolean(0.1)) continue;
      // Flipping this bit turns a varint key into a length-delimited one and vice versa: for field
      // 3, 24 becomes 26. The value is still written according to the original key, so it doesn't
      // fit the key that precedes it.
      writer.writeVarint(random.nextBoolean(0.05) ? key ^ WireType.LengthDelimited : key);
      if (!(key & WireType.LengthDelimited)) writer.writeVarint(pick(random.nextBoolean(0.5) ? testNumbers : codes));
      else if (field.record) {
        const start = writer.startBlock();
        writeRandomFields((field.record() as MessageClass).fields);
        writer.endBlock(start);
      } else writer.writeString(pick(testTexts));
    }
  };

  const emptyPayload = new Uint8Array();
  for (const command of [2 ** 31 - 1, -(2 ** 31), 0])
    new ProtocolClient(server, mallory.player).send(9999, command, emptyPayload);
  for (let round = 0; round < FUZZ_ROUNDS; round++) {
    for (const { module, command, fields } of requestClasses) {
      // All messages share one writer. Without the reset, each request would begin with the bytes
      // of the earlier ones.
      writer.reset();
      writeRandomFields(fields);
      mallory.send(module.id, command, writer.toBytes());
    }
  }
  // Comparing the list instead of its size makes a failure show the places that read the key.
  expect([...untrustedLookups]).toEqual([]);

  // Both players sign in before the message is sent, because the check needs bob to be connected
  // when it is pushed.
  const [ann, bob] = ['ann', 'bob'].map((username) => {
    const player = openAccount(world, 1, username);
    const client = new ProtocolClient(server, player);
    const { role } = client.ask(Login_Login_C2S, { username, serverId: 1 }) as LoginR_Login_S2C;
    const { playerId, sessionkey } = role!;
    expect(client.ask(LoginGame_LoginGame_C2S, { playerId, sessionkey })).not.toHaveProperty('err');
    return client;
  });
  ann.ask(SendMessage_Chat_C2S, { channelType: Channel.EChatChannelTypeWorld, content: '你好' });
  expect(bob.receivedPushes(NewMessageP_Chat_S2C).map(({ message }) => message?.content)).toContain('你好');
});

type Message = Record<string, unknown>;

test('huge numbers and lists with thousands of equal entries don’t make a request slow', () => {
  const server = new GameServer({
    store: new MemoryStore(),
    log: () => {},
    clock: () => MONDAY_NOON,
    stage: 200,
    hasAllActivities: true,
  });
  const { world } = server;
  const session = server.connect({ send() {}, close() {} });
  const mallory = openAccount(world, 1, 'mallory');
  world.transact(() => {
    session.signIn(mallory);
    advanceToStage(mallory, 200);
    raiseToLevel(mallory, 100);
    handleSignIn(mallory);
    const items = [ItemLO, HeroArtifactLO, RuneLO, MagicalLO].flatMap(({ entity, store }) =>
      Array.from(store.getKeys(), (code): EntityTriple => [entity!, code, 100_000]),
    );
    const money = Array.from({ length: 9 }, (_, i): EntityTriple => [Entity.EEntityTypeMoney, i + 1, 1e9]);
    grant(mallory, [...items, ...money]);
  });

  /** Returns the result of `work` and undoes all its changes. */
  const runAndUndo = (work: () => object | undefined): Message | undefined => {
    let answer: object | undefined;
    world.runAndLogErrors('', () =>
      world.transact(() => {
        // The answer is kept outside the transaction, because the error below discards everything
        // else. If `work` itself throws, the answer stays undefined, which callers treat as a
        // refusal.
        answer = work();
        throw new RequestError(ErrorCode.NotUsable);
      }),
    );
    return answer as Message | undefined;
  };
  const handlers = requestClasses.map(({ module, command, fields }) => {
    const { name, handle, answerClass } = findRequest(module.id, command);
    // A request counts as a purchase if its answer declares the field `clientCost`, whether or not
    // a particular answer fills it.
    const isPurchase = 'clientCost' in (answerClass?.fields ?? {});
    return { name, fields, isPurchase, ask: (message: Message) => runAndUndo(() => handle?.(session, message)) };
  });

  const fuzzer = new MessageFuzzer();
  for (const { fields, ask } of handlers.filter(({ isPurchase }) => !isPurchase)) {
    const names = Object.keys(fields);
    // Gives all fields of a request the same number, from 0 to 9. A request without fields is
    // asked once, because its ten messages would be equal.
    for (let type = 0; type < (names.length ? 10 : 1); type++)
      fuzzer.recordAnswer(ask(Object.fromEntries(names.map((name) => [name, type]))));
  }

  const slowFields = new Set<string>();
  const tryWrongValues = (name: string, ask: (wrongValue: unknown) => void, value?: unknown): void => {
    // A list [7, 8] becomes 16,000 times 7, and a single 7 does too. Three lookups per entry make
    // 48,000 and stay below the limit; four make 64,000 and exceed it.
    const longList = Array(16_000).fill(Array.isArray(value) ? value[0] : value);
    for (const wrongValue of [-1, 2 ** 31 - 1, 2 ** 32 - 1, Number.MAX_SAFE_INTEGER, null, longList])
      if (countLookups(MAX_LOOKUPS, () => ask(wrongValue)) >= MAX_LOOKUPS) slowFields.add(name);
  };
  const successfulPurchases: string[] = [];
  for (const { name, fields, isPurchase, ask } of handlers.filter((each) => Object.keys(each.fields).length)) {
    // If no try succeeds, the message of the last try remains, and its fields still get wrong
    // values below.
    let message: Message = {};
    for (let tries = 0; tries < (isPurchase ? 200 : 20); tries++) {
      message = fuzzer.createMessage(fields);
      const answer = ask(message);
      // An answer with an empty `clientCost` doesn't count for a purchase, since nothing was paid.
      // This stricter condition is why purchases get 200 tries instead of 20.
      if (!answer || (isPurchase && !Object.keys(answer.clientCost ?? {}).length)) continue;
      if (isPurchase) successfulPurchases.push(name);
      break;
    }
    // The other fields keep their values, so that a handler that accepted the message can get as
    // far as the changed field.
    for (const [field, value] of Object.entries(message))
      tryWrongValues(`${name}: ${field}`, (wrongValue) => ask({ ...message, [field]: wrongValue }), value);
  }
  // Gives a wrong value for every field that the server reads, because the fields of activity requests aren't declared.
  for (const { line: calendarEntry, code, claim, operate } of activities()) {
    const run = runOf(mallory, code);
    // The proxy returns the value for every property that is read, whatever its name. Listing its
    // keys finds nothing, because the target is empty.
    const argsOf = (value: unknown): RequestArgs => new Proxy({}, { get: () => value });
    if (run && claim)
      tryWrongValues(calendarEntry.name, (wrongValue) => runAndUndo(() => claim(mallory, run, argsOf(wrongValue))));
    if (run && operate)
      tryWrongValues(calendarEntry.name, (wrongValue) => runAndUndo(() => operate(mallory, run, argsOf(wrongValue))));
  }
  expect([...slowFields]).toEqual([]);
  // Guards against a test that passes only because purchases are refused before they do any work.
  // Other purchases may succeed too.
  expect(successfulPurchases, 'purchases that succeeded with wrong values').toEqual(
    expect.arrayContaining(['ServerBoss.BuyTimes', 'Shop.BuyGoods', 'Equip.EquipOneKeyUpGrade']),
  );
});
