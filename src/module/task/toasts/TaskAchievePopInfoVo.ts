import { RefClass } from '#engine/base/ClassUtils';

/** Where a tap on a toast leads: to an activity, or to a page of the task window. */
export enum TaskPopType {
  None,
  Activity,
  Task,
}

/** One toast. */
@RefClass
export class TaskAchievePopInfoVo {
  /** Of the task that it is about. */
  code = 0;
  titleStr = '';
  descStr = '';
  popType = TaskPopType.None;
  /** The code of the activity, or a `TaskViewType`. */
  jumpCode = 0;

  impl(): void {}

  recover(): void {
    Object.assign(this, { code: 0, titleStr: '', descStr: '', popType: TaskPopType.None, jumpCode: 0 });
  }
}
