import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { closeCodeOf } from '#extension/socket/Connection';
import type { GameServer } from './GameServer';

const PATHS = ['/login', '/game'];
/** The largest request of a client, a meal of a hundred treasures, has some 3 KB. */
const LARGEST_FRAME = 2 ** 16;

/**
 * Lets clients reach the game server over WebSockets of an HTTP server, which may serve other things beside. What this
 * returns ends it.
 */
export function attachSockets(http: Server, server: GameServer): () => void {
  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: LARGEST_FRAME,
    // However many requests one client sends at once, the others are answered between them.
    allowSynchronousEvents: false,
  });

  const onUpgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (PATHS.includes(request.url ?? ''))
      sockets.handleUpgrade(request, socket, head, (opened) => sockets.emit('connection', opened));
    else queueMicrotask(() => endUntaken(socket));
  };
  http.on('upgrade', onUpgrade);

  sockets.on('connection', (socket) => {
    const session = server.connect({
      send: (frame) => socket.send(frame),
      close: (reason) => socket.close(closeCodeOf(reason)),
    });
    socket.on('message', (data) => {
      if (data instanceof Buffer) session.receive(data);
    });
    socket.on('close', () => session.end());
    socket.on('error', (error) => server.log(`A connection failed: ${error.message}`));
  });

  const timers = [setInterval(() => server.tick(), 1000), setInterval(() => server.goOn(), 100)];
  return () => {
    http.off('upgrade', onUpgrade);
    for (const timer of timers) clearInterval(timer);
    for (const socket of sockets.clients) socket.terminate();
  };
}

/** Others may serve sockets of the same HTTP server: by now they read theirs. One that nobody reads would stay open for good. */
function endUntaken(socket: Duplex): void {
  if (socket.readableFlowing === null) socket.destroy();
}
