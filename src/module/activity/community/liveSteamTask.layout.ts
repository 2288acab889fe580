/*
 * Lays out the live streaming tasks with the button that starts a stream.
 */
import { goButton, heading, taskList, welfarePage } from './communityElements';

export default welfarePage(
  'communityWelfare/prefabs/LiveSteamTask',
  [heading('直播任务', 7), taskList(17)],
  [goButton('一键直播')],
);
