import { defineErrors } from '#sandbox/core/RequestError';

export const FortressError = defineErrors('DailyFortress', {
  NightClosed: '今晚不做这个梦，请看开放时间',
  DreamLocked: '闯过更多关卡后才会做这个梦',
  NoTries: '今日挑战次数已用完',
  NotBeaten: '还没有赶跑过这个噩梦，不能扫荡',
  AlreadyBeaten: '这个噩梦已经被赶跑了，可以直接扫荡',
});

export const BossError = defineErrors('TrialBoss', {
  NoBossNow: '现在没有首领出没',
  NoGuild: '加入联盟后才能挑战世界boss',
  NoTriesLeft: '今日挑战次数已用完',
});
