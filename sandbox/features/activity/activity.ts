import { ActivityRowsLO } from '#config/tables/server';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { type CalendarLine, lineOf } from '#rules/activities/calendar';
import type { Run } from '#rules/activities/runs';
import type { AnswerOf, ConfigOf, ContentOf, DataOf } from '#rules/activities/types';
import type { Sums } from '#sandbox/common/deeds';
import type { Cost, Reward, Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import type { Entry } from './offers';

/** A player's part in a run of an activity. */
export interface PlayerRun<S = object, D = object> extends Run {
  /** The day of the run: the first one is day 1. */
  readonly day: number;
  /** What it keeps until the run is over, and until the day is. */
  readonly state: S;
  readonly today: D;
  /** The sums of its start, for `progressOf`, of the deeds that its tasks ask for. */
  readonly sums: Sums;
}

/** What the client says beside the code, as JSON. */
export type Args = Readonly<Record<string, unknown>>;

interface Result<C> {
  readonly clientReward?: Reward;
  readonly clientCost?: Cost;
  readonly info?: AnswerOf<C>;
}

/** The server's side of an activity. */
export interface Rules<C extends Code = Code, S = object, D = object> {
  readonly code: C;
  /** For whom a run begins; it goes on for whoever is in it. For all, unless it says something else. */
  isFor?(player: Player): boolean;
  /** What a run begins with, and each of its days. */
  readonly state?: (player: Player) => S;
  readonly today?: (player: Player) => D;
  /** What the client reads of the activity itself: its rows in `ActivityRowsLO`, unless it says something else. */
  readonly config?: ConfigOf<C> | ((player: Player) => ConfigOf<C>);
  readonly content?: (player: Player) => ContentOf<C>;
  /** What it reads of the player. It is told whenever that changes. */
  dataOf(player: Player, run: PlayerRun<S, D>): DataOf<C>;
  /** The player has opened its page. */
  look?(player: Player, run: PlayerRun<S, D>): void;
  /** What its page asks for beside that. */
  detail?(player: Player): unknown;
  /** Gives what the player gets, or refuses. */
  claim?(player: Player, run: PlayerRun<S, D>, args: Args): readonly Triple[];
  /** All else that a player does in it. */
  operate?(player: Player, run: PlayerRun<S, D>, args: Args): Result<C>;
  /** What it sells, swaps or gives away. Without `claim` and `operate` that is what the client asks for by them. */
  offers?(player: Player, run: PlayerRun<S, D>): readonly Entry[];
  /** What the player had earned in a run, and not taken: it comes by mail. */
  settle?(player: Player, run: PlayerRun<S, D>): readonly Triple[];
  /** The kind of that mail, for one with words of its own. */
  readonly mail?: Mail;
  /** What was begun in time may be finished later: a run waits for it, up to an hour. */
  isUnfinished?(run: PlayerRun<S, D>): boolean;
}

export interface Activity extends Rules {
  readonly line: CalendarLine;
}

const known = new Map<Code, Activity>();

/**
 * Declares an activity, in a file of `sandbox/activities/`. The calendar says when it runs, and the framework keeps the state
 * of each player's run:
 *
 *     activity({
 *       code: Code.DailyLogin,
 *       config: DAYS,
 *       state: () => ({ taken: [] as number[] }),
 *       dataOf: (_player, { day, state }) => ({ day, taken: state.taken }),
 *       claim(_player, { day, state }, { id }) { … },
 *     });
 */
export function activity<C extends Code, S = object, D = object>(rules: Rules<C, S, D>): void {
  const line = lineOf(rules.code);
  if (!line) throw new Error(`The calendar has no line for the activity ${rules.code}`);
  if (known.has(rules.code)) throw new Error(`There are two activities ${rules.code}`);
  // Each gets back only the state that it made itself.
  known.set(rules.code, { ...rules, line } as unknown as Activity);
}

/** Its rows in the table. */
export const rowsOf = <C extends Code>(code: C): ConfigOf<C> => ActivityRowsLO.get(code)?.config as ConfigOf<C>;

export const contentOf = <C extends Code>(code: C): ContentOf<C> => ActivityRowsLO.get(code)?.content as ContentOf<C>;

/** What an activity says of itself to a player. */
export const rowsFor = (player: Player, { code, config = rowsOf(code), content }: Activity) => ({
  config: typeof config === 'function' ? config(player) : config,
  content: content ? content(player) : contentOf(code),
});

export const activities = (): Iterable<Activity> => known.values();

export const findActivity = (code: Code): Activity | undefined => known.get(code);
