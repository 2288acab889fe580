import type { Player } from './Player';
import type { World } from './World';

/** Milliseconds of work at a time. Requests are answered in between. */
const SLICE = 30;

/**
 * Queue of work for all online players, such as the change of day. It is spread over time, so that requests don't have
 * to wait until all players are done.
 */
export class OnlinePlayerQueue {
  private readonly waiting = new Map<Player, (() => void)[]>();

  constructor(private readonly world: World) {}

  /**
   * Queues `run` for every online player. Each run is a transaction of its own, at the time it runs. Players whose
   * session has ended are skipped.
   */
  add(what: string, run: (player: Player) => void): void {
    const { world } = this;
    for (const player of world.onlinePlayers) {
      const { client } = player;
      const turns = this.waiting.get(player) ?? [];
      this.waiting.set(player, turns);
      turns.push(() => {
        if (player.client === client) world.runLogged(what, () => world.transactAt(world.now, () => run(player)));
      });
    }
  }

  /** Runs the player's queued work. Called before each request of the player. */
  runFor(player: Player): void {
    const turns = this.waiting.get(player) ?? [];
    this.waiting.delete(player);
    for (const turn of turns) turn();
  }

  /** Runs queued work for a short time. Has to be called often. */
  runPending(): void {
    const end = this.world.nowMs + SLICE;
    for (const player of this.waiting.keys()) {
      this.runFor(player);
      if (this.world.nowMs > end) return;
    }
  }
}
