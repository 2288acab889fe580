import { existsSync, mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { lockFolder } from './lockFolder.mjs';

/** Folder with the saved players. Each port has a subfolder. */
export const playersFolder = 'players';

/**
 * Folder in which older versions kept players: those of the first running server in "players", those of the second in
 * "players-2".
 */
const OLD_PLACE = '.cache';

/**
 * Locks the players' folder of a port until this process ends. Returns the folder, or throws if another process has
 * locked it.
 */
export async function lockPlayersFolder(port: number): Promise<string> {
  await moveOldPlayers(port);
  const folder = `${playersFolder}/${port}`;
  const holder = await lockFolder(folder);
  if (holder) throw new Error(`${holder} already uses the saved players of port ${port}. Set PORT to another port.`);
  return folder;
}

async function moveOldPlayers(port: number): Promise<void> {
  const taken = list(playersFolder);
  const old = list(OLD_PLACE).filter((name) => /^players(-\d+)?$/.test(name));
  for (const name of old) {
    // Guesses the port that the old players belong to: usually 5300 for the first server, and 5400, the example in the
    // README, for the second.
    let home = taken.length === 0 && old.length === 1 ? port : 5200 + 100 * Number(name.split('-')[1] ?? 1);
    while (taken.includes(`${home}`)) home += 100;
    taken.push(`${home}`);
    await move(`${OLD_PLACE}/${name}`, `${playersFolder}/${home}`);
  }
}

async function move(old: string, home: string): Promise<void> {
  const holder = await lockFolder(old);
  if (holder) throw new Error(`${holder} runs an older version, which uses the saved players in ${old}. Stop it first.`);
  mkdirSync(playersFolder, { recursive: true });
  renameSync(old, home);
  // Removes the old lock. It doesn't exist on Windows.
  rmSync(`${home}/holder`, { recursive: true, force: true });
  console.log(`Moved the saved players from ${old} to ${home}.`);
}

const list = (folder: string): string[] => (existsSync(folder) ? readdirSync(folder) : []);
