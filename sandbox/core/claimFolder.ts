import { mkdirSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join, resolve } from 'node:path';
import { text } from 'node:stream/consumers';

/**
 * Gives the folder, or one beside it when another server has that: two in one folder would lose players. It stays taken as
 * long as the process lives.
 */
export async function claimFolder(folder: string, log: (line: string) => void = console.log): Promise<string> {
  for (let place = 1; ; place++) {
    const free = place > 1 ? `${folder}-${place}` : folder;
    mkdirSync(free, { recursive: true });
    // However a process ends, nobody answers at its door any more.
    const door = process.platform === 'win32' ? join('\\\\?\\pipe', resolve(free)) : join(free, 'door');
    const holder = await holderBehind(door);
    if (holder === undefined) {
      rmSync(door, { force: true });
      await answerAt(door);
      return free;
    }
    log(`Process ${holder} has its players in ${free}; this one keeps others.`);
  }
}

/** The id of the process; nothing when none is there. */
async function holderBehind(door: string): Promise<string | undefined> {
  try {
    return await text(connect(door));
  } catch {
    return undefined;
  }
}

/** Some file systems have no doors: a folder there is guarded by nobody. */
const answerAt = (door: string): Promise<void> =>
  new Promise((done) => {
    createServer((socket) => socket.on('error', () => {}).end(`${process.pid}`))
      .on('error', () => done())
      .listen(door, done)
      .unref();
  });
