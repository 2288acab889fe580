/*
 * Lays out the page of the daily club tasks: two numbered rules, the task list and the button to
 * the club.
 */
import { goButton, heading, numberedTexts, taskList, welfarePage } from './communityElements';

export default welfarePage(
  'communityWelfare/prefabs/CommunityWelfareGameTask',
  [
    heading('任 务', 3),
    ...numberedTexts(['发帖和点赞任务每天可以领取一次奖励', '任务每天0点重置'], 10.5),
    taskList(28.5),
  ],
  [goButton('进入游戏圈')],
);
