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
import { grant, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { activity, type PlayerRun } from '#sandbox/features/activity/activity';
import { isModuleOpen } from '#sandbox/features/player/unlocks';
import { requireClaimableTask, rewardOf } from './requireClaimableTask';

/** Number of tasks a day, for lists that change daily. */
const TASKS_A_DAY: { readonly [list in TaskListCode]?: number } = {
  [Code.DailyCommonTask]: 3,
  [Code.HonorOrderTask]: 5,
};

interface List {
  /** Codes of the run's tasks, and of those whose reward was claimed. */
  readonly tasks: number[];
  readonly taken: number[];
}

/**
 * Tasks of a run: all rows, or a few rows that change daily. The latter include only tasks whose module the player has
 * unlocked.
 */
function draw(player: Player, list: TaskListCode): number[] {
  const rows = tasksOf(list);
  const most = TASKS_A_DAY[list];
  if (!most) return rows.map(({ code }) => code);
  const open = rows.filter(({ taskSubType }) => isModuleOpen(player, moduleForTask(taskSubType)));
  const first = most * dayOf(player.now);
  return Array.from({ length: Math.min(most, open.length) }, (_, i) => open[(first + i) % open.length].code);
}

function recordsOf(player: Player, { state, sums }: PlayerRun<List>): ActivityTask[] {
  return state.tasks.flatMap((code) => {
    const row = ActivityTaskLO.get(code);
    if (!row) return [];
    const key = progressOf(player, sums, row.taskSubType, targetOf(row));
    return { code, key, isTarget: state.taken.includes(code) };
  });
}

const isPoints = ([type]: Triple): boolean => type === Entity.EEntityTypeExp;

/** Total rewards of the festivals' next round, which comes after 21 days. */
const nextRound = () =>
  [sumTriples(tasksOf(Code.FlashCapsuleHigh7010).flatMap((row) => rewardsOf(row))), 21, 'pumpkin'] as const;

for (const code of TASK_LISTS) {
  activity({
    code,
    config: code === Code.FlashCapsuleHigh7010 ? nextRound : undefined,
    state: (player): List => ({ tasks: draw(player, code), taken: [] }),
    dataOf: (player, run) => ({ tasks: recordsOf(player, run) }),
    /** Claims the task with the given id, or all finished tasks if there is no id. */
    claim(player, run, { id }) {
      const tasks = recordsOf(player, run);
      const due = id === undefined ? tasks.filter(isClaimable) : [requireClaimableTask(tasks, id)];
      if (!due.length) throw new RequestError(ActivityError.NotReached);
      run.state.taken.push(...due.map(({ code }) => code));
      return due.flatMap(rewardOf);
    },
    settle(player, run) {
      const due = recordsOf(player, run).filter(isClaimable).flatMap(rewardOf);
      // Points are added at once, because the pass that needs them may end on the same day.
      grant(player, due.filter(isPoints));
      return due.filter((reward) => !isPoints(reward));
    },
  });
}
