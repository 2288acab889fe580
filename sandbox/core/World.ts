import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { Accounts } from './Accounts';
import { follow } from './changes';
import { ErrorCode, Refusal } from './ErrorCode';
import { Moments } from './moments';
import { isMade, madeIds } from './origins';
import { Player } from './Player';
import { push } from './Session';
import { State } from './State';
import type { Store, Texts } from './Store';
import { Turns } from './Turns';

const AHEAD = 'clockAhead';

/** All that the server keeps: its players, and what belongs to nobody alone (see `worldPart`). */
export class World extends State {
  readonly accounts: Accounts;
  readonly moments: Moments;
  readonly turns = new Turns(this);
  /** One object for each, whoever asks for it, so that none saves what another has changed. */
  private readonly players = new Map<number, Player>();
  private readonly touched = new Set<State>();
  private news: (() => void)[] = [];
  /** When that happens which is being done. */
  private moment: number | undefined;
  /** Seconds by which the world is ahead of the machine's clock. */
  private ahead: number;

  constructor(
    readonly store: Store,
    private readonly clock: () => number,
    readonly log: (line: string) => void,
  ) {
    super();
    this.ahead = this.findPart(AHEAD, () => 0) ?? 0;
    this.accounts = new Accounts(this);
    this.moments = new Moments(this);
  }

  /** Epoch seconds. It stands still while something is done as a whole. */
  get now(): number {
    return this.moment ?? Math.floor(this.nowMs / 1000);
  }

  /** Milliseconds since the epoch; they always go on. */
  get nowMs(): number {
    return this.clock() + this.ahead * 1000;
  }

  /** Moves the clock on for good: it never goes back, or what is saved would lie in the future. */
  skipTime(seconds: number): void {
    const ahead = this.ahead + seconds;
    this.putPart(AHEAD, ahead);
    this.announce(() => {
      this.ahead = ahead;
    });
  }

  /** Somebody who plays here, or one of the made players (see `originOf`). */
  findPlayer(id = 0): Player {
    if (!isMade(id) && !this.accounts.has(id)) throw new Refusal(ErrorCode.NoSuchPlayer);
    const player = this.players.get(id) ?? new Player(id, this);
    this.players.set(id, player);
    return player;
  }

  /** Those whom a request names: however often it does so, each is looked up once. */
  findPlayers(ids: Iterable<number>): Player[] {
    return Array.from(new Set(ids), (id) => this.findPlayer(id));
  }

  /** Real and made players: rankings sort them. */
  get everybody(): Player[] {
    return [...madeIds, ...this.accounts.playerIds].map((id) => this.findPlayer(id));
  }

  get onlinePlayers(): Player[] {
    return [...this.players.values()].filter(({ client }) => client);
  }

  /**
   * Does something as a whole: whatever it touches is saved when it succeeds, and restored when it fails. What was due by
   * now happens first.
   */
  transact<T>(work: () => T): T {
    if (this.moment !== undefined) throw new Error('What is being done is one whole already');
    const { now } = this;
    this.moments.catchUp(now);
    return this.act(now, work);
  }

  /**
   * The same at a moment of its own. Within something else it is a whole by itself: what was done before is saved, and stays
   * when this fails.
   */
  act<T>(now: number, work: () => T): T {
    const outer = this.moment;
    this.moment = now;
    try {
      // Changes from outside count first.
      this.saveTouched();
      const result = work();
      follow(this);
      this.saveTouched();
      return result;
    } catch (error) {
      for (const state of this.touched) state.restore();
      this.touched.clear();
      this.news = [];
      if (error instanceof Refusal && error.tellPresent) this.act(now, error.tellPresent);
      throw error;
    } finally {
      this.moment = outer;
    }
  }

  /** Whoever is online and may have changed since the last save. */
  get touchedPlayers(): Player[] {
    return [...this.touched].filter((state): state is Player => state instanceof Player && !!state.client);
  }

  /** For what nobody waits for: a failure goes to the log. Gives whether there was none. */
  attempt(what: string, work: () => void): boolean {
    try {
      work();
      return true;
    } catch (error) {
      this.log(`${what} failed: ${error instanceof Error ? error.stack : error}`);
      return false;
    }
  }

  noteOpened(state: State): void {
    this.touched.add(state);
  }

  /** Tells as soon as what is being done has succeeded, before the answer to it. */
  announce(tell: () => void): void {
    if (this.moment === undefined) tell();
    else this.news.push(tell);
  }

  /** Whoever of them is online hears it. However many they are, it is encoded once. */
  tell<C extends MessageClass>(players: readonly Player[], messageClass: C, message: MessageOut<C>): void {
    this.announce(() => {
      const sessions = players.flatMap(({ client }) => client ?? []);
      if (sessions.length > 0) push(sessions, messageClass, message);
    });
  }

  /** The names of the parts that begin so. */
  partsOf(prefix: string): string[] {
    return [...new Set([...this.store.names, ...this.partNames])].filter((name) => name.startsWith(prefix));
  }

  protected override onOpen(): void {
    this.noteOpened(this);
  }

  protected override read(name: string): string | undefined {
    return this.store.load(name);
  }

  protected override toStore(changed: Texts): Texts {
    return changed;
  }

  private saveTouched(): void {
    const unsaved = new Map([...this.touched].flatMap((state) => [...state.unsaved]));
    if (unsaved.size > 0) this.store.save(unsaved);
    for (const state of this.touched) state.noteSaved();
    this.touched.clear();
    for (const tell of this.news.splice(0)) tell();
  }
}
