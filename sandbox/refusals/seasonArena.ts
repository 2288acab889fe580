import { refusals } from '#sandbox/core/ErrorCode';

export const ArenaError = refusals('SeasonArena', {
  NoTicket: '竞技券不足',
  NotOffered: '对手已更新，请重新选择',
});
