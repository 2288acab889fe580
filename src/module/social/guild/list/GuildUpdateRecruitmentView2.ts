/*
 * Shows the join form on one tab and the flag on the others, and saves just the part that belongs
 * to the open tab. currentFlag supplies the guild's stored flag, and isSavingFlag decides what
 * confirm reads and sends.
 */
import type { FlagPictures } from '#component/widget/GuildFlag';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { GuildModule } from '../GuildModule';
import { FlagTab, FlagTabsPanel } from './FlagTabsPanel';
import { JoinForm } from './JoinForm';
import { saveSettings } from './saveSettings';

/**
 * Guild settings on tabs. One tab contains the join requirements and the recruiting text, the others contain the parts
 * of the flag.
 */
@RefClass
export class GuildUpdateRecruitmentView2 extends FlagTabsPanel {
  override readonly skinName = 'guild/prefabs/view/guildUpdateRecruitmentView2';

  override addEvents(): void {
    super.addEvents();
    this.onTap('noticeBtn', () => UIMgr.Ins.openByName('GuildUpdateNoticeView', UILayerType.View));
  }

  override updateView(): void {
    const { guild, inviteContent = '' } = GuildModule.Ins.playerGuildDetail ?? {};
    this.component('join_form', JoinForm).show(guild?.requireInfo ?? {}, inviteContent);
    this.initTabs();
  }

  protected override get currentFlag(): FlagPictures {
    return GuildModule.Ins.playerGuildDetail?.guild ?? {};
  }

  /**
   * True on each tab except FlagTab.Condition. confirm then skips the form, so an invalid strength
   * in it can't block saving a flag.
   */
  protected override get isSavingFlag(): boolean {
    return this.tab !== FlagTab.Condition;
  }

  protected override confirm(): void {
    if (this.isSavingFlag) {
      saveSettings(this, { flag: this.flag });
      return;
    }
    const joinSettings = this.component('join_form', JoinForm).readSettings();
    // The flag isn't part of this request, just as the join settings aren't part of the one above.
    if (joinSettings) saveSettings(this, { joinSettings });
  }
}
