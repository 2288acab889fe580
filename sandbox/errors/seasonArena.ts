/*
 * Declares the season arena's refusals: missing tickets and outdated opponents.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const ArenaError = defineErrors('SeasonArena', {
  NoTicket: '竞技券不足',
  NotOffered: '对手已更新，请重新选择',
});
