/*
 * Shows the mail list with its capacity and offers to read or delete mails in bulk. The panel
 * keeps no mails of its own: it draws what MailModule holds, asks for fresh data when it is
 * opened, and draws again on each UpdateEmailList event. Tapping a row opens that mail in
 * MailDetailPanel.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { ConfigMgr } from '#config/ConfigMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RichText } from '#engine/text/RichText';
import { GrayEffect } from '#extension/effect/GrayEffect';
import { UILayerType } from '#extension/view/layers';
import { MailDetailPanel } from './MailDetailPanel';
import { EmailEventType, MailModule } from './MailModule';
import { MailProxy } from './MailProxy';
import { sortMails } from './mailOrder';
import type { Mail } from './mailTexts';

/** Panel with the list of mails. */
@RefClass
export class MailMainPanel extends BasePanel {
  override readonly skinName = 'mail/prefabs/mailMainPanel';
  /**
   * Whether the last redraw found unread mails; readAll relies on it.
   */
  private canReadAll = false;

  private get list(): ScrollerListComponent {
    return this.component('list_item', ScrollerListComponent);
  }

  override addEvents(): void {
    this.onRowTap('list_item', this.showMail);
    this.onTap('back_btn', this.close);
    this.onTap('btn_getAll', this.readAll);
    this.onTap('btn_deleteAll', this.deleteAll);
    this.listen(MailModule.Ins, EmailEventType.UpdateEmailList, this.redraw);
  }

  override updateView(): void {
    this.canReadAll = false;
    // Draws the mails already in the module first, so the list isn't blank until the answer to
    // fetch arrives and triggers another redraw.
    this.redraw();
    MailModule.Ins.fetch();
  }

  private redraw(): void {
    const { mails, unreadCount } = sortMails(MailModule.Ins.getMailList());
    const maxMails = ConfigMgr.getConstValue('maxMailNum');
    this.list.dataProvider = mails;
    this.component('lb_capacity', RichText).string =
      `<color=#62451c><color=#277671>${mails.length}/${maxMails}</color>  ` +
      `邮箱可容纳<color=#277671>${maxMails}</color>封邮件，注意查收</color>`;
    this.canReadAll = unreadCount > 0;
    // The effect is the inverse of the flag: the button is gray when there is nothing to read.
    this.component('btn_getAll', GrayEffect).enabled = !this.canReadAll;
    this.node('img_unread').active = this.canReadAll;
  }

  private showMail(mail: Mail): void {
    UIMgr.Ins.open(MailDetailPanel, UILayerType.View, mail);
  }

  private readAll(): void {
    // The gray effect is only set as a look here, so the flag is what keeps a tap from sending a
    // request when no mail is unread.
    if (this.canReadAll) MailProxy.Ins.ReadMailRequest({ uuid: '' }, [], this.lockButton('btn_getAll'));
  }

  private deleteAll(): void {
    MailProxy.Ins.DelMailRequest({ uuid: '' }, [], this.lockButton('btn_deleteAll'));
  }
}
