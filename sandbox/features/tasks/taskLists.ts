import { SecondAchievementTaskLO, TaskLO } from '#config/tables/task';
import { isTaskDone } from '#config/taskRules';
import { weekOf } from '#define/days';
import { RANKING_TASK } from '#define/Ranking';
import { EEntityType_Common_Enum as Entity, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { TaskSubType_Task_Enum as TaskSubType, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { PASS_BY_POINTS } from '#rules/activities/passes';
import { copyProgressCounts, countProgress, type ProgressCounts, progressOf } from '#sandbox/common/taskProgress';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { TaskError } from '#sandbox/errors/task';
import { runOf } from '../activity/runs';
import { expOf } from '../player/toPlayerInfo';
import { registerConditionCheck } from '../player/unlocks';

export const TASK_LISTS = [Type.Daily, Type.Week, Type.SecondAchievement] as const;
export type TaskListType = (typeof TASK_LISTS)[number];

type TaskRow = TaskLO | SecondAchievementTaskLO;

/**
 * Creates the state of a task list. `start` contains the player's counts when the list starts. Progress in the tasks is
 * measured from these counts.
 */
const newTaskList = (start: ProgressCounts = {}) => ({
  start: { ...start } as Record<number, number>,
  /** Tasks that a test command has finished. */
  finished: [] as number[],
  /** Tasks whose reward has been claimed. */
  claimed: [] as number[],
  /** Boxes that have been opened, or achievement levels whose reward has been claimed. */
  targeted: [] as number[],
});

type TaskList = ReturnType<typeof newTaskList>;

const state = playerState('taskLists', () => ({
  week: 0,
  [Type.Daily]: newTaskList(),
  [Type.Week]: newTaskList(),
  [Type.SecondAchievement]: newTaskList(),
}));

export const taskListOf = (player: Player, type: TaskListType) => state(player)[type];

/** Type of experience in which the points of each task list are stored. */
export const POINT_TYPES = {
  [Type.Daily]: Exp.EExpTypeDailyTask,
  [Type.Week]: Exp.EExpTypeWeekTask,
  [Type.SecondAchievement]: Exp.EExpTypeSecondAchievement,
} as const satisfies Record<TaskListType, Exp>;

export const pointsOf = (player: Player, type: TaskListType): number => expOf(player)[POINT_TYPES[type]] ?? 0;

function restartList(player: Player, type: TaskListType): void {
  state(player)[type] = newTaskList(copyProgressCounts(player));
  expOf(player)[POINT_TYPES[type]] = 0;
}

onPlayerEvent('dayReset', (player) => {
  restartList(player, Type.Daily);
  const week = weekOf(player.now);
  if (state(player).week === week) return;
  state(player).week = week;
  restartList(player, Type.Week);
});

export function taskRowsOf(type: TaskListType): readonly TaskRow[] {
  const store: Iterable<[number, TaskRow]> = (type === Type.SecondAchievement ? SecondAchievementTaskLO : TaskLO).store;
  const rows: TaskRow[] = [];
  for (const [, row] of store) if (row.type === type) rows.push(row);
  return rows;
}

/** Progress of a task, as sent to the client. */
export function taskRecordOf(
  player: Player,
  { start, finished, claimed }: TaskList,
  { code, subType, target }: TaskRow,
) {
  const key = finished.includes(code) ? (target?.[0] ?? 0) : progressOf(player, start, subType, target ?? []);
  return { code, key, isTarget: claimed.includes(code) };
}

registerConditionCheck(Unlock.Task, (player, code) =>
  TASK_LISTS.some((type) =>
    taskRowsOf(type).some(
      (row) => row.code === code && isDone(row, taskRecordOf(player, taskListOf(player, type), row).key),
    ),
  ),
);

/** Marks tasks as claimed and returns their rewards. Throws if a task isn't done or was claimed before. */
export function claimTasks(player: Player, type: TaskListType, rows: readonly TaskRow[]): EntityTriple[] {
  return rows.flatMap((row) => {
    const { key, isTarget } = taskRecordOf(player, taskListOf(player, type), row);
    if (isTarget) throw new RequestError(TaskError.Claimed);
    if (!isDone(row, key)) throw new RequestError(TaskError.NotDone);
    taskListOf(player, type).claimed.push(row.code);
    if (type === Type.Daily) countProgress(player, TaskSubType.RiskFinishTask);
    return (row.rewards?.triples ?? []).filter((reward) => isUsableNow(player, reward));
  });
}

/** Whether the player can use a reward now. Points for a pass are useless while the pass isn't running. */
function isUsableNow(player: Player, [type, code]: EntityTriple): boolean {
  const pass = type === Entity.EEntityTypeExp ? PASS_BY_POINTS[code as Exp] : undefined;
  return pass === undefined || runOf(player, pass) !== undefined;
}

export const isDone = ({ subType, target }: TaskRow, key: number): boolean =>
  isTaskDone(target, key, RANKING_TASK.includes(subType));
