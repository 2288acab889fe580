/*
 * Keeps the player's mails and blacklist on the client and tells the rest of the game when they
 * change. Fetching only sends requests; the data comes in through the methods that set, add,
 * remove or mark mails and those that change the blacklist. Changes to the mails end in
 * notifyChange, which updates the notice and then the views, while blacklist changes send their
 * own event.
 */
import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EMailStatus_Mail_Enum as Status } from '#proxy/MailProto';
import { MailProxy } from './MailProxy';
import { isUnread, type Mail, mailBodyOf } from './mailTexts';

export enum EmailEventType {
  UpdateEmailList,
  ReadMailSuccess,
  BlackListChange,
}

/** The player's mails and blacklist. */
@MVCRegister
@RefClass
export class MailModule extends BaseModule<
  Events<EmailEventType, { [EmailEventType.ReadMailSuccess]: [uuids: readonly string[]] }>
> {
  static get Ins(): MailModule {
    return singleton(MailModule);
  }

  private mails = new List<Mail>();
  private blackList = new Set<number>();

  override onEnterGame(): void {
    // Makes both modules open the same panel, because its list contains mails from the game and messages from other
    // players.
    for (const module of [Module.Mail, Module.PersonalMail])
      this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(module, 'MailMainPanel'));
    // The notice asks hasUnread for its state, so it has to be updated whenever mails or their
    // status change.
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.MailMain, this.hasUnread, this, Module.Mail));
    // Requests the mails after each login, because the server hasn't pushed those that arrived while the client was
    // disconnected.
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.fetch);
    this.fetch();
  }

  override onUpdateData(): void {
    this.fetch();
  }

  override onExitGame(): void {
    this.blackList.clear();
    // Goes through setMails instead of just emptying the list, so that the notice and open views
    // also drop the old mails.
    this.setMails([]);
  }

  fetch(): void {
    MailProxy.Ins.GetMailListRequest();
    MailProxy.Ins.GetMailBlackListRequest();
  }

  getMailList(): List<Mail> {
    return this.mails;
  }

  /** Returns the text of a mail as markup. */
  getContentText(key: number, propertys: string, content: string): string {
    return mailBodyOf(key, propertys, content);
  }

  isInBlackList(playerId: number): boolean {
    return this.blackList.has(playerId);
  }

  hasUnread(): boolean {
    return this.mails.some(isUnread);
  }

  setMails(mails: readonly Mail[]): void {
    // Builds a new list on each change, so a list handed out earlier by getMailList doesn't gain
    // or lose mails.
    this.mails = new List(...mails);
    this.notifyChange();
  }

  /** Adds a mail, or replaces it if it is already in the list. */
  addOrReplaceMail(mail: Mail): void {
    // A replaced mail moves to the end: replacing a in [a, b] gives [b, a]. MailMainPanel sorts
    // the mails itself, so it doesn't depend on this order.
    this.setMails([...this.mails.filter(({ uuid }) => uuid !== mail.uuid), mail]);
  }

  removeMails(uuids: readonly string[]): void {
    this.setMails(this.mails.filter(({ uuid = '' }) => !uuids.includes(uuid)));
  }

  markRead(uuids: readonly string[]): void {
    // Changes the mail objects in place, unlike the other methods, which build a new list. The
    // status must be set before ReadMailSuccess goes out, because MailDetailPanel closes on that
    // event and checks in onClose whether its mail is still unread.
    for (const mail of this.mails) if (uuids.includes(mail.uuid ?? '')) mail.status = Status.EMailStatusRead;
    this.notifyChange();
    this.dispatchEvent(EmailEventType.ReadMailSuccess, uuids);
  }

  setBlackList(playerIds: readonly number[]): void {
    // Replaces the whole blacklist and removes duplicates; changeBlackList alters a single player
    // instead.
    this.blackList = new Set(playerIds);
    this.dispatchEvent(EmailEventType.BlackListChange);
  }

  changeBlackList(playerId: number, isBlocked: boolean): void {
    // Blocking a player twice, or unblocking one who isn't listed, leaves the set as it is, but
    // the event is still sent.
    if (isBlocked) this.blackList.add(playerId);
    else this.blackList.delete(playerId);
    this.dispatchEvent(EmailEventType.BlackListChange);
  }

  private notifyChange(): void {
    // Call this only after the mails have changed, because the listeners read the current list.
    NoticeMgr.Ins.updateNotice(NoticeType.MailMain);
    this.dispatchEvent(EmailEventType.UpdateEmailList);
  }
}
