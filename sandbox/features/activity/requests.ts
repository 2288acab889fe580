import * as ActivityProto from '#proxy/ActivityProto';
import { sentState } from '#sandbox/common/sentState';
import { grant } from '#sandbox/common/trade';
import { onPlayerChange } from '#sandbox/core/changes';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { ActivityError } from '#sandbox/errors/activity';
import { type Activity, type Args, activities, type PlayerRun, rowsFor } from './activity';
import { sellEntry } from './offers';
import { requireRun, runOf, update } from './runs';

/** Data that each client already has. Clients request the runs first, and then the player's data in them. */
const runNews = sentState();
const dataNews = sentState();

type Part = readonly [activity: Activity, run: PlayerRun];

/** Returns all activities in which the player takes part, with their runs. */
function partsOf(player: Player): Part[] {
  const parts: Part[] = [];
  for (const activity of activities()) {
    const run = runOf(player, activity.code);
    if (run) parts.push([activity, run]);
  }
  return parts;
}

const toRun = ([{ code }, { startDt, endDt }]: Part) => ({ code, startDt, endDt });

const describe = (player: Player, part: Part) => {
  const { config, content } = rowsFor(player, part[0]);
  return { ...toRun(part), config: JSON.stringify(config), content: JSON.stringify(content) };
};

/** Returns undefined if the activity throws an error, so that the other activities still work. */
function dataOf(player: Player, [activity, run]: Part): string | undefined {
  let info: string | undefined;
  player.world.runLogged(`Creating the data of ${activity.line.name}`, () => {
    info = JSON.stringify(activity.dataOf(player, run));
  });
  return info;
}

/**
 * Whether the client doesn't know the run yet: it has started, or its end or its configuration for the player has
 * changed.
 */
function isNewRun(player: Player, part: Part): boolean {
  const [{ code, config, content }, { startDt, endDt }] = part;
  const isHis = typeof config === 'function' || content !== undefined;
  return runNews.isNews(player, code, isHis ? JSON.stringify(describe(player, part)) : `${startDt} ${endDt}`);
}

const isNewList = (player: Player, parts: readonly Part[]): boolean =>
  runNews.isNews(player, 'list', parts.map(([{ code }]) => code).join());

onPlayerChange((player) => {
  update(player);
  const parts = partsOf(player);
  const begun = parts.filter((part) => isNewRun(player, part));
  if (isNewList(player, parts)) player.push(ActivityProto.ActivityListP_Activity_S2C, { activities: parts.map(toRun) });
  if (begun.length)
    player.push(ActivityProto.ActivityBaseInfoP_Activity_S2C, { infos: begun.map((part) => describe(player, part)) });
  for (const part of parts) {
    const [{ code }] = part;
    const info = dataOf(player, part);
    if (info && dataNews.isNews(player, code, info))
      player.push(ActivityProto.CommonActivityInfoP_Activity_S2C, { info: { code, info } });
  }
});

function readArgs(jsonArgs = '{}'): Args {
  try {
    const args: unknown = JSON.parse(jsonArgs);
    if (typeof args === 'object' && args !== null) return args as Args;
  } catch {
    // Invalid JSON is refused below, like other invalid arguments.
  }
  throw new RequestError(ActivityError.Damaged);
}

handleRequests(ActivityProto, {
  GetActivityList({ player }) {
    update(player);
    runNews.beginAnew(player);
    const parts = partsOf(player);
    isNewList(player, parts);
    for (const part of parts) isNewRun(player, part);
    return { infos: parts.map((part) => describe(player, part)) };
  },

  GetActivityStartDt({ player }) {
    update(player);
    return { activities: partsOf(player).map(toRun) };
  },

  GetCommonActivityInfo({ player }, { code = 0 }) {
    const { activity, run } = requireRun(player, code);
    activity.look?.(player, run);
    return { info: { code, info: dataOf(player, [activity, run]) } };
  },

  GetCommonDetailInfo: ({ player }, { code = 0 }) => ({
    info: JSON.stringify(requireRun(player, code).activity.detail?.(player)),
  }),

  GetCommonActivityInfoList({ player }, { codes = [] }) {
    update(player);
    dataNews.beginAnew(player);
    const wanted = new Set<number>(codes);
    const infos = partsOf(player).flatMap((part) => {
      const [{ code }] = part;
      const info = wanted.has(code) ? dataOf(player, part) : undefined;
      if (!info) return [];
      dataNews.isNews(player, code, info);
      return { code, info };
    });
    return { infos };
  },

  GetCommonReward({ player }, { code = 0, jsonArgs }) {
    const { activity, run } = requireRun(player, code);
    const args = readArgs(jsonArgs);
    if (!activity.claim) return { clientReward: sellEntry(player, activity, args).clientReward };
    return { clientReward: grant(player, activity.claim(player, run, args)) };
  },

  DoCommonOperation({ player }, { code = 0, jsonArgs }) {
    const { activity, run } = requireRun(player, code);
    const args = readArgs(jsonArgs);
    if (!activity.operate) return sellEntry(player, activity, args);
    const { info, ...amounts } = activity.operate(player, run, args);
    return { ...amounts, info: JSON.stringify(info) };
  },
});
