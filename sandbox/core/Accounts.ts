import { randomUUID } from 'node:crypto';
import { FIRST_PLAYER } from '#proxy/PlayerInfoProto';
import { idOfFile } from './Player';
import { worldPart } from './State';
import type { World } from './World';

const saved = worldPart('accounts', ({ now, store }) => ({
  /** When the server opened, in epoch seconds. */
  openDt: now,
  /** All players have higher ids. */
  idsStart: FIRST_PLAYER,
  /** Where the list was damaged, its players are still there: nobody else gets their ids. */
  lastPlayerId: Array.from(store.names, idOfFile).reduce((last, id) => Math.max(last, id), FIRST_PLAYER),
  /** Player ids by server and account. */
  players: {} as Record<string, number>,
}));

/** Which player an account has on which server, and who may sign in at the game server. */
export class Accounts {
  private readonly sessionKeys = new Map<number, string>();
  /** Servers by player: accounts are found by their name. */
  private readonly servers = new Map<number, number>();

  constructor(private readonly world: World) {}

  get openDt(): number {
    return saved(this.world).openDt;
  }

  find(serverId: number, username: string): number | undefined {
    return saved(this.world).players[`${serverId}/${username}`];
  }

  get playerIds(): number[] {
    return Object.values(saved(this.world).players);
  }

  /** The server on which somebody plays. */
  serverOf(playerId: number): number {
    let server = this.servers.get(playerId);
    if (server === undefined) {
      for (const [key, id] of Object.entries(saved(this.world).players)) this.servers.set(id, Number.parseInt(key, 10));
      server = this.servers.get(playerId) ?? 0;
    }
    return server;
  }

  /** Whether somebody plays under the id. */
  has(playerId: number): boolean {
    const { idsStart, lastPlayerId } = saved(this.world);
    return playerId > idsStart && playerId <= lastPlayerId;
  }

  /** Gives the first player the next id. Does nothing if there are players already. */
  startIdsAt(id: number): void {
    const accounts = saved(this.world);
    if (accounts.lastPlayerId === accounts.idsStart) accounts.idsStart = accounts.lastPlayerId = id;
  }

  add(serverId: number, username: string): number {
    const accounts = saved(this.world);
    const id = ++accounts.lastPlayerId;
    accounts.players[`${serverId}/${username}`] = id;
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
