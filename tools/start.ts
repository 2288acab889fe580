import { existsSync } from 'node:fs';
import { claimFolder } from '#sandbox/core/claimFolder';
import { FileStore } from '#sandbox/core/Store';
import { buildContent } from '../content/build';
import { contentFolder, playersFolder } from './contentRoute';
import { serveGame } from './serveGame';

const port = Number(process.env.PORT ?? 5300);

if (!existsSync(contentFolder)) console.log('Building the sample world …');
await buildContent(contentFolder, { draft: true });

try {
  const address = await serveGame({ port, store: new FileStore(await claimFolder(playersFolder)) });
  console.log(`The game runs at ${address}`);
  // Whatever one request has brought about, the others play on.
  process.on('uncaughtException', (error) => console.error(error));
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is in use: set PORT to another one.` : error);
  process.exit(1);
}

// Until they are drawn, fine screens show the plain pictures. Whoever plays meanwhile needs the other cores.
await buildContent(contentFolder, { helpers: 3 }).catch(console.error);
