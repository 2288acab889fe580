import { RefClass } from '#engine/base/ClassUtils';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import { TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { TaskModule } from '../TaskModule';
import { TaskProxy } from '../TaskProxy';
import { ActivenessView } from './ActivenessView';

@RefClass
export class WeeklyTaskView extends ActivenessView {
  override readonly skinName = 'task/prefabs/view/weekly_task_view';
  protected override readonly type = Type.Week;

  protected override get pointsInfo() {
    return TaskModule.Ins.weekTask;
  }

  protected override requestBoxReward(id: number, onEnd: OnEnd): void {
    TaskProxy.Ins.ReceieveWeekTaskBoxRewardRequest({ id }, [], onEnd);
  }
}
