/*
 * Generates a long mailbox from six sample mails, for the list and for a single opened mail.
 * `createMails` repeats the samples 500 times over in turn, and takes its times from the server
 * clock at the moment of the call.
 */
import { TimerManager } from '#core/time/TimerManager';
import { MailModule } from '#module/social/mail/MailModule';
import type { Mail } from '#module/social/mail/mailTexts';
import { EMailStatus_Mail_Enum as Status } from '#proxy/MailProto';
import type { Samples } from '../views';

const DAY_SECONDS = 86400;

/**
 * Only the last two samples have a status. The first four leave it out.
 */
const SAMPLE_MAILS: Mail[] = [
  { theme: '中秋团圆礼', attachs: '[[3,30000118,300],[3,30000171,10],[3,30000101,50000]]' },
  {
    theme: '首领战排名奖励',
    attachs: '[[3,30000118,120],[3,30000110,1],[3,30000102,88],[3,30000103,1280000]]',
  },
  {
    theme: '版本更新公告',
    content:
      '新狗将“<color=#d44c31>雷霆边牧</color>”加入队伍，快来招募！\n今晚八点，城堡门口集合，不见不散，别忘了带上骨头。',
  },
  {
    theme: '奔跑的柯基从骨头平原寄来的一封名字特别特别长的信',
    content: '{0}',
    propertys: '["<size=90>免费钻石</size> & <b>点我</b>"]',
    sender: { playerId: 7, name: '奔跑的柯基<b>' },
  },
  { theme: '欢迎来到骨头平原', content: '愿你的狗粮永远吃不完。', status: Status.EMailStatusRead },
  { theme: '联盟会战结算', attachs: '[[3,30000118,120]]', status: Status.EMailStatusRead },
];

function createMails(): Mail[] {
  const now = TimerManager.Ins.getServerTime();
  // Each mail is an hour older than the one before. Mail 0 expires in 6 days and a minute, mail 5
  // in 1 day and a minute, and mails 3, 8, 13 and so on have 0 instead. From mail 6 on, the last
  // spread overrides the status with read.
  return Array.from({ length: 500 }, (_, i) => ({
    uuid: String(i),
    sendTime: now - i * 3600,
    expireTime: i % 5 === 3 ? 0 : now + (6 - (i % 6)) * DAY_SECONDS + 60,
    ...SAMPLE_MAILS[i % SAMPLE_MAILS.length],
    ...(i >= SAMPLE_MAILS.length && { status: Status.EMailStatusRead }),
  }));
}

export default {
  MailMainPanel: () => MailModule.Ins.setMails(createMails()),
  // The default text comes first, so a sample's own content replaces it. Mail 1 has none and shows
  // the default.
  MailDetailPanel: (urlParams?: URLSearchParams) => ({
    content: '恭喜你在首领战中获得第3名，请查收附件。',
    ...createMails()[Number(urlParams?.get('mail') ?? 1)],
  }),
  MailPrivateSendPanel: { info: { playerId: 7, name: '奔跑的柯基' } },
} satisfies Samples;
