import type { Player } from './Player';
import type { World } from './World';

/** Maximum number of milliseconds for which queued work runs at a time. Requests are answered in between. */
const TIME_SLICE = 30;

/**
 * Queue of work for all online players, such as the change of day. It is spread over time, so that requests don't have
 * to wait until all players are done.
 */
export class OnlinePlayerQueue {
  private readonly pending = new Map<Player, (() => void)[]>();

  constructor(private readonly world: World) {}

  /**
   * Queues a call of `run` for every online player. Each call is a separate transaction. Players whose session ends
   * before their call are skipped.
   */
  add(label: string, run: (player: Player) => void): void {
    const { world } = this;
    for (const player of world.onlinePlayers) {
      const { client } = player;
      const tasks = this.pending.get(player) ?? [];
      this.pending.set(player, tasks);
      tasks.push(() => {
        if (player.client === client)
          world.runAndLogErrors(label, () => world.transactAt(world.now, () => run(player)));
      });
    }
  }

  /** Runs the player's queued work. Called before each request of the player. */
  runFor(player: Player): void {
    const tasks = this.pending.get(player) ?? [];
    this.pending.delete(player);
    for (const task of tasks) task();
  }

  /** Runs queued work for a short time. Has to be called often. */
  runPending(): void {
    const deadline = this.world.nowMs + TIME_SLICE;
    for (const player of this.pending.keys()) {
      this.runFor(player);
      if (this.world.nowMs > deadline) return;
    }
  }
}
