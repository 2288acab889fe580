import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { BufferUtils } from '#extension/socket/BufferUtils';
import { writeSignedFrame } from '#extension/socket/Frame';
import { Ping_LoginGame_C2S as Ping } from '#proxy/LoginGameProto';
import { MemoryStore } from '#sandbox/core/Store';
import { GameServer } from './GameServer';
import { attachSockets } from './sockets';

const ping = writeSignedFrame(
  {
    sequence: 1,
    module: Ping.module.id,
    command: Ping.command,
    compressed: false,
    payload: BufferUtils.encode(Ping, {}),
  },
  '',
);

let http: Server;
let log: string[];
let end: () => void;

beforeEach(async () => {
  log = [];
  http = createServer();
  end = attachSockets(http, new GameServer({ store: new MemoryStore(), log: (line) => log.push(line) }));
  http.listen(0, '127.0.0.1');
  await once(http, 'listening');
});
afterEach(() => {
  end();
  http.close();
});

const call = (path: string) => new WebSocket(`ws://127.0.0.1:${(http.address() as AddressInfo).port}${path}`);

async function open(path = '/game'): Promise<WebSocket> {
  const socket = call(path);
  await once(socket, 'open');
  return socket;
}

test('disconnects and logs a client that sends too large a message, and keeps answering others', async () => {
  const hostile = await open();
  hostile.send(new Uint8Array(2 ** 16 + 1));
  expect(await once(hostile, 'close')).toContain(1009);
  expect(log).toEqual(['A connection failed: Max payload size exceeded']);
  const next = await open();
  next.send(ping);
  expect((await once(next, 'message'))[0]).toBeInstanceOf(Buffer);
});

test('closes a socket that no server accepts, but not one that another server uses', async () => {
  const others = new WebSocketServer({ noServer: true });
  const sockets: Duplex[] = [];
  http.on('upgrade', (request, socket, head) => {
    sockets.push(socket);
    if (request.url === '/others') others.handleUpgrade(request, socket, head, () => {});
  });
  call('/nobody').on('error', () => {});
  await once(http, 'upgrade');
  const other = await open('/others');
  expect(sockets.map(({ destroyed }) => destroyed)).toEqual([true, false]);
  other.terminate();
});

test('many requests of one client don’t delay those of others', async () => {
  const [greedy, modest] = [await open(), await open()];
  let answered = 0;
  greedy.on('message', () => answered++);
  for (let i = 0; i < 1000; i++) greedy.send(ping);
  modest.send(ping);
  await once(modest, 'message');
  expect(answered).toBeLessThan(10);
});
