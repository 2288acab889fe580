import { defineErrors } from '#sandbox/core/RequestError';

export const ActivityError = defineErrors('Activity', {
  NotOpen: '活动没有开放',
  Locked: '活动还没有解锁',
  NotReached: '还没有达成领取条件',
  Taken: '奖励已经领取过了',
  Damaged: '请求无效，请重新打开活动',
  NoSuchEntry: '活动内容已更新',
  NoGameLeft: '今天的次数已经用完，明天再来吧',
  NotBegun: '这一局还没有开始',
  ImpossibleScore: '成绩无效，请重新开始',
  WrongRune: '请正确放入符文',
});
