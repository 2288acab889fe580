import { existsSync } from 'node:fs';
import { FileStore } from '#sandbox/core/Store';
import { buildContent } from '../content/build';
import { playersFolder, takePlayers } from './playersFolder';
import { playOn } from './playOn';
import { contentFolder } from './sendContent';
import { type ServeOptions, serveGame } from './serveGame';
import { readWishes } from './wishes';

/** Builds the sample world, and serves it with that page to the players of this machine. */
export async function startGame(makePage: ServeOptions['makePage']): Promise<void> {
  const port = Number(process.env.PORT ?? 5300);
  const players = `${playersFolder}/${port}`;
  const holder = await takePlayers(players);
  if (holder) giveUp(`${holder} has the players of port ${port}: set PORT to another one.`);

  if (!existsSync(contentFolder)) console.log('Building the sample world …');
  await buildContent(contentFolder, { draft: true });

  try {
    const store = new FileStore(players);
    const { address } = await serveGame({ port, makePage, store, ...(await readWishes()) });
    console.log(`The game runs at ${address}`);
    playOn();
  } catch (error) {
    const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
    giveUp(isTaken ? `Port ${port} is in use: set PORT to another one.` : error);
  }

  // Until they are drawn, fine screens show the plain pictures. Whoever plays meanwhile needs the other cores.
  await buildContent(contentFolder, { helpers: 3 }).catch(console.error);
}

function giveUp(reason: unknown): never {
  console.error(reason);
  process.exit(1);
}
