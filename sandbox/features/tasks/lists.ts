import { SecondAchievementTaskLO, TaskLO } from '#config/tables/task';
import { isTaskDone } from '#config/taskRules';
import { weekOf } from '#define/days';
import { RANKING_TASK } from '#define/Ranking';
import { EEntityType_Common_Enum as Entity, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { TaskSubType_Task_Enum as TaskSubType, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { PASS_POINTS } from '#rules/activities/passes';
import { countProgress, type ProgressCounts, progressOf, progressSnapshot } from '#sandbox/common/taskProgress';
import type { Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { RequestError } from '#sandbox/core/RequestError';
import { playerState } from '#sandbox/core/State';
import { TaskError } from '#sandbox/errors/task';
import { runOf } from '../activity/runs';
import { exp } from '../player/playerInfo';
import { setCheck } from '../player/unlocks';

export const LISTS = [Type.Daily, Type.Week, Type.SecondAchievement] as const;
export type ListType = (typeof LISTS)[number];

type TaskRow = TaskLO | SecondAchievementTaskLO;

/**
 * `start` contains the player's counts at the start of the list, from which progress is measured. Achievements count
 * from the player's first day.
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

export const listOf = (player: Player, type: ListType) => state(player)[type];

/** Type of experience that stores the points of each list. */
export const POINTS = {
  [Type.Daily]: Exp.EExpTypeDailyTask,
  [Type.Week]: Exp.EExpTypeWeekTask,
  [Type.SecondAchievement]: Exp.EExpTypeSecondAchievement,
} as const satisfies Record<ListType, Exp>;

export const pointsOf = (player: Player, type: ListType): number => exp(player)[POINTS[type]] ?? 0;

function restartList(player: Player, type: ListType): void {
  state(player)[type] = newTaskList(progressSnapshot(player));
  exp(player)[POINTS[type]] = 0;
}

onPlayerEvent('dayReset', (player) => {
  restartList(player, Type.Daily);
  const week = weekOf(player.now);
  if (state(player).week === week) return;
  state(player).week = week;
  restartList(player, Type.Week);
});

export function rowsOf(type: ListType): readonly TaskRow[] {
  const store: Iterable<[number, TaskRow]> = (type === Type.SecondAchievement ? SecondAchievementTaskLO : TaskLO).store;
  const rows: TaskRow[] = [];
  for (const [, row] of store) if (row.type === type) rows.push(row);
  return rows;
}

/** Progress of a task, as sent to the client. */
export function recordOf(player: Player, { start, finished, claimed }: TaskList, { code, subType, target }: TaskRow) {
  const key = finished.includes(code) ? (target?.[0] ?? 0) : progressOf(player, start, subType, target ?? []);
  return { code, key, isTarget: claimed.includes(code) };
}

setCheck(Unlock.Task, (player, code) =>
  LISTS.some((type) =>
    rowsOf(type).some((row) => row.code === code && isDone(row, recordOf(player, listOf(player, type), row).key)),
  ),
);

/** Marks tasks as claimed and returns their rewards. Throws if a task isn't done or was claimed before. */
export function claim(player: Player, type: ListType, rows: readonly TaskRow[]): Triple[] {
  return rows.flatMap((row) => {
    const { key, isTarget } = recordOf(player, listOf(player, type), row);
    if (isTarget) throw new RequestError(TaskError.Claimed);
    if (!isDone(row, key)) throw new RequestError(TaskError.NotDone);
    listOf(player, type).claimed.push(row.code);
    if (type === Type.Daily) countProgress(player, TaskSubType.RiskFinishTask);
    return (row.rewards?.triples ?? []).filter((reward) => isUsableNow(player, reward));
  });
}

/** Whether a reward has any use now. Points of a pass have none while the pass isn't running. */
function isUsableNow(player: Player, [type, code]: Triple): boolean {
  const pass = type === Entity.EEntityTypeExp ? PASS_POINTS[code as Exp] : undefined;
  return pass === undefined || runOf(player, pass) !== undefined;
}

export const isDone = ({ subType, target }: TaskRow, key: number): boolean =>
  isTaskDone(target, key, RANKING_TASK.includes(subType));
