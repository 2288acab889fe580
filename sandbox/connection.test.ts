import { afterEach, beforeEach, expect, test } from 'vitest';
import { Log } from '#engine/base/Log';
import { clearSingletons, singleton } from '#extension/base/singleton';
import { BufferUtils } from '#extension/socket/BufferUtils';
import { extra, int32, record, repeated, string, uint32 } from '#extension/socket/Field';
import { writeFrame, writeSignedFrame } from '#extension/socket/Frame';
import { RequestFailure } from '#extension/socket/ProtoInfo';
import { protoModule } from '#extension/socket/ProtoModule';
import { proxy } from '#extension/socket/Proxy';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { SocketEventType } from '#extension/socket/SocketStatus';
import { packQuickLZ } from '#extension/stream/packQuickLZ';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { MemoryStore } from '#sandbox/core/Store';
import { changeOwnPushes, OwnPushes } from '#test/harness/ownPushes';
import { GameServer } from './GameServer';
import { LocalNetwork } from './LocalNetwork';

const sample = protoModule('Sample', 9001);
const SampleProto = {
  Greet_Sample_C2S: class extends sample.message({ name: string(1) }) {},
  GreetR_Sample_S2C: class extends sample.message({ err: int32(1), text: string(2), long: repeated(string(3)) }) {},
  GreetingP_Sample_S2C: class extends sample.message({ from: string(1) }) {},
  Forgotten_Sample_C2S: class extends sample.message({}) {},
  ForgottenR_Sample_S2C: class extends sample.message({ err: int32(1) }) {},
};

const events: unknown[] = [];

class SampleProxy extends proxy(SampleProto) {
  static get Ins(): SampleProxy {
    return singleton(SampleProxy);
  }

  GreetingPPush({ from }: InstanceType<typeof SampleProto.GreetingP_Sample_S2C>) {
    events.push(`push from ${from}`);
  }
}

handleRequests(SampleProto, {
  Greet(session, { name }) {
    if (name === 'nobody') throw new RequestError(ErrorCode.NotEnough);
    if (name === 'all') session.push(SampleProto.GreetingP_Sample_S2C, { from: 'server' });
    return { text: `Hello ${name}`, long: name === 'long' ? Array.from({ length: 300 }, () => 'again') : [] };
  },
});

const pantry = protoModule('Pantry', 9002);
class Stock extends pantry.message({ bones: uint32(1) }) {}
const PantryProto = {
  Stock_Pantry_S2C: Stock,
  GetStock_Pantry_C2S: class extends pantry.message({}) {},
  GetStockR_Pantry_S2C: class extends pantry.message({ err: int32(1), stock: record(2, () => Stock) }) {},
  Eat_Pantry_C2S: class extends pantry.message({ num: uint32(1) }) {},
  EatR_Pantry_S2C: class extends pantry.message({
    err: int32(1),
    stock: extra(record(2, () => Stock)),
    crumbs: extra(repeated(string(3))),
  }) {},
  StockP_Pantry_S2C: class extends pantry.message({ stock: record(1, () => Stock) }) {},
  CrumbsP_Pantry_S2C: class extends pantry.message({ crumbs: repeated(string(1)) }) {},
};

/** State of the pantry as the client knows it. */
let clientState = { bones: 0, crumbs: [] as string[] };
let bones = 0;

class PantryProxy extends proxy(
  PantryProto,
  {
    stock: ({ bones = 0 }) => Object.assign(clientState, { bones }),
    crumbs: (crumbs) => clientState.crumbs.push(...crumbs),
  },
  { stock: (proxy, done) => proxy.GetStockRequest([() => events.push('asked again')], done) },
) {
  static get Ins(): PantryProxy {
    return singleton(PantryProxy);
  }
}

