import { once } from 'node:events';
import { existsSync, mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join, resolve } from 'node:path';

/**
 * Locks a folder until this process ends. Returns the name of the process that already holds the lock, if there is one.
 * Plain JavaScript, because it also guards the installation of the packages that TypeScript needs.
 */
export async function lockFolder(folder) {
  mkdirSync(folder, { recursive: true });
  return process.platform === 'win32' ? lockWithPipe(folder) : lockWithSocket(folder);
}

/** Only one process can open a pipe with a given name. Windows closes it when the process ends. */
const lockWithPipe = async (folder) =>
  (await listenAt(join('\\\\?\\pipe', resolve(folder)))) ? undefined : 'Another process';

/**
 * Locks a folder with a socket. The socket file remains after its process has ended, so each process creates its socket
 * in a new folder and renames this folder to "holder". Renaming works only if "holder" is empty or missing, so only one
 * of several processes succeeds. Socket names are unique, so removing the socket of a dead process can't remove another
 * one.
 */
async function lockWithSocket(folder) {
  const holder = join(folder, 'holder');
  for (const name of existsSync(holder) ? readdirSync(holder) : []) {
    const socket = join(holder, name);
    if (await isOpen(socket)) return `Process ${name.split('-')[0]}`;
    rmSync(socket, { force: true });
  }
  const ownFolder = mkdtempSync(`${holder}-`);
  // Some file systems don't support sockets. Folders there aren't protected.
  await listenAt(join(ownFolder, `${process.pid}${ownFolder.slice(-7)}`));
  try {
    renameSync(ownFolder, holder);
    return undefined;
  } catch (error) {
    rmSync(ownFolder, { recursive: true });
    if (!['ENOTEMPTY', 'EEXIST'].includes(error.code)) throw error;
    return lockWithSocket(folder);
  }
}

/** Whether a process listens on the socket. A paused process counts, too. */
async function isOpen(socket) {
  const connection = connect(socket);
  try {
    await once(connection, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    connection.destroy();
  }
}

async function listenAt(path) {
  const server = createServer((connection) => connection.destroy());
  try {
    await once(server.listen(path).unref(), 'listening');
    return true;
  } catch {
    return false;
  }
}
