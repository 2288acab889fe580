import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import { UILayerType } from '#extension/view/layers';
import { MailLetter } from './MailLetter';
import { EmailEventType, MailModule } from './MailModule';
import { MailPrivateSendPanel } from './MailPrivateSendPanel';
import { hasAttachs, isUnread, type Mail } from './mailTexts';

/** Panel that shows one mail in full. */
@RefClass
export class MailDetailPanel extends BasePanel<Mail> {
  override readonly skinName = 'mail/prefabs/mailDetailPanel';

  private get letter(): MailLetter {
    return this.component('letter', MailLetter);
  }

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.onTap('btn_ope', this.collect);
    this.onTap('btn_reply', this.reply);
    this.listen(MailModule.Ins, EmailEventType.ReadMailSuccess, this.onRead);
  }

  override updateView(mail: Mail): void {
    this.letter.data = mail;
    this.component('scroll', ScrollView).scrollToTop();
  }

  /**
   * Marks the mail as read when the panel closes. A mail with attachments stays unread until the player collects them.
   */
  override onClose(): void {
    const { data: mail } = this.letter;
    if (mail && isUnread(mail) && !hasAttachs(mail)) this.letter.read();
  }

  private collect(): void {
    this.letter.read(this.lockButton('btn_ope'));
  }

  /** Closes the panel when its mail has been read. Ignores answers that belong to other mails. */
  private onRead(_event: EmailEventType, [uuids]: [readonly string[]]): void {
    if (uuids.includes(this.letter.data?.uuid ?? '')) this.close();
  }

  private reply(): void {
    const info = this.letter.data?.sender;
    if (!info) return;
    if (MailModule.Ins.isInBlackList(info.playerId ?? 0)) PopMgr.Ins.showReason('对方在你的黑名单中');
    else UIMgr.Ins.open(MailPrivateSendPanel, UILayerType.View, { info });
  }
}
