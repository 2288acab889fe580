import { randomUUID } from 'node:crypto';
import type { Store } from './Store';

interface Saved {
  /** When the server opened, in epoch seconds. */
  openDt: number;
  lastPlayerId: number;
  /** Player ids by server and account. */
  players: Record<string, number>;
}

/** Ids up to this one belong to robots. */
export const LAST_ROBOT = 100_000;

/** Which player an account has on which server, and who may sign in at the game server. */
export class Accounts {
  private readonly saved: Saved;
  private readonly sessionKeys = new Map<number, string>();

  constructor(
    private readonly store: Store,
    now: number,
  ) {
    const text = store.load('accounts');
    this.saved = text ? JSON.parse(text) : { openDt: now, lastPlayerId: LAST_ROBOT, players: {} };
  }

  get openDt(): number {
    return this.saved.openDt;
  }

  find(serverId: number, username: string): number | undefined {
    return this.saved.players[`${serverId}/${username}`];
  }

  /** Whether somebody plays under the id. */
  has(playerId: number): boolean {
    return playerId > LAST_ROBOT && playerId <= this.saved.lastPlayerId;
  }

  add(serverId: number, username: string): number {
    const id = ++this.saved.lastPlayerId;
    this.saved.players[`${serverId}/${username}`] = id;
    this.store.save('accounts', JSON.stringify(this.saved));
    return id;
  }

  /** The key lives until the next login, or the server's end. */
  giveSessionKey(playerId: number): string {
    const key = randomUUID();
    this.sessionKeys.set(playerId, key);
    return key;
  }

  isSessionKey(playerId: number, key: string): boolean {
    return this.sessionKeys.get(playerId) === key;
  }
}
