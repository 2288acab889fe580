/*
 * Supplies the node properties for a mail that is shown in full. It builds on MailItem, which
 * provides the mail's read state, its attachments and the request to read it, and swaps the short
 * row texts for the longer variants. The visibility of attachments and buttons also decides how
 * much height is left for the text.
 */
import { MailLO } from '#config/tables/item';
import { formatDateTime } from '#core/time/timeTexts';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { MailItem } from './MailItem';
import './Postman';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MailLetter: MailLetter;
  }
}

const HEADER_HEIGHT = 132;
const GAP = 16;
const ATTACHMENTS_HEIGHT = 176;
const BUTTON_HEIGHT = 88;

/** An opened mail with its full text. */
@RefClass
export class MailLetter extends MailItem {
  override lb_title() {
    // Leaves the date out of the title, since lb_date shows it separately.
    return super.lb_title(0);
  }

  override lb_time() {
    return super.lb_time2();
  }

  /** Background of the text. Its height is the space that the other elements leave free. */
  paper() {
    const attachmentsHeight = this.hasAttachs ? ATTACHMENTS_HEIGHT + GAP : 0;
    const buttonsHeight = this.canCollect || this.canReply ? BUTTON_HEIGHT + GAP : 0;
    // For example, at a node height of 1000, an unread mail with attachments leaves 1000 - 132 -
    // 16 - 192 - 104 = 556. The conditions must match those of accessory and buttons, or the text
    // would overlap them or leave a hole.
    return { height: this.node.height - HEADER_HEIGHT - GAP - attachmentsHeight - buttonsHeight };
  }

  rt_content() {
    return super.lb_content(1);
  }

  lb_theme() {
    const { sender, key = 0 } = this.data ?? {};
    // Prefers the sender's name, then the name configured for the mail's key, then a general word
    // for the system.
    return { string: `from:${sender?.name ?? MailLO.get(key)?.name ?? '系统'}` };
  }

  lb_date() {
    return { string: formatDateTime(this.data?.sendTime ?? 0) };
  }

  strap() {
    return { active: this.hasAttachs };
  }

  /** Picture of the postman, who salutes once the player has collected the attachments. */
  postman_picture() {
    return { source: `mail/ui/postman${this.hasAttachs && !this.isUnread ? '_paid' : ''}` };
  }

  accessory() {
    return { active: this.hasAttachs };
  }

  list_item() {
    return { dataProvider: this.attachs };
  }

  achieveImg() {
    return this.lb_status();
  }

  buttons() {
    return { active: this.canCollect || this.canReply };
  }

  btn_ope() {
    return this.btn_get();
  }

  btn_reply() {
    return { active: this.canReply };
  }

  private get canReply(): boolean {
    // Needs a sender to answer and the personal mail feature to be unlocked for the player.
    return !!this.data?.sender && UnlockMgr.Ins.checkPass(Module.PersonalMail).allow;
  }
}
