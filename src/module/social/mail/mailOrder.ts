import { isUnread, type Mail, parseAttachs } from './mailTexts';

/**
 * Sorts mails into three groups: unread mails with attachments, other unread mails, and read mails. The newest mails
 * come first in each group.
 */
export function sortMails(mails: readonly Mail[]): { mails: Mail[]; unreadCount: number } {
  const groups: [Mail[], Mail[], Mail[]] = [[], [], []];
  for (const mail of mails) groups[!isUnread(mail) ? 2 : parseAttachs(mail) ? 0 : 1].push(mail);
  for (const group of groups) group.sort((a, b) => (b.sendTime ?? 0) - (a.sendTime ?? 0));
  return { mails: groups.flat(), unreadCount: groups[0].length + groups[1].length };
}
