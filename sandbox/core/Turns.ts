import type { Player } from './Player';
import type { World } from './World';

/** Milliseconds; between two slices requests are answered. */
const SLICE = 30;

/** What a moment brings to everybody who is online. It comes to one player after another, so that nobody waits for all of them. */
export class Turns {
  private readonly waiting = new Map<Player, (() => void)[]>();

  constructor(private readonly world: World) {}

  /** Each run counts as a whole or not at all, at the time of its turn: for no player it ever goes back. Whoever leaves before is left out. */
  add(what: string, run: (player: Player) => void): void {
    const { world } = this;
    for (const player of world.onlinePlayers) {
      const { client } = player;
      const turns = this.waiting.get(player) ?? [];
      this.waiting.set(player, turns);
      turns.push(() => {
        if (player.client === client) world.attempt(what, () => world.act(world.now, () => run(player)));
      });
    }
  }

  /** The player's own have to come before whatever he does next. */
  take(player: Player): void {
    const turns = this.waiting.get(player) ?? [];
    this.waiting.delete(player);
    for (const turn of turns) turn();
  }

  /** To be called often: the next ones have their turn. */
  goOn(): void {
    const end = this.world.nowMs + SLICE;
    for (const player of this.waiting.keys()) {
      this.take(player);
      if (this.world.nowMs > end) return;
    }
  }
}
