import { RefClass } from '#engine/base/ClassUtils';

/** Where a tap on a toast leads: to an activity, or to a page of the task window. */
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
  /** Target of a tap on the toast: the code of an activity, or a `TaskViewType`. */
  jumpCode = 0;

  impl(): void {}

  recover(): void {
    Object.assign(this, { code: 0, titleStr: '', descStr: '', popType: TaskPopType.None, jumpCode: 0 });
  }
}
