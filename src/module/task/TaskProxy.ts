import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import * as TaskProto from '#proxy/TaskProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { TaskModule } from './TaskModule';

const { TaskType_Task_Enum: Type } = TaskProto;

/** Gives the reward to the player and shows it at once. */
const showReward = (reward: SClientReward_GameDef_S2C | undefined) => EntityDataParser.Ins.applyAndShowReward(reward);

@ProxyRegister
export class TaskProxy extends proxy(
  TaskProto,
  {
    changedTasks: (tasks) => TaskModule.Ins.applyChanges(tasks),
    dailyTask: (info) => {
      TaskModule.Ins.dailyTaskInfo = info;
    },
    weekTask: (info) => {
      TaskModule.Ins.weekTask = info;
    },
    secondAchievementTask: (info) => {
      TaskModule.Ins.secAchInfo?.update(info);
      TaskModule.Ins.notifyProgress();
    },
  },
  {
    changedTasks: (_proxy, done, { type = Type.Zero }) => TaskModule.Ins.fetch(type, done),
    dailyTask: (proxy, done) => proxy.GetDailyTaskRequest({ type: Type.Daily }, [], done),
    weekTask: (proxy, done) => proxy.GetWeekTaskRequest({ type: Type.Week }, [], done),
    secondAchievementTask: (proxy, done) => proxy.GetSecondAchievementTaskRequest([], done),
  },
) {
  static get Ins(): TaskProxy {
    return singleton(TaskProxy);
  }

  /** Passes the answer and the request to the callback that the caller supplied. */
  GetTaskInfoRResponse(message: TaskProto.GetTaskInfoR_Task_S2C, [request, callback]: CacheArgs): void {
    if (typeof callback === 'function') callback(message, request);
  }

  GetTaskRewardRResponse({ clientReward }: TaskProto.GetTaskRewardR_Task_S2C): void {
    showReward(clientReward);
  }

  GetTaskAllRewardRResponse({ clientReward }: TaskProto.GetTaskAllRewardR_Task_S2C): void {
    showReward(clientReward);
  }

  GetSecondAchievementLevelRewardRResponse({
    clientReward,
  }: TaskProto.GetSecondAchievementLevelRewardR_Task_S2C): void {
    showReward(clientReward);
  }

  ReceieveDailyTaskBoxRewardRResponse({ clientReward }: TaskProto.ReceieveDailyTaskBoxRewardR_Task_S2C): void {
    showReward(clientReward);
  }

  ReceieveWeekTaskBoxRewardRResponse({ clientReward }: TaskProto.ReceieveWeekTaskBoxRewardR_Task_S2C): void {
    showReward(clientReward);
  }
}
