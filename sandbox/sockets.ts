import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { closeCodeOf } from '#extension/socket/Connection';
import type { GameServer } from './GameServer';

const SOCKET_PATHS = ['/login', '/game'];
/**
 * Maximum size of a request in bytes. The largest that clients send, an upgrade with a hundred relics as materials, has
 * about 3 KB.
 */
const MAX_FRAME_BYTES = 2 ** 16;
/**
 * Maximum number of bytes that wait to be sent to a client. A client that doesn't read its messages is disconnected,
 * because the server would otherwise run out of memory.
 */
const MAX_BUFFERED_BYTES = 4 * 2 ** 20;

/** Accepts WebSocket connections to the game server on an existing HTTP server. Returns a function that stops this. */
export function attachSockets(http: Server, server: GameServer): () => void {
  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: MAX_FRAME_BYTES,
    // Handles the messages of one client in separate ticks, so that many of them don't block other clients.
    allowSynchronousEvents: false,
  });

  const onUpgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (SOCKET_PATHS.includes(request.url ?? ''))
      sockets.handleUpgrade(request, socket, head, (opened) => sockets.emit('connection', opened));
    else queueMicrotask(() => closeUnaccepted(socket));
  };
  http.on('upgrade', onUpgrade);

  sockets.on('connection', (socket) => {
    const session = server.connect({
      send: (frame) => {
        socket.send(frame);
        if (socket.bufferedAmount > MAX_BUFFERED_BYTES) socket.terminate();
      },
      close: (reason) => socket.close(closeCodeOf(reason)),
    });
    socket.on('message', (data) => {
      if (data instanceof Buffer) session.receive(data);
    });
    socket.on('close', () => session.onClosed());
    socket.on('error', (error) => server.log(`A connection failed: ${error.message}`));
  });

  const timers = [setInterval(() => server.tick(), 1000), setInterval(() => server.continueWork(), 100)];
  return () => {
    http.off('upgrade', onUpgrade);
    for (const timer of timers) clearInterval(timer);
    for (const socket of sockets.clients) socket.terminate();
  };
}

/**
 * Closes a connection that no WebSocket server has accepted, because it would otherwise stay open forever. A connection
 * that is already being read has been accepted.
 */
function closeUnaccepted(socket: Duplex): void {
  if (socket.readableFlowing === null) socket.destroy();
}
