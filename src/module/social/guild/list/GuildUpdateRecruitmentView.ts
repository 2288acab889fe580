/*
 * Fills a join form and the flag pagers from the player's guild detail, and sends both parts in a
 * single save when confirmed.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { GuildModule } from '../GuildModule';
import { FlagPagesPanel } from './FlagPagesPanel';
import { JoinForm } from './JoinForm';
import { saveSettings } from './saveSettings';

/** Guild settings on one page: join requirements, recruiting text and flag. */
@RefClass
export class GuildUpdateRecruitmentView extends FlagPagesPanel {
  override readonly skinName = 'guild/prefabs/view/guildUpdateRecruitmentView';

  override addEvents(): void {
    super.addEvents();
    this.onTap('confirmBtn', this.confirm);
  }

  override updateView(): void {
    const { guild = {}, inviteContent = '' } = GuildModule.Ins.playerGuildDetail ?? {};
    this.component('join_form', JoinForm).show(guild.requireInfo ?? {}, inviteContent);
    this.fillPagers(guild);
  }

  private confirm(): void {
    const joinSettings = this.component('join_form', JoinForm).readSettings();
    // readSettings has already shown its message when it returns undefined, so nothing is sent and
    // the view stays open. Otherwise the view closes in the callback given to saveSettings.
    if (joinSettings) saveSettings(this, { joinSettings, flag: this.flag }, () => this.close());
  }
}
