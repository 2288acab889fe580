import { REWARD_STATUS } from '#define/Reward';
import type { TaskListCode } from '#rules/activities/tasks';
import type { ActCommonListView } from '../common/list/ActCommonListView';
import type { ActivityRow } from '../common/list/ActivityRow';
import { goToTask, taskRows } from './taskRows';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type AnyList = abstract new (...args: any[]) => ActCommonListView;

/** Adds the rows of an activity's tasks to a list view. */
export function withTaskList<B extends AnyList>(base: B) {
  abstract class TaskListView extends base {
    override getDataList(): ActivityRow[] {
      return taskRows(this.code as TaskListCode, (row) => this.onBtnTap(row));
    }

    /** Claims the rewards of all finished tasks at once, or opens the module of an unfinished one. */
    override onBtnTap(row: ActivityRow): void {
      if (row.status === REWARD_STATUS.AVAILABLE) this.claim({});
      else goToTask(row);
    }
  }
  return TaskListView;
}
