import { SecondAchievementTaskLO, TaskLO } from '#config/tables/task';
import { isTaskDone } from '#config/taskRules';
import { RANKING_TASK } from '#define/Ranking';
import { LogMgr } from '#extension/event/LogMgr';
import { type Task_Task_S2C, TaskType_Task_Enum as Type } from '#proxy/TaskProto';

export class TaskVO {
  code = 0;
  type = Type.Zero;
  /** Progress as counted by the server. */
  key = 0;
  /** Whether the reward was claimed. */
  isTarget = false;
  isDone = false;
  target = 0;

  get config(): TaskLO | SecondAchievementTaskLO | undefined {
    const { type, code } = this;
    const row = type === Type.SecondAchievement ? SecondAchievementTaskLO.get(code) : TaskLO.get(code);
    if (!row) LogMgr.logError(`找不到任务配置 type=${type} ${code}=${code}`);
    return row;
  }

  get isClaimable(): boolean {
    return this.isDone && !this.isTarget;
  }

  /** Updates the task with data from the server. Returns false if the configuration has no task with this code. */
  update({ code = 0, key = 0, isTarget = false }: Partial<Task_Task_S2C>, type: Type): boolean {
    Object.assign(this, { code, key, isTarget, type });
    const { config } = this;
    this.target = config?.target?.[0] ?? 0;
    this.isDone = isTaskDone(config?.target, key, config && RANKING_TASK.includes(config.subType));
    return config !== undefined;
  }
}
