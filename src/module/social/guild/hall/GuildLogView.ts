/*
 * Lists the guild's log under day headings. Opening the panel shows the logs that GuildModule
 * already holds, and once the guild feature is unlocked it requests them again. LogUpdate then
 * rebuilds the whole list on the next frame.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { formatDate } from '#core/time/timeTexts';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import type { GuildLogItemVo } from './GuildLogItem';

/** The guild's log, latest events first. */
@RefClass
export class GuildLogView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildLogView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(GuildModule.Ins, Event.LogUpdate, () => this.runOnNextFrame(this.showLog));
    fetchWhenUnlocked(this, Module.Guild, () => GuildProxy.Ins.GetGuildLogRequest());
  }

  override updateView(): void {
    this.showLog();
  }

  private showLog(): void {
    const rows: GuildLogItemVo[] = [];
    let day = '';
    // toReversed returns a copy, so the module's own array keeps its order. With events A on
    // Monday and B and C on Tuesday, the rows are Tuesday, C, B, Monday, A.
    for (const logInfo of GuildModule.Ins.logs.toReversed()) {
      const operDateStr = formatDate(logInfo.dt).slice(2);
      if (operDateStr !== day) rows.push({ partition: true, operDateStr });
      day = operDateStr;
      rows.push({ partition: false, logInfo });
    }
    this.component('log_list', ScrollerListComponent).dataProvider = rows;
  }
}