handleRequests(PantryProto, {
  GetStock: () => ({ stock: { bones } }),
  Eat(session, { num = 0 }) {
    const pushStock = () => session.push(PantryProto.StockP_Pantry_S2C, { stock: { bones } });
    if (num > bones) throw new RequestError(ErrorCode.NotEnough, pushStock);
    bones -= num;
    for (let i = 1; i <= num; i++) session.push(PantryProto.CrumbsP_Pantry_S2C, { crumbs: [`crumb ${i}`] });
    pushStock();
    return {};
  },
});

let network: LocalNetwork;
const serverLog: string[] = [];

class Launcher {
  init(): void {
    SampleProxy.Ins;
    PantryProxy.Ins;
  }
}

class ErrorParser {
  error(module: number, command: number, code: number): void {
    events.push(`error ${module}/${command}: ${code}`);
  }
}

beforeEach(() => {
  Log.setSink(() => {});
  const server = new GameServer({ store: new MemoryStore(), signKey: 'key', log: (line) => serverLog.push(line) });
  network = new LocalNetwork(server);
  const socket = SocketMgr.Ins;
  socket.openConnection = (address) => network.open(address);
  socket.host = { getSignKey: () => 'key', customReportError: (title) => events.push(title) };
  for (const type of [SocketEventType.Connected, SocketEventType.ConnectFail, SocketEventType.Close]) {
    socket.addListener(type, () => events.push(SocketEventType[type]));
  }
  socket.addListener(SocketEventType.MsgTimeout, (_, args) => events.push(['MsgTimeout', ...args]));
  socket.init('local', Launcher, ErrorParser);
  events.length = 0;
});

afterEach(() => {
  clearSingletons();
  Log.setSink(null);
});

function step(seconds = 0): void {
  network.deliver();
  UpdateMgr.Ins.onUpdate(seconds);
}

/** Returns the events since the last call. */
const takeEvents = () => events.splice(0);

function connect(): void {
  SocketMgr.Ins.connect();
  step();
  expect(takeEvents()).toEqual(['Connected']);
}

function greet(name: string): void {
  SampleProxy.Ins.GreetRequest({ name }, [({ text }: { text: string }) => events.push(text), name], (failure) => {
    if (failure) events.push(`${name}: ${RequestFailure[failure]}`);
  });
}

test('delivers answers, pushes and request errors to their receivers', () => {
  connect();
  greet('Ann');
  greet('all');
  greet('nobody');
  greet('long');
  SampleProxy.Ins.ForgottenRequest([() => events.push('empty answer')]);
  expect(takeEvents()).toEqual([]);
  step();
  expect(takeEvents()).toEqual([
    'Hello Ann',
    'push from server',
    'Hello all',
    `error 9001/2: ${ErrorCode.NotEnough}`,
    'nobody: Refused',
    'Hello long',
    'empty answer',
  ]);
  expect(serverLog.splice(0)).toEqual(['No handler for Sample.Forgotten. The answer is empty.']);
});

test.each([
  ['in the answer', undefined, []],
  ['never', OwnPushes.Few, ['asked again']],
  ['after the answer', OwnPushes.Late, ['asked again']],
])('handles an answer when the server sends the new state %s', (_, pushes, requests) => {
  connect();
  clientState = { bones: 0, crumbs: [] };
  bones = 5;
  if (pushes !== undefined) changeOwnPushes(pushes);
  PantryProxy.Ins.EatRequest({ num: 2 }, [() => events.push(clientState.bones)], () => events.push('over'));
  step();
  expect(takeEvents()).toEqual([...requests, 3, 'over']);
  if (pushes === undefined) expect(clientState.crumbs).toEqual(['crumb 1', 'crumb 2']);

  bones = 1;
  PantryProxy.Ins.EatRequest({ num: 2 });
  step();
  expect(takeEvents()).toEqual([`error 9002/5: ${ErrorCode.NotEnough}`]);
  expect(clientState.bones, 'the state after a refused request').toBe(pushes === OwnPushes.Few ? 3 : 1);
});

