import { Accounts } from './Accounts';
import { ErrorCode, Refusal } from './ErrorCode';
import { isMade, madeIds } from './origins';
import { Player } from './Player';
import { State } from './State';
import type { Store } from './Store';

/** All that the server keeps: its players, and what belongs to nobody alone (see `worldPart`). */
export class World extends State {
  readonly accounts: Accounts;
  /** One object for each, whoever asks for it, so that none saves what another has changed. */
  private readonly players = new Map<number, Player>();
  private readonly touched = new Set<State>();
  private news: (() => void)[] = [];

  constructor(
    readonly store: Store,
    private readonly clock: () => number,
  ) {
    super();
    this.accounts = new Accounts(this);
  }

  /** Epoch seconds. */
  get now(): number {
    return Math.floor(this.clock() / 1000);
  }

  /** Somebody who plays here, or one of the made players (see `originOf`). */
  findPlayer(id = 0): Player {
    if (!isMade(id) && !this.accounts.has(id)) throw new Refusal(ErrorCode.NoSuchPlayer);
    const player = this.players.get(id) ?? new Player(id, this);
    this.players.set(id, player);
    return player;
  }

  /** Real and made players: rankings sort them. */
  get everybody(): Player[] {
    return [...madeIds, ...this.accounts.playerIds].map((id) => this.findPlayer(id));
  }

  get onlinePlayers(): Player[] {
    return [...this.players.values()].filter(({ client }) => client);
  }

  /** Does something as a whole: whatever it touches is saved when it succeeds, and restored when it fails. */
  transact<T>(work: () => T): T {
    try {
      // Changes from outside of any request count first.
      this.saveTouched();
      const result = work();
      this.saveTouched();
      return result;
    } catch (error) {
      for (const state of this.touched) state.restore();
      this.touched.clear();
      this.news = [];
      throw error;
    }
  }

  noteOpened(state: State): void {
    this.touched.add(state);
  }

  announce(tell: () => void): void {
    this.news.push(tell);
  }

  protected override onOpen(): void {
    this.noteOpened(this);
  }

  protected override read(name: string): string | undefined {
    return this.store.load(name);
  }

  protected override write(changed: ReadonlyMap<string, string>): void {
    for (const [name, text] of changed) this.store.save(name, text);
  }

  private saveTouched(): void {
    for (const state of this.touched) state.save();
    this.touched.clear();
    for (const tell of this.news.splice(0)) tell();
  }
}
