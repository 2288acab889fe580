/*
 * Declares the refusals for unfinished, already claimed and outdated tasks.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const TaskError = defineErrors('Task', {
  NotDone: '任务还没有完成',
  Claimed: '奖励已经领取过了',
  NoSuchTask: '任务列表已更新',
});
