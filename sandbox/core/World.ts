import type { MessageClass, MessageOut } from '#extension/socket/ProtoModule';
import { Accounts } from './Accounts';
import { JobScheduler } from './JobScheduler';
import { OnlinePlayerQueue } from './OnlinePlayerQueue';
import { Player } from './Player';
import { runChangeListeners } from './playerChanges';
import { ErrorCode, RequestError } from './RequestError';
import { isRobot, robotIds } from './robots';
import { pushNow } from './Session';
import { State } from './State';
import type { Store, Texts } from './Store';

const CLOCK_OFFSET_PART = 'clockAhead';

/** Everything that the server stores: its players, and state that belongs to no single player (see `worldState`). */
export class World extends State {
  readonly accounts: Accounts;
  readonly jobs: JobScheduler;
  readonly playerQueue = new OnlinePlayerQueue(this);
  /** One object per player, by id. A second object for the same player would overwrite the changes of the first one. */
  private readonly players = new Map<number, Player>();
  private readonly touchedStates = new Set<State>();
  private commitCallbacks: (() => void)[] = [];
  /** Time of the running transaction, in epoch seconds, or undefined if no transaction is running. */
  private transactionTime: number | undefined;
  /** Seconds by which the world is ahead of the machine's clock. */
  private clockOffset: number;

  constructor(
    readonly store: Store,
    private readonly clock: () => number,
    readonly log: (line: string) => void,
  ) {
    super();
    this.clockOffset = this.findPart(CLOCK_OFFSET_PART, () => 0) ?? 0;
    this.accounts = new Accounts(this);
    this.jobs = new JobScheduler(this);
  }

  /** Current time in epoch seconds. It doesn't change during a transaction. */
  get now(): number {
    return this.transactionTime ?? Math.floor(this.nowMs / 1000);
  }

  /** Current time in epoch milliseconds. Unlike `now`, it also advances during a transaction. */
  get nowMs(): number {
    return this.clock() + this.clockOffset * 1000;
  }

  /** Moves the clock forward permanently. It can't be moved back, because saved times would then be in the future. */
  skipTime(seconds: number): void {
    const newOffset = this.clockOffset + seconds;
    this.putPart(CLOCK_OFFSET_PART, newOffset);
    this.afterCommit(() => {
      this.clockOffset = newOffset;
    });
  }

  /** Returns a real player or a robot (see `initialStateOf`). Throws a request error if the id is unknown. */
  findPlayer(id = 0): Player {
    if (!isRobot(id) && !this.accounts.hasPlayer(id)) throw new RequestError(ErrorCode.NoSuchPlayer);
    const player = this.players.get(id) ?? new Player(id, this);
    this.players.set(id, player);
    return player;
  }

  /** Returns the players whose ids are in a request. Each of them is looked up once, even if an id is repeated. */
  findPlayers(ids: Iterable<number>): Player[] {
    return Array.from(new Set(ids), (id) => this.findPlayer(id));
  }

  /** All real players and robots, for example for rankings. */
  get allPlayers(): Player[] {
    return [...robotIds, ...this.accounts.playerIds].map((id) => this.findPlayer(id));
  }

  get onlinePlayers(): Player[] {
    return [...this.players.values()].filter(({ client }) => client);
  }

  /**
   * Runs `work` as a transaction: its changes are saved if it succeeds, and undone if it fails. Jobs that are due run
   * first.
   */
  transact<T>(work: () => T): T {
    if (this.transactionTime !== undefined) throw new Error('A transaction is already running');
    const { now } = this;
    this.jobs.runDueJobs(now);
    return this.transactAt(now, work);
  }

  /**
   * Runs `work` as a transaction at the given time. If another transaction is running, the changes of that transaction
   * are saved first, so that they stay even if `work` fails.
   */
  transactAt<T>(now: number, work: () => T): T {
    const outerTime = this.transactionTime;
    this.transactionTime = now;
    try {
      // Saves changes that were made before `work`, so that they stay if it fails.
      this.saveTouchedStates();
      const result = work();
      runChangeListeners(this);
      this.saveTouchedStates();
      return result;
    } catch (error) {
      for (const state of this.touchedStates) state.restore();
      this.touchedStates.clear();
      this.commitCallbacks = [];
      if (error instanceof RequestError && error.pushState) this.transactAt(now, error.pushState);
      throw error;
    } finally {
      this.transactionTime = outerTime;
    }
  }

  /** Online players who may have changed since the last save. */
  get changedPlayers(): Player[] {
    return [...this.touchedStates].filter((state): state is Player => state instanceof Player && !!state.client);
  }

  /** Runs work that no request waits for, and logs its errors. Returns whether it succeeded. */
  runAndLogErrors(label: string, work: () => void): boolean {
    try {
      work();
      return true;
    } catch (error) {
      this.log(`${label} failed: ${error instanceof Error ? error.stack : error}`);
      return false;
    }
  }

  trackState(state: State): void {
    this.touchedStates.add(state);
  }

  /** Calls a function as soon as the running transaction has succeeded, before its request is answered. */
  afterCommit(callback: () => void): void {
    if (this.transactionTime === undefined) callback();
    else this.commitCallbacks.push(callback);
  }

  /** Sends a message to those of the given players who are online. The message is encoded only once. */
  push<C extends MessageClass>(players: readonly Player[], messageClass: C, message: MessageOut<C>): void {
    this.afterCommit(() => {
      const sessions = players.flatMap(({ client }) => client ?? []);
      if (sessions.length > 0) pushNow(sessions, messageClass, message);
    });
  }

  /** Names of all parts that begin with `prefix`. */
  partNamesWithPrefix(prefix: string): string[] {
    return [...new Set([...this.store.names, ...this.partNames])].filter((name) => name.startsWith(prefix));
  }

  protected override onOpen(): void {
    this.trackState(this);
  }

  protected override readText(name: string): string | undefined {
    return this.store.load(name);
  }

  protected override toStoredTexts(changed: Texts): Texts {
    return changed;
  }

  private saveTouchedStates(): void {
    const unsaved = new Map([...this.touchedStates].flatMap((state) => [...state.unsaved]));
    if (unsaved.size > 0) this.store.save(unsaved);
    for (const state of this.touchedStates) state.markSaved();
    this.touchedStates.clear();
    for (const callback of this.commitCallbacks.splice(0)) callback();
  }
}
