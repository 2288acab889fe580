import { sumTriples } from '#config/growth/costs';
import { ActivityTaskLO } from '#config/tables/activity';
import { dayOf } from '#define/days';
import { moduleForTask } from '#define/taskModules';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import {
  type ActivityTask,
  isClaimable,
  rewardsOf,
  TASK_LISTS,
  type TaskListCode,
  targetOf,
  tasksOf,
} from '#rules/activities/tasks';
import { progressOf } from '#sandbox/common/taskProgress';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type PlayerRun, registerActivity } from '#sandbox/features/activity/registerActivity';
import { isModuleOpen } from '#sandbox/features/player/unlocks';
import { requireClaimableTask, rewardOf } from './requireClaimableTask';

/** Number of tasks per day for each list whose tasks change daily. */
const TASKS_PER_DAY: { readonly [list in TaskListCode]?: number } = {
  [Code.DailyCommonTask]: 3,
  [Code.HonorOrderTask]: 5,
};

interface TaskListState {
  /** Codes of the run's tasks. */
  readonly tasks: number[];
  /** Codes of the tasks whose rewards were claimed. */
  readonly taken: number[];
}

/**
 * Chooses the tasks of a run. Lists in `TASKS_PER_DAY` get a few tasks each day, only from modules that the player has
 * unlocked. The other lists contain all of their tasks.
 */
function drawTasks(player: Player, list: TaskListCode): number[] {
  const rows = tasksOf(list);
  const tasksPerDay = TASKS_PER_DAY[list];
  if (!tasksPerDay) return rows.map(({ code }) => code);
  const unlockedRows = rows.filter(({ taskSubType }) => isModuleOpen(player, moduleForTask(taskSubType)));
  const firstIndex = tasksPerDay * dayOf(player.now);
  return Array.from(
    { length: Math.min(tasksPerDay, unlockedRows.length) },
    (_, i) => unlockedRows[(firstIndex + i) % unlockedRows.length].code,
  );
}

function taskRecordsOf(player: Player, { state, sums }: PlayerRun<TaskListState>): ActivityTask[] {
  return state.tasks.flatMap((code) => {
    const row = ActivityTaskLO.get(code);
    if (!row) return [];
    const key = progressOf(player, sums, row.taskSubType, targetOf(row));
    return { code, key, isTarget: state.taken.includes(code) };
  });
}

const isPoints = ([type]: EntityTriple): boolean => type === Entity.EEntityTypeExp;

/**
 * Returns a preview of the activity's next round: the total rewards, the number of days until the round begins, and the
 * name of a picture.
 */
const createNextRoundPreview = () =>
  [sumTriples(tasksOf(Code.FlashCapsuleHigh7010).flatMap((row) => rewardsOf(row))), 21, 'pumpkin'] as const;

for (const code of TASK_LISTS) {
  registerActivity({
    code,
    config: code === Code.FlashCapsuleHigh7010 ? createNextRoundPreview : undefined,
    state: (player): TaskListState => ({ tasks: drawTasks(player, code), taken: [] }),
    dataOf: (player, run) => ({ tasks: taskRecordsOf(player, run) }),
    /** Claims the task with the given id, or all finished tasks if there is no id. */
    claim(player, run, { id }) {
      const tasks = taskRecordsOf(player, run);
      const unclaimed = id === undefined ? tasks.filter(isClaimable) : [requireClaimableTask(tasks, id)];
      if (!unclaimed.length) throw new RequestError(ActivityError.NotReached);
      run.state.taken.push(...unclaimed.map(({ code }) => code));
      return unclaimed.flatMap(rewardOf);
    },
    settle(player, run) {
      const unclaimed = taskRecordsOf(player, run).filter(isClaimable).flatMap(rewardOf);
      // Points are granted immediately instead of by mail, because the pass that needs them may end on the same day.
      grant(player, unclaimed.filter(isPoints));
      return unclaimed.filter((reward) => !isPoints(reward));
    },
  });
}
