import type { Player } from './Player';
import type { World } from './World';

type Step = (player: Player) => void;

const steps: Step[] = [];
const seen = new WeakMap<Player, number>();

/**
 * Registers a function that is called for each online player whom a request or a job has changed: once, even after many
 * changes. Its pushes are sent before the answer.
 */
export const onPlayerChange = (run: Step): void => void steps.push(run);

/**
 * Calls the functions of `onPlayerChange` for all changed players. Only `World` calls this, before it saves. If one
 * function fails, the others still run.
 */
export function follow(world: World): void {
  for (const player of world.changedPlayers) {
    const { version } = player;
    if (seen.get(player) === version) continue;
    seen.set(player, version);
    for (const run of steps) world.runLogged('An onPlayerChange function', () => run(player));
  }
}
