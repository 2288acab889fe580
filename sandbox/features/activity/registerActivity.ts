import { ActivityRowsLO } from '#config/tables/server';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { type CalendarEntry, calendarEntryOf } from '#rules/activities/calendar';
import type { ActivityRun } from '#rules/activities/runs';
import type { AnswerOf, ConfigOf, ContentOf, DataOf } from '#rules/activities/types';
import type { ProgressCounts } from '#sandbox/common/taskProgress';
import type { Cost, EntityTriple, Reward } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import type { ActivityOffer } from './offers';

/** A run of an activity, and the state of one player in this run. */
export interface PlayerRun<S = object, D = object> extends ActivityRun {
  /** Number of the current day in the run. The first day is 1. */
  readonly day: number;
  /** State that the player keeps until the run ends. */
  readonly state: S;
  /** State that starts again each day. */
  readonly today: D;
  /** Task counters at the start of the run, for `progressOf`. Contains only those that the activity's tasks use. */
  readonly sums: ProgressCounts;
}

/** Arguments of a request, sent by the client as JSON. */
export type RequestArgs = Readonly<Record<string, unknown>>;

interface OperationResult<C> {
  readonly clientReward?: Reward;
  readonly clientCost?: Cost;
  readonly info?: AnswerOf<C>;
}

/** Rules of an activity on the server. */
export interface ActivityRules<C extends Code = Code, S = object, D = object> {
  readonly code: C;
  /**
   * Whether a run of the activity can start for the player. A run that has already started continues even if this
   * changes. If this function is missing, runs start for all players.
   */
  isFor?(player: Player): boolean;
  /** Returns the player's initial state in a run. */
  readonly state?: (player: Player) => S;
  /** Returns the player's initial state of each day. */
  readonly today?: (player: Player) => D;
  /** Configuration for the client. By default, the activity's rows in `ActivityRowsLO`. */
  readonly config?: ConfigOf<C> | ((player: Player) => ConfigOf<C>);
  readonly content?: (player: Player) => ContentOf<C>;
  /** Returns the player's data for the client. It is pushed whenever it changes. */
  dataOf(player: Player, run: PlayerRun<S, D>): DataOf<C>;
  /** Called when the player has opened the activity's page. */
  onPageOpened?(player: Player, run: PlayerRun<S, D>): void;
  /** Returns further data, which the activity's page requests separately. */
  detail?(player: Player): unknown;
  /** Handles the player's claim of a reward. Returns the rewards to pay, or throws a request error. */
  claim?(player: Player, run: PlayerRun<S, D>, args: RequestArgs): readonly EntityTriple[];
  /** Handles all other actions of the player in the activity. */
  operate?(player: Player, run: PlayerRun<S, D>, args: RequestArgs): OperationResult<C>;
  /**
   * Returns the offers that the activity sells, exchanges or gives away. If `claim` or `operate` is missing, requests
   * to claim or operate buy an offer instead.
   */
  offers?(player: Player, run: PlayerRun<S, D>): readonly ActivityOffer[];
  /** Returns rewards that the player has earned in the run, but not claimed. They are sent by mail. */
  settle?(player: Player, run: PlayerRun<S, D>): readonly EntityTriple[];
  /** Type of the mail that contains unclaimed rewards. Only needed if the activity has its own text for this mail. */
  readonly mail?: Mail;
  /**
   * Whether the player has started something during the run, such as a game, but not finished it. If so, the run ends
   * up to an hour later.
   */
  isUnfinished?(run: PlayerRun<S, D>): boolean;
}

export interface Activity extends ActivityRules {
  readonly line: CalendarEntry;
}

const activitiesByCode = new Map<Code, Activity>();

/**
 * Declares an activity, in a file of `sandbox/activities/`. The calendar says when it runs, and the framework keeps the
 * state of each player's run:
 *
 *     registerActivity({
 *       code: Code.DailyLogin,
 *       config: DAYS,
 *       state: () => ({ taken: [] as number[] }),
 *       dataOf: (_player, { day, state }) => ({ day, taken: state.taken }),
 *       claim(_player, { day, state }, { id }) { … },
 *     });
 */
export function registerActivity<C extends Code, S = object, D = object>(rules: ActivityRules<C, S, D>): void {
  const calendarEntry = calendarEntryOf(rules.code);
  if (!calendarEntry) throw new Error(`The calendar has no entry for the activity ${rules.code}`);
  if (activitiesByCode.has(rules.code)) throw new Error(`The activity ${rules.code} is registered twice`);
  // The cast is safe, because each activity only receives state that it has created itself.
  activitiesByCode.set(rules.code, { ...rules, line: calendarEntry } as unknown as Activity);
}

function requireRows(code: Code): ActivityRowsLO {
  const rows = ActivityRowsLO.get(code);
  if (!rows) throw new Error(`Activity ${code} has no rows: add activityRows(…) to a file in content/tables/rows`);
  return rows;
}

export const rowsOf = <C extends Code>(code: C): ConfigOf<C> => requireRows(code).config as ConfigOf<C>;

export const contentOf = <C extends Code>(code: C): ContentOf<C> => requireRows(code).content as ContentOf<C>;

/** Returns the configuration and content of an activity for a player. Some activities need no rows. */
export function getRowsForPlayer(player: Player, { code, config, content }: Activity) {
  const rows = ActivityRowsLO.get(code);
  return {
    config: typeof config === 'function' ? config(player) : (config ?? rows?.config),
    content: content ? content(player) : rows?.content,
  };
}

export const activities = (): Iterable<Activity> => activitiesByCode.values();

export const findActivity = (code: Code): Activity | undefined => activitiesByCode.get(code);
