import type { Player } from './Player';
import type { World } from './World';

type Step = (player: Player) => void;

const steps: Step[] = [];
const seen = new WeakMap<Player, number>();

/**
 * Features hear once of whoever is online and has changed by a request or a moment, however many changes it brought: what
 * they tell him then comes before the answer.
 */
export const onChange = (run: Step): void => void steps.push(run);

/** Only for the world, before it saves what was done. A step that fails costs the others nothing. */
export function follow(world: World): void {
  for (const player of world.touchedPlayers) {
    const { version } = player;
    if (seen.get(player) === version) continue;
    seen.set(player, version);
    for (const run of steps) world.attempt('What follows from a change', () => run(player));
  }
}
