import { RefClass } from '#engine/base/ClassUtils';

/** Target of a tap on a toast: an activity, or a page of the task window. */
export enum TaskPopType {
  None,
  Activity,
  Task,
}

/** Data of a toast. */
@RefClass
export class TaskAchievePopInfoVo {
  /** Code of the finished task. */
  code = 0;
  titleStr = '';
  descStr = '';
  popType = TaskPopType.None;
  /** Code of the activity, or a `TaskViewType`. */
  jumpCode = 0;

  impl(): void {}

  recover(): void {
    Object.assign(this, { code: 0, titleStr: '', descStr: '', popType: TaskPopType.None, jumpCode: 0 });
  }
}
