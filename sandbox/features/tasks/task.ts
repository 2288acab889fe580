/*
 * Answers the client's task requests and pushes task data when a player changes. The lists, points
 * and claims are kept by taskLists; here they become task records, box info and an achievement
 * level that is computed from the points. taskInfoOf sends everything and sets the baseline of
 * what the client has, after which onPlayerChange pushes only the parts that differ from it.
 * Rewards are paid through grant, once claimTasks, openBoxes or the level handler has checked and
 * marked them.
 */
import {
  DailyTaskBoxRewardLO,
  SecondAchievementLevelLO,
  type SecondAchievementTaskLO,
  type TaskLO,
  WeekTaskBoxRewardLO,
} from '#config/tables/task';
import * as TaskProto from '#proxy/TaskProto';
import { createSentState } from '#sandbox/common/createSentState';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerChange } from '#sandbox/core/playerChanges';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { TaskError } from '#sandbox/errors/task';
import {
  claimTasks,
  isDone,
  pointsOf,
  TASK_LISTS,
  type TaskListType,
  taskListOf,
  taskRecordOf,
  taskRowsOf,
} from './taskLists';

const { TaskType_Task_Enum: Type } = TaskProto;
/**
 * Remembers by player and key what was last sent. hasChanged also records the new value, so asking
 * twice about the same value reports a change only once.
 */
const { reset: forgetSentState, recordIfChanged: hasChanged } = createSentState();

const BOX_TABLES = { [Type.Daily]: DailyTaskBoxRewardLO, [Type.Week]: WeekTaskBoxRewardLO } as const;

const boxInfoOf = (player: Player, type: keyof typeof BOX_TABLES) => ({
  exp: pointsOf(player, type),
  targeted: taskListOf(player, type).targeted,
});

/** Returns the player's achievement level, and the points gained within this level. */
function achievementInfoOf(player: Player) {
  // The level isn't stored but derived from the total points. If level 1 needs 10 points and level
  // 2 needs 20, a total of 25 gives level 2 with 15 points.
  let exp = pointsOf(player, Type.SecondAchievement);
  let level = 1;
  for (let row = SecondAchievementLevelLO.get(1); row && exp >= row.exp; row = SecondAchievementLevelLO.get(level)) {
    // The last level has no successor, so its points aren't subtracted and exp can grow beyond
    // row.exp.
    if (!SecondAchievementLevelLO.get(level + 1)) break;
    exp -= row.exp;
    level++;
  }
  return { level, exp, levelTargeted: taskListOf(player, Type.SecondAchievement).targeted };
}

/** All task data that the client needs at the start. */
export function taskInfoOf(player: Player) {
  // The order matters: the old record is dropped, then changedTaskInfoOf is called only to record
  // the current values. Its result is ignored because the full data is returned below. Without
  // this call, the next change would push every task again.
  forgetSentState(player);
  changedTaskInfoOf(player);
  return {
    tasks: TASK_LISTS.flatMap((type) => taskRecordsOf(player, type)),
    secondAchievementTask: achievementInfoOf(player),
    dailyTask: boxInfoOf(player, Type.Daily),
    weekTask: boxInfoOf(player, Type.Week),
  };
}

function taskRecordsOf(player: Player, type: TaskListType) {
  const taskList = taskListOf(player, type);
  return taskRowsOf(type).map((row) => taskRecordOf(player, taskList, row));
}

/** Task data that has changed since it was last sent to the client. */
function changedTaskInfoOf(player: Player) {
  const tasks = TASK_LISTS.flatMap((type) => taskRecordsOf(player, type));
  const [dailyTask, weekTask, secondAchievementTask] = [
    boxInfoOf(player, Type.Daily),
    boxInfoOf(player, Type.Week),
    achievementInfoOf(player),
  ];
  // Checking a part also marks it as sent, so the caller must push whatever this returns. A part
  // without changes becomes false. Objects are compared as JSON because the targeted arrays are
  // modified in place. A claim changes a task's text from "2 false" to "2 true", so it is sent
  // even if the progress stays the same.
  return {
    changedTasks: tasks.filter((task) => hasChanged(player, task.code, `${task.key} ${task.isTarget}`)),
    dailyTask: hasChanged(player, 'day', JSON.stringify(dailyTask)) && dailyTask,
    weekTask: hasChanged(player, 'week', JSON.stringify(weekTask)) && weekTask,
    secondAchievementTask:
      hasChanged(player, 'achievement', JSON.stringify(secondAchievementTask)) && secondAchievementTask,
  };
}

onPlayerChange((player) => {
  const { changedTasks, dailyTask, weekTask, secondAchievementTask } = changedTaskInfoOf(player);
  if (changedTasks.length > 0) player.push(TaskProto.TaskP_Task_S2C, { changedTasks });
  if (dailyTask) player.push(TaskProto.DailyTaskP_Task_S2C, { dailyTask });
  if (weekTask) player.push(TaskProto.WeekTaskP_Task_S2C, { weekTask });
  if (secondAchievementTask) player.push(TaskProto.SecondAchievementTaskP_Task_S2C, { secondAchievementTask });
});

/**
 * Narrows the type from a request to one of the three lists. A missing type or one without a list
 * is rejected as a damaged request.
 */
