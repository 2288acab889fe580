import { once } from 'node:events';
import { existsSync, mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join, resolve } from 'node:path';

/** Takes the folder for as long as the process lives, or says who has it: two servers in one folder would lose players. */
export async function claimFolder(folder: string): Promise<string | undefined> {
  mkdirSync(folder, { recursive: true });
  return process.platform === 'win32' ? takePipe(folder) : takeDoor(folder);
}

/** There is one pipe of a name, and it ends with its process. */
const takePipe = async (folder: string): Promise<string | undefined> =>
  (await listenAt(join('\\\\?\\pipe', resolve(folder)))) ? undefined : 'Another process';

/**
 * The same where a socket outlasts its process, as a file. Each comes in a folder of its own, which can only take the place of
 * an empty one: so one of many gets in. No two sockets have the same name, so whoever clears away a dead one hits no other.
 */
async function takeDoor(folder: string): Promise<string | undefined> {
  const door = join(folder, 'holder');
  for (const name of existsSync(door) ? readdirSync(door) : []) {
    const socket = join(door, name);
    if (await isOpen(socket)) return `Process ${name.split('-')[0]}`;
    rmSync(socket, { force: true });
  }
  const own = mkdtempSync(`${door}-`);
  // Some file systems have no sockets: a folder there is guarded by nobody.
  await listenAt(join(own, `${process.pid}${own.slice(-7)}`));
  try {
    renameSync(own, door);
    return undefined;
  } catch (error) {
    rmSync(own, { recursive: true });
    if (!['ENOTEMPTY', 'EEXIST'].includes((error as NodeJS.ErrnoException).code ?? '')) throw error;
    return takeDoor(folder);
  }
}

/** That of a paused process is, too. */
async function isOpen(socket: string): Promise<boolean> {
  const line = connect(socket);
  try {
    await once(line, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    line.destroy();
  }
}

async function listenAt(path: string): Promise<boolean> {
  try {
    await once(
      createServer((line) => line.destroy())
        .listen(path)
        .unref(),
      'listening',
    );
    return true;
  } catch {
    return false;
  }
}
