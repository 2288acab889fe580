/*
 * Declares the guild war's refusals, from closed enrolment phases to full routes and spent
 * rockets, with Chinese messages.
 */
import { defineErrors } from '#sandbox/core/RequestError';

export const WarError = defineErrors('GuildWar', {
  NotNow: '现在不是报名布阵阶段',
  NoMatch: '联盟还没有参加本轮联赛',
  Enrolled: '本轮已经报名',
  Elsewhere: '本轮已随其他联盟报名',
  RouteFull: '这一路已经满员',
  NoTeam: '请先布阵',
  Moved: '该成员已经换线',
  NoRocket: '照明火箭已经用完',
  Lit: '本轮已经发射过照明火箭',
  NoRound: '该轮对战尚未开始',
});
