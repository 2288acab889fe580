import {
  DailyTaskBoxRewardLO,
  SecondAchievementLevelLO,
  type SecondAchievementTaskLO,
  type TaskLO,
  WeekTaskBoxRewardLO,
} from '#config/tables/task';
import * as TaskProto from '#proxy/TaskProto';
import { sentState } from '#sandbox/common/sentState';
import { grant, type Triple } from '#sandbox/common/trade';
import { onPlayerChange } from '#sandbox/core/changes';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { TaskError } from '#sandbox/errors/task';
import { claim, isDone, LISTS, type ListType, listOf, pointsOf, recordOf, rowsOf } from './lists';

const { TaskType_Task_Enum: Type } = TaskProto;
const { beginAnew, isNews } = sentState();

const BOXES = { [Type.Daily]: DailyTaskBoxRewardLO, [Type.Week]: WeekTaskBoxRewardLO } as const;

const boxes = (player: Player, type: keyof typeof BOXES) => ({
  exp: pointsOf(player, type),
  targeted: listOf(player, type).targeted,
});

/** Achievement level for all of the player's points, and the points that remain for the next level. */
function achievement(player: Player) {
  let exp = pointsOf(player, Type.SecondAchievement);
  let level = 1;
  for (let row = SecondAchievementLevelLO.get(1); row && exp >= row.exp; row = SecondAchievementLevelLO.get(level)) {
    if (!SecondAchievementLevelLO.get(level + 1)) break;
    exp -= row.exp;
    level++;
  }
  return { level, exp, levelTargeted: listOf(player, Type.SecondAchievement).targeted };
}

/** All task data that the client needs at the start. */
export function tasks(player: Player) {
  beginAnew(player);
  news(player);
  return {
    tasks: LISTS.flatMap((type) => list(player, type)),
    secondAchievementTask: achievement(player),
    dailyTask: boxes(player, Type.Daily),
    weekTask: boxes(player, Type.Week),
  };
}

function list(player: Player, type: ListType) {
  const own = listOf(player, type);
  return rowsOf(type).map((row) => recordOf(player, own, row));
}

/** Task data that has changed since it was last sent to the client. */
function news(player: Player) {
  const tasks = LISTS.flatMap((type) => list(player, type));
  const [dailyTask, weekTask, secondAchievementTask] = [
    boxes(player, Type.Daily),
    boxes(player, Type.Week),
    achievement(player),
  ];
  return {
    changedTasks: tasks.filter((task) => isNews(player, task.code, `${task.key} ${task.isTarget}`)),
    dailyTask: isNews(player, 'day', JSON.stringify(dailyTask)) && dailyTask,
    weekTask: isNews(player, 'week', JSON.stringify(weekTask)) && weekTask,
    secondAchievementTask:
      isNews(player, 'achievement', JSON.stringify(secondAchievementTask)) && secondAchievementTask,
  };
}

onPlayerChange((player) => {
  const { changedTasks, dailyTask, weekTask, secondAchievementTask } = news(player);
  if (changedTasks.length > 0) player.push(TaskProto.TaskP_Task_S2C, { changedTasks });
  if (dailyTask) player.push(TaskProto.DailyTaskP_Task_S2C, { dailyTask });
  if (weekTask) player.push(TaskProto.WeekTaskP_Task_S2C, { weekTask });
  if (secondAchievementTask) player.push(TaskProto.SecondAchievementTaskP_Task_S2C, { secondAchievementTask });
});

function findList(type: TaskProto.TaskType_Task_Enum | undefined): ListType {
  const found = LISTS.find((each) => each === type);
  if (found === undefined) throw new RequestError(ErrorCode.DamagedRequest);
  return found;
}

/** Claims tasks and grants all their rewards at once. */
const reward = (player: Player, type: ListType, rows: readonly (TaskLO | SecondAchievementTaskLO)[]) => ({
  clientReward: grant(player, claim(player, type, rows)),
});

const additions: ((player: Player) => readonly Triple[])[] = [];

/** Registers rewards that a feature temporarily adds to the daily boxes. */
export const addToBoxes = (addition: (typeof additions)[number]): void => void additions.push(addition);

/** Opens the requested box, and all others that the player has earned. */
function openBoxes(player: Player, type: keyof typeof BOXES, id: number) {
  const { targeted } = listOf(player, type);
  const points = pointsOf(player, type);
  const box = BOXES[type].get(id);
  if (!box) throw new RequestError(TaskError.NoSuchTask);
  if (targeted.includes(id)) throw new RequestError(TaskError.Claimed);
  if (points < box.exp) throw new RequestError(TaskError.NotDone);
  const rows: readonly (DailyTaskBoxRewardLO | WeekTaskBoxRewardLO)[] = [...BOXES[type].store.getValues()];
  const due = rows.filter((row) => points >= row.exp && !targeted.includes(row.id));
  targeted.push(...due.map((row) => row.id));
  const added = type === Type.Daily ? due.flatMap(() => additions.flatMap((addition) => addition(player))) : [];
  return grant(player, [...due.flatMap(({ rewards }) => rewards?.triples ?? []), ...added]);
}

handleRequests(TaskProto, {
  GetTaskModuleInfo: ({ player }) => tasks(player),
  GetTaskInfo: ({ player }, { type }) => ({ tasks: list(player, findList(type)) }),

  GetTaskReward({ player }, { type, code }) {
    const found = findList(type);
    const row = rowsOf(found).find((each) => each.code === code);
    if (!row) throw new RequestError(TaskError.NoSuchTask);
    return reward(player, found, [row]);
  },

  GetTaskAllReward({ player }, { type }) {
    const found = findList(type);
    const own = listOf(player, found);
    const finished = rowsOf(found).filter((row) => {
      const { key, isTarget } = recordOf(player, own, row);
      return !isTarget && isDone(row, key);
    });
    return reward(player, found, finished);
  },

  GetSecondAchievementTask: ({ player }) => ({ secondAchievementTask: achievement(player) }),

  /** All players begin at level 1, so this level has no reward. */
  GetSecondAchievementLevelReward({ player }, { level = 0 }) {
    const { level: reached, levelTargeted } = achievement(player);
    if (levelTargeted.includes(level)) throw new RequestError(TaskError.Claimed);
    if (level < 2 || level > reached) throw new RequestError(TaskError.NotDone);
    levelTargeted.push(level);
    const clientReward = grant(player, SecondAchievementLevelLO.get(level)?.rewards?.triples ?? []);
    return { secondAchievementTask: achievement(player), clientReward };
  },

  GetDailyTask: ({ player }) => ({ dailyTask: boxes(player, Type.Daily) }),
  GetWeekTask: ({ player }) => ({ weekTask: boxes(player, Type.Week) }),

  ReceieveDailyTaskBoxReward({ player }, { id = 0 }) {
    const clientReward = openBoxes(player, Type.Daily, id);
    return { dailyTask: boxes(player, Type.Daily), clientReward };
  },

  ReceieveWeekTaskBoxReward({ player }, { id = 0 }) {
    const clientReward = openBoxes(player, Type.Week, id);
    return { weekTask: boxes(player, Type.Week), clientReward };
  },
});
