/*
 * Edits the guild's notice, starting from the current text. Confirming checks the length, then
 * that the text isn't empty, then the text itself, and sends it only if all checks pass.
 */
import { ConstLO } from '#config/tables/constant';
import { checkTypedText } from '#core/sdk/checkText';
import { PopMgr } from '#core/tip/PopMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

/** Edits the guild's notice. */
@RefClass
export class GuildUpdateNoticeView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildUpdateNoticeView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('confirmBtn', this.confirm);
  }

  override updateView(): void {
    this.component('noticeEdt', EditBox).string = GuildModule.Ins.playerGuildDetail?.guild?.notice ?? '';
  }

  private confirm(): void {
    const notice = this.component('noticeEdt', EditBox).string;
    // A missing limit counts as 0, which rejects any text. With a limit of 50, a notice of 50
    // passes and one of 51 is refused. The length counts UTF-16 units, so many emoji count as two
    // or more.
    const maxLength = ConstLO.value('GuildNoticeWordCoutLimit') ?? 0;
    if (notice.length > maxLength) PopMgr.Ins.showReason(`字数不得超过${maxLength}个`);
    else if (!notice) PopMgr.Ins.showReason('请输入联盟公告');
    else checkTypedText(this, 'confirmBtn', notice, () => this.sendNotice(notice));
  }

  private sendNotice(notice: string): void {
    GuildProxy.Ins.SetNoticeRequest({ notice }, [], this.closeOnSuccess('confirmBtn'));
  }
}
