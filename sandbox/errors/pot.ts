/*
 * Declares the refusals for collecting idle rewards and helping friends.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const PotError = defineErrors('HangUpSystem', {
  PotTooYoung: '暂时无法领取挂机奖励',
  OwnLink: '不能为自己助力',
  HasHelped: '已经为这位好友助力过了',
  HelpersFull: '这位好友的助力名额已满',
});
