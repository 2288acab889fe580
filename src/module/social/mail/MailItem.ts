import { TEXT_COLORS } from '#component/kit/basics';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityLO } from '#config/schema/entities';
import { TimerManager } from '#core/time/TimerManager';
import { twoDigits } from '#core/time/timeTexts';
import { DAY } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import { fillMarkup, stripMarkup } from '#engine/text/markup';
import { MailModule } from './MailModule';
import { MailProxy } from './MailProxy';
import { isUnread, type Mail, mailTitleOf, parseAttachs } from './mailTexts';

const NO_EXPIRY_TEXT = '无限期';
const MAX_PREVIEW_LENGTH = 30;
/** Maximum number of attachments shown in a row. */
const MAX_SHOWN_ATTACHMENTS = 4;

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    MailItem: MailItem;
  }
}

/** Text colour of a read mail. */
const READ_COLOR = 0x75513a;

/** List row of a mail. Each method returns the properties for the node of the same name. */
@RefClass
export class MailItem extends ListItemRenderComponent<Mail | undefined> {
  img_card() {
    return { source: `resources/ui/common/panel/${this.isUnread ? 'card' : 'card_read'}` };
  }

  img_iocn() {
    return { source: `mail/ui/yj_img_xinfeng${this.isUnread ? '2' : ''}` };
  }

  img_dot() {
    return { active: this.isUnread };
  }

  /** Title of the mail. If `mode` is 1, the date is in front of the title. */
  lb_title(mode = 1) {
    const { data } = this;
    if (!data) return { string: '' };
    const date = new Date((data.sendTime ?? 0) * 1000);
    const prefix = mode === 1 ? `${date.getMonth() + 1}月 ${date.getDate()}日  ` : '';
    return { string: prefix + mailTitleOf(data), color: this.isUnread ? TEXT_COLORS.text : READ_COLOR };
  }

  /**
   * Text of the mail. `mode` 0 returns a short preview, which is hidden if the mail has attachments. Higher modes
   * return the whole text as markup.
   */
  lb_content(mode = 0) {
    const { data } = this;
    if (!data) return { string: '' };
    const text = MailModule.Ins.getContentText(data.key ?? 0, data.propertys ?? '', data.content ?? '');
    if (mode > 0) return { string: text };
    const color = this.isUnread ? TEXT_COLORS.soft : READ_COLOR;
    return { string: previewOf(text), color, active: !this.hasAttachs };
  }

  lb_time() {
    if (!this.data) return { string: '' };
    const { daysLeft } = this;
    if (daysLeft === null) return { string: NO_EXPIRY_TEXT, color: TEXT_COLORS.stress };
    return { string: `剩余${daysLeft}天`, color: daysLeft < 2 ? TEXT_COLORS.warning : TEXT_COLORS.stress };
  }

  /** Sender, date and remaining time. */
  lb_time2() {
    const { data, daysLeft } = this;
    if (!data) return { string: '' };
    const date = new Date((data.sendTime ?? 0) * 1000);
    const sent = `${twoDigits(date.getMonth() + 1)}月${twoDigits(date.getDate())}日`;
    const left = daysLeft !== null ? `剩余${daysLeft}天` : data.expireTime ? '已过期' : NO_EXPIRY_TEXT;
    const sender = data.sender?.name ?? '系统管理员';
    return { string: fillMarkup('{sender}\n{sent}  <color=#557753>{left}</color>', { sender, sent, left }) };
  }

  gp_reward() {
    return { dataProvider: this.attachs.slice(0, MAX_SHOWN_ATTACHMENTS), opacity: this.isUnread ? 255 : 140 };
  }

  lb_more() {
    const hiddenCount = this.attachs.length - MAX_SHOWN_ATTACHMENTS;
    return { string: `+${hiddenCount}`, active: hiddenCount > 0 };
  }

  lb_status() {
    return { active: !this.isUnread && this.hasAttachs };
  }

  btn_get() {
    return { active: this.canCollect };
  }

  /** Marks the mail as read and collects its attachments. */
  read(onEnd = this.lockButton('btn_get')): void {
    if (this.data) MailProxy.Ins.ReadMailRequest({ uuid: this.data.uuid }, [], onEnd);
  }

  protected get isUnread(): boolean {
    return !!this.data && isUnread(this.data);
  }

  protected get attachs(): EntityLO[] {
    return (this.data && parseAttachs(this.data)) ?? [];
  }

  protected get hasAttachs(): boolean {
    return this.attachs.length > 0;
  }

  protected get canCollect(): boolean {
    return this.isUnread && this.hasAttachs;
  }

  /** Full days until the mail expires; null if it never expires or has expired already. */
  private get daysLeft(): number | null {
    const seconds = (this.data?.expireTime ?? 0) - TimerManager.Ins.getServerTime();
    return seconds > 0 ? Math.floor(seconds / DAY) : null;
  }
}

function previewOf(markup: string): string {
  const characters = [...stripMarkup(markup).replace(/\s*\n\s*/g, '')];
  return characters.length > MAX_PREVIEW_LENGTH
    ? `${characters.slice(0, MAX_PREVIEW_LENGTH).join('')}...`
    : characters.join('');
}
