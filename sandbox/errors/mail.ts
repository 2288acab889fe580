/*
 * Declares the mail refusals; the unread limit in the text comes from `MAX_UNREAD_MESSAGES`.
 */
import { MAX_UNREAD_MESSAGES } from '#proxy/MailProto';
import { defineErrors } from '#sandbox/core/RequestError';

export const MailError = defineErrors('Mail', {
  NoSuchMail: '邮件不存在',
  MessageRefused: '对方拒收了你的私信',
  NothingToDelete: '没有可删除的邮件',
  TooManyUnread: `对方还有你的${MAX_UNREAD_MESSAGES}封私信没看，等等再写吧`,
});
