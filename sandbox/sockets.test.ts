import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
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

test('whoever sends more than any client does is cut off with a line in the log, and the next one is answered', async () => {
  const log: string[] = [];
  const http = createServer();
  const end = attachSockets(http, new GameServer({ store: new MemoryStore(), log: (line) => log.push(line) }));
  http.listen(0, '127.0.0.1');
  await once(http, 'listening');
  const send = async (frame: Uint8Array, event: string) => {
    const socket = new WebSocket(`ws://127.0.0.1:${(http.address() as AddressInfo).port}/game`);
    await once(socket, 'open');
    socket.send(frame);
    const [answer] = await once(socket, event);
    socket.terminate();
    return answer;
  };
  expect(await send(new Uint8Array(2 ** 16 + 1), 'close')).toBe(1009);
  expect(log).toEqual(['A connection failed: Max payload size exceeded']);
  expect(await send(ping, 'message')).toBeInstanceOf(Buffer);
  end();
  http.close();
});
