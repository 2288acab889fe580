import { defineErrors } from '#sandbox/core/RequestError';

export const MailError = defineErrors('Mail', {
  NoSuchMail: '邮件不存在',
  MessageRefused: '对方拒收了你的私信',
  NothingToDelete: '没有可删除的邮件',
});
