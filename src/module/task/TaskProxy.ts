import { singleton } from '#extension/base/singleton';
import type { Cache } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import * as TaskProto from '#proxy/TaskProto';
import { EntityDataParser } from '../entity/EntityDataParser';
import { TaskModule } from './TaskModule';

const { TaskType_Task_Enum: Type } = TaskProto;

/** What a prize brings is shown at once. */
const take = (reward: SClientReward_GameDef_S2C | undefined) =>
  EntityDataParser.Ins.handleClientRewardAndCost(reward, undefined, true);

@ProxyRegister
export class TaskProxy extends proxy(TaskProto) {
  static get Ins(): TaskProxy {
    return singleton(TaskProxy);
  }

  /** Whoever asks hands in the request, and who takes the answer to it. */
  GetTaskInfoRResponse(message: TaskProto.GetTaskInfoR_Task_S2C, [request, answer]: Cache): void {
    if (typeof answer === 'function') answer(message, request);
  }

  TaskPPush({ type = Type.Zero, tasks }: TaskProto.TaskP_Task_S2C): void {
    TaskModule.Ins.move(tasks ?? [], type);
  }

  GetTaskRewardRResponse({ clientReward }: TaskProto.GetTaskRewardR_Task_S2C): void {
    take(clientReward);
  }

  GetTaskAllRewardRResponse({ clientReward }: TaskProto.GetTaskAllRewardR_Task_S2C): void {
    take(clientReward);
  }

  GetSecondAchievementTaskRResponse(message: TaskProto.GetSecondAchievementTaskR_Task_S2C): void {
    this.takeLevel(message);
  }

  GetSecondAchievementLevelRewardRResponse(message: TaskProto.GetSecondAchievementLevelRewardR_Task_S2C): void {
    this.takeLevel(message);
    take(message.clientReward);
  }

  SecondAchievementTaskPPush(message: TaskProto.SecondAchievementTaskP_Task_S2C): void {
    this.takeLevel(message);
  }

  GetDailyTaskRResponse({ dailyTask }: TaskProto.GetDailyTaskR_Task_S2C): void {
    TaskModule.Ins.dailyTaskInfo = dailyTask;
  }

  DailyTaskPPush({ dailyTask }: TaskProto.DailyTaskP_Task_S2C): void {
    TaskModule.Ins.dailyTaskInfo = dailyTask;
  }

  ReceieveDailyTaskBoxRewardRResponse(message: TaskProto.ReceieveDailyTaskBoxRewardR_Task_S2C): void {
    TaskModule.Ins.dailyTaskInfo = message.dailyTask;
    take(message.clientReward);
  }

  GetWeekTaskRResponse({ weekTask }: TaskProto.GetWeekTaskR_Task_S2C): void {
    TaskModule.Ins.weekTask = weekTask;
  }

  WeekTaskPPush({ weekTask }: TaskProto.WeekTaskP_Task_S2C): void {
    TaskModule.Ins.weekTask = weekTask;
  }

  ReceieveWeekTaskBoxRewardRResponse(message: TaskProto.ReceieveWeekTaskBoxRewardR_Task_S2C): void {
    TaskModule.Ins.weekTask = message.weekTask;
    take(message.clientReward);
  }

  private takeLevel({ secondAchievementTask }: { secondAchievementTask?: TaskProto.SecondAchievementTask_Task_S2C }) {
    TaskModule.Ins.secAchInfo?.update(secondAchievementTask);
    TaskModule.Ins.announce();
  }
}
