import { EMailType_Mail_Enum as Type } from '#proxy/MailProto';
import type { MailContent } from '#sandbox/features/mail';
import { diamonds, food, heroShards, item } from './items';

/** Mails that a new player finds in the mailbox. */
export const STARTING_MAILS: readonly MailContent[] = [
  { key: Type.EMailTypeCreateRole, attachs: [item('heroChoice'), diamonds(300), food(10000), item('call', 5)] },
  {
    key: Type.EMailTypeReward,
    theme: '开服庆典礼',
    attachs: [item('newcomer'), heroShards(410003, 10), item('bone', 50), item('torch', 2), item('candy', 10)],
    days: 7,
  },
  {
    key: Type.EMailTypeSystem,
    theme: '版本更新公告',
    content:
      '新狗将“<color=#d44c31>武圣柴帅</color>”加入队伍，快来招募！\n\n' +
      '<color=#277671>【新增】</color>水晶塔开放第三层。\n' +
      '<color=#277671>【优化】</color>狗将们学会了排队吃饭。',
    age: 1,
    days: 5,
  },
  {
    key: Type.EMailTypePersonalMessage,
    propertys: ['汪！今晚一起打首领吗？带上骨头和火把！'],
    // A robot player.
    from: 1001,
    age: 1,
  },
];
