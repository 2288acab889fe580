import { existsSync, mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { claimFolder } from '#sandbox/core/claimFolder';

/** Each port has a folder here, in which its players live. */
export const playersFolder = 'players';

/** Where they lived before, in the order of starts. */
const CACHE = '.cache';

/** Takes the folder of a port for as long as the process lives, or says who has it. */
export async function takePlayers(folder: string): Promise<string | undefined> {
  for (const name of existsSync(CACHE) ? readdirSync(CACHE) : []) {
    const [isOld, place = 1] = name.match(/^players(?:-(\d+))?$/) ?? [];
    // Port 5300 mostly came first, and next 5400, which the README names.
    const [old, home] = [`${CACHE}/${name}`, `${playersFolder}/${5200 + 100 * Number(place)}`];
    if (!isOld || existsSync(home)) continue;
    const holder = await claimFolder(old);
    if (holder && home === folder) return holder;
    if (holder) continue;
    mkdirSync(playersFolder, { recursive: true });
    renameSync(old, home);
    rmSync(`${home}/holder`, { recursive: true });
    console.log(`The players in ${old} live in ${home} now.`);
  }
  return claimFolder(folder);
}
