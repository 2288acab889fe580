import { existsSync, mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { claimFolder } from './claimFolder.mjs';

/** Each port has a folder here, in which its players live. */
export const playersFolder = 'players';

/** Where older versions kept players: in "players" for the first server that ran at a time, in "players-2" for the second. */
const OLD_PLACE = '.cache';

/** Reserves the players of a port until this process ends. Returns their folder, or throws if another process has them. */
export async function takePlayers(port: number): Promise<string> {
  await moveOldPlayers(port);
  const folder = `${playersFolder}/${port}`;
  const holder = await claimFolder(folder);
  if (holder) throw new Error(`${holder} has the players of port ${port}: set PORT to another one.`);
  return folder;
}

async function moveOldPlayers(port: number): Promise<void> {
  const taken = list(playersFolder);
  const old = list(OLD_PLACE).filter((name) => /^players(-\d+)?$/.test(name));
  for (const name of old) {
    // Port 5300 mostly started first, and then 5400, which README names.
    let home = taken.length === 0 && old.length === 1 ? port : 5200 + 100 * Number(name.split('-')[1] ?? 1);
    while (taken.includes(`${home}`)) home += 100;
    taken.push(`${home}`);
    await move(`${OLD_PLACE}/${name}`, `${playersFolder}/${home}`);
  }
}

async function move(old: string, home: string): Promise<void> {
  const holder = await claimFolder(old);
  if (holder) throw new Error(`${holder} runs an older version with the players in ${old}: end that first.`);
  mkdirSync(playersFolder, { recursive: true });
  renameSync(old, home);
  // Windows has no such folder.
  rmSync(`${home}/holder`, { recursive: true, force: true });
  console.log(`The players in ${old} live in ${home} now.`);
}

const list = (folder: string): string[] => (existsSync(folder) ? readdirSync(folder) : []);
