/*
 * Passes mail data from the server on to `MailModule`, which keeps the mails and the black list.
 * Fields of the protocol go through the handler table, while the answers to requests are applied
 * by the methods below. The black list handlers ignore the answer and take the player from the
 * request that was sent.
 */
import { PopMgr } from '#core/tip/PopMgr';
import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as MailProto from '#proxy/MailProto';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { MailModule } from './MailModule';

@ProxyRegister
export class MailProxy extends proxy(
  MailProto,
  {
    mails: (mails) => MailModule.Ins.setMails(mails),
    mail: (mail) => MailModule.Ins.addOrReplaceMail(mail),
    deletedUuids: (uuids) => MailModule.Ins.removeMails(uuids),
    playerIds: (ids) => MailModule.Ins.setBlackList(ids),
  },
  { deletedUuids: (proxy, done) => proxy.GetMailListRequest([], done) },
) {
  static get Ins(): MailProxy {
    return singleton(MailProxy);
  }

  /** Handles the answer after one or all mails were read. A request without a `uuid` reads all mails. */
  ReadMailRResponse(
    { uuids, clientReward }: MailProto.ReadMailR_Mail_S2C,
    _cache: CacheArgs,
    { uuid }: MailProto.ReadMail_Mail_C2S,
  ): void {
    const { Ins } = MailModule;
    // Prefers the uuids of the answer, then the one from the request, and last the whole local
    // list. An empty list in the answer is passed on as it is, because `??` replaces just null and
    // undefined.
    Ins.markRead(uuids ?? (uuid ? [uuid] : Ins.getMailList().map((mail) => mail.uuid ?? '')));
    EntityDataParser.Ins.applyAndShowReward(clientReward);
  }

  AddPersonalMailRResponse(): void {
    PopMgr.Ins.show('私信已发送');
  }

  JoinMailBlackListRResponse(
    _answer: MailProto.JoinMailBlackListR_Mail_S2C,
    _cache: CacheArgs,
    { playerId }: MailProto.JoinMailBlackList_Mail_C2S,
  ): void {
    // A request without a player leaves the local black list as it is.
    if (playerId) MailModule.Ins.changeBlackList(playerId, true);
  }

  TickOutMailBlackListRResponse(
    _answer: MailProto.TickOutMailBlackListR_Mail_S2C,
    _cache: CacheArgs,
    { playerId }: MailProto.TickOutMailBlackList_Mail_C2S,
  ): void {
    if (playerId) MailModule.Ins.changeBlackList(playerId, false);
  }
}
