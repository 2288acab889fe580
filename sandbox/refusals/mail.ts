import { refusals } from '#sandbox/core/ErrorCode';

export const MailError = refusals('Mail', {
  NoSuchMail: '邮件不存在',
  MessageRefused: '对方拒收了你的私信',
  NothingToDelete: '没有可删除的邮件',
});
