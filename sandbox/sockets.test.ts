import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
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
let server: GameServer;
let logLines: string[];
let detachSockets: () => void;

beforeEach(async () => {
  logLines = [];
  http = createServer();
  server = new GameServer({ store: new MemoryStore(), log: (line) => logLines.push(line) });
  detachSockets = attachSockets(http, server);
  http.listen(0, '127.0.0.1');
  await once(http, 'listening');
});
afterEach(() => {
  detachSockets();
  http.close();
});

const createSocket = (path: string) => new WebSocket(`ws://127.0.0.1:${(http.address() as AddressInfo).port}${path}`);

async function openSocket(path = '/game'): Promise<WebSocket> {
  const socket = createSocket(path);
  await once(socket, 'open');
  return socket;
}

test('disconnects and logs a client that sends too large a message, and keeps answering others', async () => {
  const hostileClient = await openSocket();
  hostileClient.send(new Uint8Array(2 ** 16 + 1));
  expect(await once(hostileClient, 'close')).toContain(1009);
  expect(logLines).toEqual(['A connection failed: Max payload size exceeded']);
  const nextClient = await openSocket();
  nextClient.send(ping);
  expect((await once(nextClient, 'message'))[0]).toBeInstanceOf(Buffer);
});

test('disconnects a client that doesn’t read its messages, and keeps sending to others', async () => {
  const connect = vi.spyOn(server, 'connect');
  const [silentClient, otherClient] = [await openSocket(), await openSocket()];
  const peers = connect.mock.calls.map(([peer]) => peer);
  const onClosed = vi.spyOn(connect.mock.results[0].value, 'onClosed');
  silentClient.pause();
  const message = new Uint8Array(2 ** 20);
  // The operating system also stores some of the messages, so more than the limit has to be sent.
  for (let sent = 0; sent < 30; sent++) {
    const received = once(otherClient, 'message');
    for (const peer of peers) peer.send(message);
    await received;
  }
  await vi.waitFor(() => expect(onClosed).toHaveBeenCalledOnce());
  peers[0].send(message);
  expect(logLines).toEqual([]);
});

test('closes a connection that no WebSocket server accepts, but not one that another WebSocket server uses', async () => {
  const otherServer = new WebSocketServer({ noServer: true });
  const sockets: Duplex[] = [];
  http.on('upgrade', (request, socket, head) => {
    sockets.push(socket);
    if (request.url === '/others') otherServer.handleUpgrade(request, socket, head, () => {});
  });
  createSocket('/nobody').on('error', () => {});
  await once(http, 'upgrade');
  const other = await openSocket('/others');
  expect(sockets.map(({ destroyed }) => destroyed)).toEqual([true, false]);
  other.terminate();
});

test('many requests of one client don’t delay those of others', async () => {
  const [floodingClient, otherClient] = [await openSocket(), await openSocket()];
  let answered = 0;
  floodingClient.on('message', () => answered++);
  for (let i = 0; i < 1000; i++) floodingClient.send(ping);
  otherClient.send(ping);
  await once(otherClient, 'message');
  expect(answered).toBeLessThan(10);
});
