import { createReadStream, existsSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { createServer as createVite } from 'vite';
import { GameServer } from '#sandbox/GameServer';
import { FileStore } from '#sandbox/Store';
import { attachSockets } from '#sandbox/sockets';

const port = Number(process.env.PORT ?? 5300);
const contentFolder = join(process.cwd(), '.cache/content');
const mimeTypes: Record<string, string> = {
  '.json': 'application/json',
  '.png': 'image/png',
  '.wav': 'audio/wav',
  '.atlas': 'text/plain',
};

const server = createServer();
const vite = await createVite({
  appType: 'mpa',
  logLevel: 'warn',
  server: { middlewareMode: true, hmr: { server } },
});

server.on('request', (request, response) => {
  const path = decodeURIComponent(new URL(request.url ?? '/', 'http://local').pathname);
  if (path.startsWith('/content/')) sendContent(path.slice('/content/'.length), response);
  else vite.middlewares(request, response);
});

const players = new FileStore('.cache/players');
attachSockets(server, new GameServer({ store: players, allowTests: process.env.TEST_COMMANDS === '1' }));

server.on('error', (error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is in use: set PORT to another one.` : error);
  process.exit(1);
});

server.listen(port, '127.0.0.1', () => console.log(`The game runs at http://localhost:${port}`));

function sendContent(path: string, response: ServerResponse<IncomingMessage>): void {
  const file = normalize(join(contentFolder, path));
  if (!file.startsWith(contentFolder + sep) || !existsSync(file)) {
    response.writeHead(404).end();
    return;
  }
  response.writeHead(200, { 'content-type': mimeTypes[extname(file)] ?? 'application/octet-stream' });
  createReadStream(file).pipe(response);
}
