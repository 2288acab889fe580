import { refusals } from '#sandbox/core/ErrorCode';

export const TaskError = refusals('Task', {
  NotDone: '任务还没有完成',
  Claimed: '奖励已经领取过了',
  NoSuchTask: '任务列表已更新',
});