function requireListType(type: TaskProto.TaskType_Task_Enum | undefined): TaskListType {
  const listType = TASK_LISTS.find((each) => each === type);
  if (listType === undefined) throw new RequestError(ErrorCode.DamagedRequest);
  return listType;
}

/** Claims tasks and grants all their rewards at once. */
const claimRewards = (player: Player, type: TaskListType, rows: readonly (TaskLO | SecondAchievementTaskLO)[]) => ({
  clientReward: grant(player, claimTasks(player, type, rows)),
});

const extraBoxRewards: ((player: Player) => readonly EntityTriple[])[] = [];

/** Registers a function that returns additional rewards for the boxes of the daily tasks. */
export const addDailyBoxRewards = (extraRewards: (typeof extraBoxRewards)[number]): void =>
  void extraBoxRewards.push(extraRewards);

/** Opens the requested box, and all others that the player has earned. */
function openBoxes(player: Player, type: keyof typeof BOX_TABLES, id: number) {
  // This is the array in the player's state, not a copy, so the push below is what marks the boxes
  // as opened.
  const { targeted } = taskListOf(player, type);
  const points = pointsOf(player, type);
  const box = BOX_TABLES[type].get(id);
  if (!box) throw new RequestError(TaskError.NoSuchTask);
  if (targeted.includes(id)) throw new RequestError(TaskError.Claimed);
  if (points < box.exp) throw new RequestError(TaskError.NotDone);
  const rows: readonly (DailyTaskBoxRewardLO | WeekTaskBoxRewardLO)[] = [...BOX_TABLES[type].store.getValues()];
  // The requested box has passed the same two conditions above, so it is always among these. With
  // boxes at 20, 40 and 60 points and a total of 45, a request for the first opens the first two,
  // and a later request for the second throws Claimed.
  const openedBoxes = rows.filter((row) => points >= row.exp && !targeted.includes(row.id));
  targeted.push(...openedBoxes.map((row) => row.id));
  // The registered functions run once for each opened box, so two boxes opened together bring the
  // extra rewards twice. Weekly boxes bring none.
  const extra =
    type === Type.Daily
      ? openedBoxes.flatMap(() => extraBoxRewards.flatMap((extraRewards) => extraRewards(player)))
      : [];
  return grant(player, [...openedBoxes.flatMap(({ rewards }) => rewards?.triples ?? []), ...extra]);
}

handleRequests(TaskProto, {
  GetTaskModuleInfo: ({ player }) => taskInfoOf(player),
  GetTaskInfo: ({ player }, { type }) => ({ tasks: taskRecordsOf(player, requireListType(type)) }),

  GetTaskReward({ player }, { type, code }) {
    const listType = requireListType(type);
    const row = taskRowsOf(listType).find((each) => each.code === code);
    if (!row) throw new RequestError(TaskError.NoSuchTask);
    return claimRewards(player, listType, [row]);
  },

  GetTaskAllReward({ player }, { type }) {
    const listType = requireListType(type);
    const taskList = taskListOf(player, listType);
    // claimTasks throws on the first task that isn't done or was claimed before, so such tasks are
    // removed first. If none remain, the request succeeds with an empty list of rewards.
    const claimableTasks = taskRowsOf(listType).filter((row) => {
      const { key, isTarget } = taskRecordOf(player, taskList, row);
      return !isTarget && isDone(row, key);
    });
    return claimRewards(player, listType, claimableTasks);
  },

  GetSecondAchievementTask: ({ player }) => ({ secondAchievementTask: achievementInfoOf(player) }),

  /** Grants the reward for an achievement level. Level 1 has no reward, because all players begin there. */
  GetSecondAchievementLevelReward({ player }, { level = 0 }) {
    const { level: reachedLevel, levelTargeted } = achievementInfoOf(player);
    if (levelTargeted.includes(level)) throw new RequestError(TaskError.Claimed);
    // A request without a level arrives as 0 and fails here. A player at level 3 can claim levels
    // 2 and 3, in either order, with one request for each.
    if (level < 2 || level > reachedLevel) throw new RequestError(TaskError.NotDone);
    // levelTargeted is the array in the player's state, so this stores the claim, and the info in
    // the reply below already includes it.
    levelTargeted.push(level);
    const clientReward = grant(player, SecondAchievementLevelLO.get(level)?.rewards?.triples ?? []);
    return { secondAchievementTask: achievementInfoOf(player), clientReward };
  },

  GetDailyTask: ({ player }) => ({ dailyTask: boxInfoOf(player, Type.Daily) }),
  GetWeekTask: ({ player }) => ({ weekTask: boxInfoOf(player, Type.Week) }),

  ReceieveDailyTaskBoxReward({ player }, { id = 0 }) {
    // The box must be opened before boxInfoOf reads the state, or the reply would show it as still
    // closed.
    const clientReward = openBoxes(player, Type.Daily, id);
    return { dailyTask: boxInfoOf(player, Type.Daily), clientReward };
  },

  ReceieveWeekTaskBoxReward({ player }, { id = 0 }) {
    const clientReward = openBoxes(player, Type.Week, id);
    return { weekTask: boxInfoOf(player, Type.Week), clientReward };
  },
});
