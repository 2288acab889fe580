import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import type { Store } from './Store';

/** Whoever can send the player a message that nobody asked for. */
interface Pusher {
  push<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void;
}

/** One player's saved state. Each feature has a part of it: see `statePart`. */
export class Player {
  private parts: Record<string, unknown>;
  private saved: string;
  private news: ((client: Pusher) => void)[] = [];

  constructor(
    readonly id: number,
    private readonly store: Store,
    private readonly clock: () => number,
  ) {
    this.saved = store.load(this.name) ?? '{}';
    this.parts = JSON.parse(this.saved);
  }

  /** The server's time in epoch seconds. */
  get now(): number {
    return Math.floor(this.clock() / 1000);
  }

  part<T>(name: string, start: () => T): T {
    if (!Object.hasOwn(this.parts, name)) this.parts[name] = start();
    return this.parts[name] as T;
  }

  /** The client hears it just before the answer to the request that brings it about. */
  tell<C extends MessageClass>(messageClass: C, message: MessageOut<C>): void {
    this.news.push((client) => client.push(messageClass, message));
  }

  sendNews(client: Pusher): void {
    for (const send of this.news.splice(0)) send(client);
  }

  save(): void {
    const text = JSON.stringify(this.parts);
    if (text === this.saved) return;
    this.store.save(this.name, text);
    this.saved = text;
  }

  /** Takes back everything since the last save. */
  restore(): void {
    this.parts = JSON.parse(this.saved);
    this.news = [];
  }

  private get name(): string {
    return `player-${this.id}`;
  }
}

/**
 * Declares a feature's part of the state: `const bag = statePart('bag', () => ({ items: {} }))`, then `bag(player).items`.
 * It is made when it is first asked for, so that players from before the feature get it too. Nothing may hold on to it
 * beyond a request.
 */
export function statePart<T>(name: string, start: (player: Player) => T): (player: Player) => T {
  return (player) => player.part(name, () => start(player));
}
