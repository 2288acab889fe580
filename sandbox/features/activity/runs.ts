import { dayOf, midnightBefore, nextDay } from '#define/days';
import { ACTIVITY_ENTRANCE_MODULE } from '#define/Entrance';
import { DAY, HOUR } from '#define/Time';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { type ActivityRun, FOREVER, type PlayerDates } from '#rules/activities/runs';
import { tasksOf } from '#rules/activities/tasks';
import { copyProgressCounts } from '#sandbox/common/taskProgress';
import { eachSecond } from '#sandbox/core/JobScheduler';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { ActivityError } from '#sandbox/errors/activity';
import { sendMail } from '../mail';
import { profileOf } from '../player/toPlayerInfo';
import { isModuleOpen } from '../player/unlocks';
import { type Activity, activities, findActivity, type PlayerRun } from './registerActivity';

type StoredRun = { -readonly [K in keyof PlayerRun]: PlayerRun[K] };

const activityState = playerState('activities', () => ({
  /** Runs that haven't ended, by activity code. */
  runs: {} as Record<number, StoredRun>,
  /** Last run of each activity whose dates depend on the player, by activity code. */
  own: {} as Record<number, ActivityRun>,
}));

/** Run that replaces the calendar's dates in worlds where all activities are open. Only `openAllActivities` sets it. */
const runsOfOpenWorlds = new WeakMap<World, ActivityRun>();
/**
 * Time at which each player's runs have to be updated next, in epoch seconds, because a run starts or ends, or a new
 * day begins.
 */
const nextUpdateTimes = new WeakMap<Player, number>();

/** Opens all activities for a week from today. */
export function openAllActivities(world: World): void {
  const startDt = midnightBefore(world.now);
  runsOfOpenWorlds.set(world, { startDt, endDt: startDt + 7 * DAY });
}

type RunEndListener = (player: Player, activity: Activity, run: PlayerRun) => void;
const runEndListeners: RunEndListener[] = [];

/** Registers a function that is called when a player's run of an activity ends. */
export const onRunEnd = (listener: RunEndListener): void => void runEndListeners.push(listener);

export const runOf = (player: Player, code: Code): PlayerRun | undefined => activityState(player).runs[code];

/**
 * Ends the player's run of an activity at `endDt`, by default at the end of the day. Does nothing if the run already
 * ends earlier.
 */
export function endActivityRun(player: Player, code: Code, endDt = nextDay(player.now)): void {
  const run = activityState(player).own[code];
  if (run && run.endDt > endDt) activityState(player).own[code] = { ...run, endDt };
}

/** Starts or extends a run of an activity whose schedule is `whenOffered`. */
export function offerRun(player: Player, code: Code, endDt: number): void {
  const lastRun = activityState(player).own[code];
  activityState(player).own[code] = {
    startDt: lastRun && player.now < lastRun.endDt ? lastRun.startDt : player.now,
    endDt,
  };
}

/** Returns the current or last run of an activity whose dates depend on the player. */
export const getPersonalRun = (player: Player, code: Code): ActivityRun | undefined => activityState(player).own[code];

/** Whether all activities are open, regardless of the calendar. */
export const isAllOpen = (world: World): boolean => runsOfOpenWorlds.has(world);

const updateListeners: ((player: Player) => void)[] = [];

/** Registers a function that is called before a player's runs are updated. Features use it to offer runs. */
export const beforeRunUpdate = (listener: (player: Player) => void): void => void updateListeners.push(listener);

/** Returns an activity and the player's run of it. Throws a request error if the activity is locked or not open. */
export function requireRun(player: Player, code: Code): { activity: Activity; run: PlayerRun } {
  updateRuns(player);
  const activity = findActivity(code);
  const run = runOf(player, code);
  if (activity && run) return { activity, run };
  throw new RequestError(activity && !isUnlocked(player, activity) ? ActivityError.Locked : ActivityError.NotOpen);
}

