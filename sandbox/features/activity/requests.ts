/*
 * Tells clients about the activities in which their player takes part, and handles requests to
 * read, claim and operate. After a player change, it updates the runs, then pushes the list, new
 * runs and data, each only if it differs from what was last recorded as sent. Requests that load
 * everything reset those records and fill them again with the answer, so that the next push
 * doesn't repeat it. Claims and operations need a current run, and go to the activity's own
 * function or else to its offers.
 */
import * as ActivityProto from '#proxy/ActivityProto';
import { createSentState } from '#sandbox/common/createSentState';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerChange } from '#sandbox/core/playerChanges';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { ActivityError } from '#sandbox/errors/activity';
import { sellEntry } from './offers';
import { type Activity, activities, getRowsForPlayer, type PlayerRun, type RequestArgs } from './registerActivity';
import { requireRun, runOf, updateRuns } from './runs';

/** Runs of activities that each client already knows. */
const sentRuns = createSentState();
/** Player data of activities that each client already knows. */
const sentData = createSentState();

type ActiveRun = readonly [activity: Activity, run: PlayerRun];

/** Returns all activities in which the player takes part, with their runs. */
function activeRunsOf(player: Player): ActiveRun[] {
  const activeRuns: ActiveRun[] = [];
  for (const activity of activities()) {
    const run = runOf(player, activity.code);
    if (run) activeRuns.push([activity, run]);
  }
  return activeRuns;
}

const toRunMessage = ([{ code }, { startDt, endDt }]: ActiveRun) => ({ code, startDt, endDt });

const runInfoOf = (player: Player, activeRun: ActiveRun) => {
  const { config, content } = getRowsForPlayer(player, activeRun[0]);
  return { ...toRunMessage(activeRun), config: JSON.stringify(config), content: JSON.stringify(content) };
};

/**
 * Returns the player's data in an activity. If the activity throws an error, it is logged, and the result is undefined.
 * The other activities still work.
 */
function dataOf(player: Player, [activity, run]: ActiveRun): string | undefined {
  let info: string | undefined;
  player.world.runAndLogErrors(`Creating the data of ${activity.line.name}`, () => {
    info = JSON.stringify(activity.dataOf(player, run));
  });
  return info;
}

/**
 * Whether the run has to be sent to the client, because the run is new, or because its end or its configuration has
 * changed.
 */
function isNewRun(player: Player, activeRun: ActiveRun): boolean {
  const [{ code, config, content }, { startDt, endDt }] = activeRun;
  // Configuration from the table or a constant is the same for all players, so the dates suffice
  // to detect a change. If a function creates it, the whole message is compared, because it can
  // change during a run.
  const isPersonal = typeof config === 'function' || content !== undefined;
  return sentRuns.recordIfChanged(
    player,
    code,
    isPersonal ? JSON.stringify(runInfoOf(player, activeRun)) : `${startDt} ${endDt}`,
  );
}

/**
 * Shares `sentRuns` with the single runs, whose keys are numeric codes, so one reset clears both.
 */
const isNewList = (player: Player, activeRuns: readonly ActiveRun[]): boolean =>
  sentRuns.recordIfChanged(player, 'list', activeRuns.map(([{ code }]) => code).join());

onPlayerChange((player) => {
  // Has to come first, so that the messages below describe runs that have just started and leave
  // out those that have ended.
  updateRuns(player);
  const activeRuns = activeRunsOf(player);
  // The check also records the run as sent, so it must be called once for each run and its result
  // has to be pushed.
  const newRuns = activeRuns.filter((activeRun) => isNewRun(player, activeRun));
  if (isNewList(player, activeRuns))
    player.push(ActivityProto.ActivityListP_Activity_S2C, { activities: activeRuns.map(toRunMessage) });
  if (newRuns.length)
    player.push(ActivityProto.ActivityBaseInfoP_Activity_S2C, {
      infos: newRuns.map((activeRun) => runInfoOf(player, activeRun)),
    });
  for (const activeRun of activeRuns) {
    const [{ code }] = activeRun;
    const info = dataOf(player, activeRun);
    // If creating the data failed, nothing is pushed and the record stays as it was.
    if (info && sentData.recordIfChanged(player, code, info))
      player.push(ActivityProto.CommonActivityInfoP_Activity_S2C, { info: { code, info } });
  }
});

function parseArgs(jsonArgs = '{}'): RequestArgs {
  try {
    const args: unknown = JSON.parse(jsonArgs);
    // `JSON.parse` also accepts values such as `7` and `null`. Null needs its own check, because
    // its type is 'object' too.
    if (typeof args === 'object' && args !== null) return args as RequestArgs;
  } catch {
    // Invalid JSON is refused below, like other invalid arguments.
  }
  throw new RequestError(ActivityError.Damaged);
}

handleRequests(ActivityProto, {
  GetActivityList({ player }) {
    updateRuns(player);
    sentRuns.reset(player);
    const activeRuns = activeRunsOf(player);
    // The results are ignored here: these calls just record what the answer contains.
    isNewList(player, activeRuns);
    for (const activeRun of activeRuns) isNewRun(player, activeRun);
    return { infos: activeRuns.map((activeRun) => runInfoOf(player, activeRun)) };
  },

  GetActivityStartDt({ player }) {
    updateRuns(player);
    return { activities: activeRunsOf(player).map(toRunMessage) };
  },

  GetCommonActivityInfo({ player }, { code = 0 }) {
    const { activity, run } = requireRun(player, code);
    // Runs before the data is created, so that the answer includes what opening the page has
    // changed.
    activity.onPageOpened?.(player, run);
    return { info: { code, info: dataOf(player, [activity, run]) } };
  },

  // Without a `detail` function, `info` is undefined, because `JSON.stringify(undefined)` returns
  // undefined.
  GetCommonDetailInfo: ({ player }, { code = 0 }) => ({
    info: JSON.stringify(requireRun(player, code).activity.detail?.(player)),
  }),

  GetCommonActivityInfoList({ player }, { codes = [] }) {
    updateRuns(player);
    sentData.reset(player);
    const requestedCodes = new Set<number>(codes);
    const infos = activeRunsOf(player).flatMap((activeRun) => {
      const [{ code }] = activeRun;
      const info = requestedCodes.has(code) ? dataOf(player, activeRun) : undefined;
      if (!info) return [];
      // Activities that weren't requested stay unrecorded after the reset, so their data is pushed
      // at the next player change.
      sentData.recordIfChanged(player, code, info);
      return { code, info };
    });
    return { infos };
  },

  GetCommonReward({ player }, { code = 0, jsonArgs }) {
    const { activity, run } = requireRun(player, code);
    const args = parseArgs(jsonArgs);
    if (!activity.claim) return { clientReward: sellEntry(player, activity, args).clientReward };
    // `claim` throws to refuse, so `grant` isn't reached in that case.
    return { clientReward: grant(player, activity.claim(player, run, args)) };
  },

  DoCommonOperation({ player }, { code = 0, jsonArgs }) {
    const { activity, run } = requireRun(player, code);
    const args = parseArgs(jsonArgs);
    if (!activity.operate) return sellEntry(player, activity, args);
    // The client expects `info` as JSON text, while the reward and cost are passed on unchanged.
    const { info, ...rewardAndCost } = activity.operate(player, run, args);
    return { ...rewardAndCost, info: JSON.stringify(info) };
  },
});
