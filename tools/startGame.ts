import { existsSync } from 'node:fs';
import { claimFolder } from '#sandbox/core/claimFolder';
import { FileStore } from '#sandbox/core/Store';
import { buildContent } from '../content/build';
import { playersFolder } from './contentRoute';
import { playOn } from './playOn';
import { contentFolder } from './sendContent';
import { type ServeOptions, serveGame } from './serveGame';
import { readWishes } from './wishes';

/** Builds the sample world, and serves it with that page to the players of this machine. */
export async function startGame(makePage: ServeOptions['makePage']): Promise<void> {
  const port = Number(process.env.PORT ?? 5300);

  if (!existsSync(contentFolder)) console.log('Building the sample world …');
  await buildContent(contentFolder, { draft: true });

  try {
    const store = new FileStore(await claimFolder(playersFolder));
    const { address } = await serveGame({ port, makePage, store, ...(await readWishes()) });
    console.log(`The game runs at ${address}`);
    playOn();
  } catch (error) {
    const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
    console.error(isTaken ? `Port ${port} is in use: set PORT to another one.` : error);
    process.exit(1);
  }

  // Until they are drawn, fine screens show the plain pictures. Whoever plays meanwhile needs the other cores.
  await buildContent(contentFolder, { helpers: 3 }).catch(console.error);
}
