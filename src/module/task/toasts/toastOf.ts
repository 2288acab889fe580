import { PoolMgr } from '#extension/pool/PoolMgr';
import { TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { TaskViewType } from '../TaskViewType';
import type { TaskVO } from '../TaskVO';
import { TaskAchievePopInfoVo, TaskPopType } from './TaskAchievePopInfoVo';

const TITLES_AND_PAGES: Partial<Record<Type, readonly [title: string, page: TaskViewType]>> = {
  [Type.Daily]: ['日常任务完成', TaskViewType.Daily],
  [Type.Week]: ['每周任务完成', TaskViewType.Weekly],
  [Type.SecondAchievement]: ['成就达成', TaskViewType.Achievement],
};

export function toastOf({ code, type, config }: TaskVO): TaskAchievePopInfoVo {
  const [titleStr, jumpCode] = TITLES_AND_PAGES[type] ?? ['', TaskViewType.Daily];
  const toast = PoolMgr.Ins.impl(TaskAchievePopInfoVo);
  return Object.assign(toast, { code, titleStr, descStr: config?.name ?? '', popType: TaskPopType.Task, jumpCode });
}