/** Starts runs that are due, ends runs that are over, and starts a new day in the others. */
export function updateRuns(player: Player): void {
  for (const listener of updateListeners) listener(player);
  const playerDates = playerDatesOf(player);
  let nextChange = Number.POSITIVE_INFINITY;
  for (const activity of activities()) {
    const run = findRun(player, activity, playerDates);
    const hasBegun = run !== undefined && run.startDt <= player.now;
    if (run) nextChange = Math.min(nextChange, hasBegun ? run.endDt : run.startDt);
    replaceRun(player, activity, hasBegun ? run : undefined);
  }
  nextUpdateTimes.set(player, Math.min(nextChange, nextDay(player.now)));
}

/** Returns the current run, or else the next one. */
function findRun(player: Player, activity: Activity, playerDates: PlayerDates): ActivityRun | undefined {
  if (!isUnlocked(player, activity)) return undefined;
  const { code, line } = activity;
  const run = runsOfOpenWorlds.get(player.world) ?? line.schedule(player.now, playerDates, code);
  return run && player.now < run.endDt ? run : undefined;
}

function isUnlocked(player: Player, { code, line }: Activity): boolean {
  const group = ACTIVITY_ENTRANCE_MODULE[line.entrance ?? 0];
  return isModuleOpen(player, group) && isModuleOpen(player, getActivityModuleId(code));
}

function playerDatesOf(player: Player): PlayerDates {
  const { own } = activityState(player);
  return { firstDay: midnightBefore(profileOf(player).createDt), lastRunOf: (code) => own[code] };
}

function replaceRun(player: Player, activity: Activity, run: ActivityRun | undefined): void {
  const { code } = activity;
  const { runs, own } = activityState(player);
  const lastRun = runs[code];
  if (lastRun && lastRun.startDt !== run?.startDt) {
    if (activity.isUnfinished?.(lastRun) && player.now < lastRun.endDt + HOUR) return;
    mailUnclaimedRewards(player, activity, lastRun);
    for (const endListener of runEndListeners)
      player.world.runAndLogErrors(`Ending ${activity.line.name}`, () => endListener(player, activity, lastRun));
    delete runs[code];
  }
  if (!run || (!runs[code] && activity.isFor?.(player) === false)) return;
  if (run.endDt === FOREVER) own[code] ??= run;
  runs[code] ??= createRun(player, activity, run);
  const storedRun = runs[code];
  const day = dayOf(player.now) - dayOf(run.startDt) + 1;
  if (storedRun.day !== day) Object.assign(storedRun, { day, today: activity.today?.(player) ?? {} });
  storedRun.endDt = run.endDt;
}

function createRun(player: Player, { code, state }: Activity, run: ActivityRun): StoredRun {
  const currentCounts = copyProgressCounts(player);
  const sums = Object.fromEntries(
    tasksOf(code).map(({ taskSubType }) => [taskSubType, currentCounts[taskSubType] ?? 0]),
  );
  return { ...run, day: 0, sums, state: state?.(player) ?? {}, today: {} };
}

/** Sends unclaimed rewards of an ended run by mail. An error in one activity doesn't affect the others. */
function mailUnclaimedRewards(player: Player, { line, ...rules }: Activity, run: PlayerRun): void {
  player.world.runAndLogErrors(`Mailing the unclaimed rewards of ${line.name}`, () => {
    const attachs = rules.settle?.(player, run) ?? [];
    if (!attachs.length) return;
    const content = `“${line.name}”已经结束，你还没有领取的奖励都在这里。`;
    const mailText = rules.mail ? { key: rules.mail } : { key: Mail.EMailTypeReward, theme: line.name, content };
    sendMail(player, { ...mailText, attachs, days: 30 });
  });
}

/**
 * Called twice on sign-in: `catchUp` ends the runs that are over, and `dayReset` starts new ones before the sign-in is
 * counted for their tasks.
 */
onPlayerEvent('catchUp', updateRuns);
onPlayerEvent('dayReset', updateRuns);

eachSecond((world) => {
  for (const player of world.onlinePlayers) if (world.now >= (nextUpdateTimes.get(player) ?? 0)) updateRuns(player);
});