test('times out each request after five seconds, and still delivers a late answer', () => {
  connect();
  network.isStalled = true;
  greet('first');
  step(3);
  greet('second');
  step(1.9);
  expect(takeEvents()).toEqual([]);
  step(0.1);
  expect(takeEvents()).toEqual([['MsgTimeout', expect.any(Function), 'first'], 'first: Timeout']);
  expect(SocketMgr.Ins.waitingRequestCount, 'the second').toBe(1);
  network.isStalled = false;
  step(10);
  expect(takeEvents()).toEqual(['Hello first', 'Hello second']);
  expect(SocketMgr.Ins.waitingRequestCount).toBe(0);
});

test('fails waiting requests when the connection breaks, and works again after reconnecting', () => {
  connect();
  greet('Ann');
  network.breakConnections();
  expect(takeEvents()).toEqual(['Ann: Lost', 'socket close', 'Close']);
  greet('Bob');
  expect(takeEvents(), 'the callback is not called synchronously').toEqual([]);
  step();
  expect(takeEvents()).toEqual(['Bob: Lost']);

  SocketMgr.Ins.init('local');
  connect();
  greet('Cid');
  step();
  expect(takeEvents()).toEqual(['Hello Cid']);
});

test('fails once if the connection does not open within three seconds', () => {
  network.isStalled = true;
  SocketMgr.Ins.connect();
  step(2.9);
  expect(takeEvents()).toEqual([]);
  step(0.1);
  expect(takeEvents()).toEqual(['socket error', 'ConnectFail', 'socket close', 'Close']);
  network.isStalled = false;
  step(10);
  expect(takeEvents()).toEqual([]);
});

test('ignores answers that arrive on the previous connection', () => {
  connect();
  greet('old');
  SocketMgr.Ins.init('local');
  expect(takeEvents()).toEqual(['old: Lost']);
  SocketMgr.Ins.connect();
  step();
  greet('new');
  step();
  expect(takeEvents()).toEqual(['Connected', 'Hello new']);
});

test('closes the connection after too many timeouts', () => {
  connect();
  network.isStalled = true;
  for (let i = 0; i < SocketMgr.MAX_MESSAGE_TIMEOUT_COUNT; i++) greet(String(i));
  step(5);
  expect(takeEvents().at(-1)).toBe('Close');
});

test('drops damaged frames on both ends, and answers the next valid one', () => {
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647;
    return seed % below;
  };
  /**
   * Returns a damaged copy of a frame, which may be cut and have a few wrong bytes. The length at its beginning is
   * mostly correct, because the decoder would otherwise refuse the frame at once.
   */
  const damage = (frame: Uint8Array) => {
    const bytes = frame.slice(0, random(3) === 0 ? random(frame.length) : frame.length);
    for (let i = random(6); i > 0 && bytes.length > 0; i--) bytes[random(bytes.length)] = random(256);
    if (random(4) > 0 && bytes.length >= 4) new DataView(bytes.buffer).setInt32(0, bytes.length);
    return bytes;
  };
  const text = new TextEncoder().encode('again and '.repeat(200));
  const payload = BufferUtils.encode(SampleProto.GreetR_Sample_S2C, { text: 'Hello', long: ['a', 'b'] });
  const header = { sequence: 1, module: 9001, command: 2 };
  const answerFrames = [
    writeFrame({ ...header, compressed: false, payload }),
    writeFrame({ ...header, compressed: true, payload: packQuickLZ(text) }),
  ];
  const request = writeSignedFrame({ ...header, command: 1, compressed: false, payload: text }, 'key');
  const session = network.server.connect({ send: () => {}, close: () => {} });

  connect();
  for (let i = 0; i < 1000; i++) {
    SocketMgr.Ins.onMessage(damage(answerFrames[i % 2]));
    session.receive(damage(request));
  }
  takeEvents();
  greet('Ann');
  step();
  expect(takeEvents()).toEqual(['Hello Ann']);
});
