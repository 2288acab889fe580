import { existsSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import { createServer as createVite, loadEnv } from 'vite';
import { LocalService } from '#sandbox/publisher/LocalService';
import { FileStore } from '#sandbox/Store';
import { attachSockets } from '#sandbox/sockets';
import { buildContent } from '../content/build';
import { contentFolder, contentRoute } from './contentRoute';

const port = Number(process.env.PORT ?? 5300);

if (!existsSync(contentFolder)) console.log('Building the sample world …');
await buildContent(contentFolder);

const server = createServer();
const vite = await createVite({
  appType: 'mpa',
  plugins: [contentRoute],
  logLevel: 'warn',
  server: { middlewareMode: true, hmr: { server } },
});

const keys = loadEnv('development', process.cwd());
const service = new LocalService({
  store: new FileStore('.cache/players'),
  loginKey: keys.VITE_LOGIN_KEY,
  clientPasswd: keys.VITE_CLIENT_PASSWD,
  allowTests: process.env.TEST_COMMANDS === '1',
  switches: process.env.SWITCHES?.split(' '),
});
attachSockets(server, service.gameServer);

server.on('request', (request, response) => {
  const { url = '/', headers } = request;
  const [path] = url.split('?');
  if (path === '/game_api' || path === '/get_versionInfoApi') sendAnswer(url, headers.host ?? '', response);
  else vite.middlewares(request, response);
});

server.on('error', (error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is in use: set PORT to another one.` : error);
  process.exit(1);
});

server.listen(port, '127.0.0.1', () => console.log(`The game runs at http://localhost:${port}`));

function sendAnswer(url: string, host: string, response: ServerResponse): void {
  const { status, text } = service.answer(url, host);
  response.writeHead(status, { 'content-type': 'application/json', 'cache-control': 'no-store' }).end(text);
}
