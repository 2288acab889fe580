import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as MailProto from '#proxy/MailProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { MailModule } from './MailModule';

@ProxyRegister
export class MailProxy extends proxy(MailProto) {
  static get Ins(): MailProxy {
    return singleton(MailProxy);
  }

  GetMailListRResponse({ mails }: MailProto.GetMailListR_Mail_S2C): void {
    MailModule.Ins.setMails(mails ?? []);
  }

  ReadMailRResponse({ uuids, clientReward }: MailProto.ReadMailR_Mail_S2C): void {
    MailModule.Ins.markRead(uuids ?? []);
    EntityDataParser.Ins.handleClientRewardAndCost(clientReward, undefined, true);
  }

  DelMailRResponse({ uuids }: MailProto.DelMailR_Mail_S2C): void {
    if (uuids) MailModule.Ins.removeMails(uuids);
    else PopMgr.Ins.refuse('没有可删除的邮件');
  }

  NewMailPPush({ mail }: MailProto.NewMailP_Mail_S2C): void {
    if (mail) MailModule.Ins.putMail(mail);
  }

  AutoDelMailPPush({ uuids }: MailProto.AutoDelMailP_Mail_S2C): void {
    MailModule.Ins.removeMails(uuids ?? []);
  }

  AutoModMailPPush({ mail }: MailProto.AutoModMailP_Mail_S2C): void {
    if (mail) MailModule.Ins.putMail(mail);
  }

  AddPersonalMailRResponse(): void {
    PopMgr.Ins.show('私信已发送');
  }

  GetMailBlackListRResponse({ playerIds }: MailProto.GetMailBlackListR_Mail_S2C): void {
    MailModule.Ins.setBlackList(playerIds ?? []);
  }

  JoinMailBlackListRResponse({ playerId }: MailProto.JoinMailBlackListR_Mail_S2C): void {
    if (playerId) MailModule.Ins.changeBlackList(playerId, true);
  }

  TickOutMailBlackListRResponse({ playerId }: MailProto.TickOutMailBlackListR_Mail_S2C): void {
    if (playerId) MailModule.Ins.changeBlackList(playerId, false);
  }
}
