import { existsSync, mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { lockFolder } from './lockFolder.mjs';

/** Folder with the saved players. Each port has a subfolder. */
export const PLAYERS_FOLDER = 'players';

/**
 * Folder in which older versions kept players: those of the first running server in "players", those of the second in
 * "players-2".
 */
const OLD_PLAYERS_PARENT = '.cache';

/**
 * Locks the players' folder of a port until this process ends. Returns the folder, or throws if another process has
 * locked it.
 */
export async function lockPlayersFolder(port: number): Promise<string> {
  await moveOldPlayers(port);
  const folder = `${PLAYERS_FOLDER}/${port}`;
  const lockHolder = await lockFolder(folder);
  if (lockHolder)
    throw new Error(`${lockHolder} already uses the saved players of port ${port}. Set PORT to another port.`);
  return folder;
}

async function moveOldPlayers(port: number): Promise<void> {
  const usedPorts = listFolder(PLAYERS_FOLDER);
  const oldFolders = listFolder(OLD_PLAYERS_PARENT).filter((name) => /^players(-\d+)?$/.test(name));
  for (const name of oldFolders) {
    // Guesses the port that the old players belong to: usually 5300 for the first server, and 5400, the example in the
    // README, for the second.
    let newPort =
      usedPorts.length === 0 && oldFolders.length === 1 ? port : 5200 + 100 * Number(name.split('-')[1] ?? 1);
    while (usedPorts.includes(`${newPort}`)) newPort += 100;
    usedPorts.push(`${newPort}`);
    await movePlayers(`${OLD_PLAYERS_PARENT}/${name}`, `${PLAYERS_FOLDER}/${newPort}`);
  }
}

async function movePlayers(oldFolder: string, newFolder: string): Promise<void> {
  const lockHolder = await lockFolder(oldFolder);
  if (lockHolder)
    throw new Error(
      `${lockHolder} runs an older version, which uses the saved players in ${oldFolder}. Stop it first.`,
    );
  mkdirSync(PLAYERS_FOLDER, { recursive: true });
  renameSync(oldFolder, newFolder);
  // Removes the lock of the older version, which was moved together with the players. It doesn't exist on Windows.
  rmSync(`${newFolder}/holder`, { recursive: true, force: true });
  console.log(`Moved the saved players from ${oldFolder} to ${newFolder}.`);
}

const listFolder = (folder: string): string[] => (existsSync(folder) ? readdirSync(folder) : []);
