import { showRows } from '#component/list/showRows';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { DailyTask_Task_S2C, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { boxesOf, canOpenBox, isBoxOpened } from '../rewardBoxes';
import { DailyTaskRewardBoxComp } from './DailyTaskRewardBoxComp';
import { TaskPage } from './TaskPage';

/** Page of the daily or weekly tasks. Tasks give points, and points open reward boxes. */
export abstract class ActivenessView extends TaskPage {
  protected abstract override readonly type: Type.Daily | Type.Week;

  protected abstract get pointsInfo(): DailyTask_Task_S2C | undefined;
  protected abstract requestBoxReward(id: number, onEnd: OnEnd): void;

  protected override showPoints(): void {
    const { pointsInfo } = this;
    const boxes = boxesOf(this.type);
    const goal = boxes.at(-1)?.exp ?? 0;
    const points = Math.min(pointsInfo?.exp ?? 0, goal);
    this.label('activation_lb').string = `${points}`;
    this.label('activation_goal').string = `/${goal}`;
    const bar = this.component('taskProgressBar', commonProgressBar);
    bar.maxValue = goal;
    bar.curValue = points;
    showRows(this.node('box_content').getComponentsInChildren(DailyTaskRewardBoxComp), boxes, (boxItem, box) => {
      boxItem.data = {
        exp: box.exp,
        rewards: box.rewards?.triples ?? [],
        isOpened: isBoxOpened(pointsInfo, box),
        canOpen: canOpenBox(pointsInfo, box),
        open: (onEnd) => this.requestBoxReward(box.id, onEnd),
      };
    });
  }
}
