import type { Player } from './Player';
import type { World } from './World';

type ChangeListener = (player: Player) => void;

const listeners: ChangeListener[] = [];
const handledVersions = new WeakMap<Player, number>();

/**
 * Registers a function that is called when a request or a job has changed an online player. It is called once for each
 * changed player, even after many changes. Its pushes are sent before the answer.
 */
export const onPlayerChange = (listener: ChangeListener): void => void listeners.push(listener);

/**
 * Calls the functions of `onPlayerChange` for all changed players. Only `World` calls this, before it saves. If one
 * function fails, the others still run.
 */
export function runChangeListeners(world: World): void {
  for (const player of world.changedPlayers) {
    const { version } = player;
    if (handledVersions.get(player) === version) continue;
    handledVersions.set(player, version);
    for (const listener of listeners) world.runAndLogErrors('An onPlayerChange function', () => listener(player));
  }
}
