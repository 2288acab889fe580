import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BaseView } from '#core/view/BaseView';
import type { TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import type { TaskRow } from '../../common/TaskRow';
import { TaskModule } from '../TaskModule';
import { TaskModuleEventType } from '../TaskModuleEventType';
import { TaskProxy } from '../TaskProxy';
import type { TaskVO } from '../TaskVO';
import { taskRowsOf } from './taskRowsOf';

/** Page of the task window: points at the top, task list below. */
export abstract class TaskPage extends BaseView {
  override useDefaultAnimation = false;
  protected abstract readonly type: Type;
  private isClaiming = false;
  private rows: readonly TaskRow[] = [];

  private get list(): ScrollerListComponent {
    return this.component('scrollerView', ScrollerListComponent);
  }

  override addEvents(): void {
    const { Ins } = TaskModule;
    this.listen(Ins, TaskModuleEventType.UpdateOneTaskInfo, this.onTaskChanged);
    this.listen(Ins, TaskModuleEventType.UpdateList, () => this.runOnNextFrame(this.showTasks));
    this.listen(Ins, TaskModuleEventType.UpdatePoints, () => this.runOnNextFrame(this.showPoints));
  }

  override updateView(): void {
    this.isClaiming = false;
    this.rows = [];
    this.showPoints();
    this.showTasks();
  }

  protected abstract showPoints(): void;

  /**
   * Shows the tasks. If the order of the rows hasn't changed, the rows are updated in place, so that the list keeps its
   * scroll position.
   */
  private showTasks(): void {
    const rows = taskRowsOf(TaskModule.Ins.getShownTasks(this.type), this.claimAll);
    const isInOrder = rows.length === this.rows.length && rows.every(({ id }, i) => id === this.rows[i].id);
    this.rows = rows;
    if (!isInOrder || rows.length === 0) this.list.replaceAll([...rows]);
    else for (const [i, row] of rows.entries()) this.list.updateItem(i, row);
  }

  private onTaskChanged(_type: TaskModuleEventType, [task]: [TaskVO]): void {
    if (task.type === this.type) this.runOnNextFrame(this.showTasks);
  }

  /** Claims the rewards of all finished tasks on the page. */
  private readonly claimAll = (): void => {
    if (this.isClaiming) return;
    this.isClaiming = true;
    TaskProxy.Ins.GetTaskAllRewardRequest({ type: this.type }, [], () => {
      this.isClaiming = false;
    });
  };
}
