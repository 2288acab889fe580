import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { GuildTranscriptLO } from '#config/tables/guild';
import { RefClass } from '#engine/base/ClassUtils';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import type { GuildTranscriptBossInfoItemVo } from './GuildTranscriptBossInfoItem';
import './GuildTranscriptBossInfoItem';

/** List of all guild bosses. */
@RefClass
export class GuildTranscriptBossListView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildTranscriptBossListView';

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.listen(GuildModule.Ins, Event.GuildTranscriptInfoUpdate, () => this.runOnNextFrame(this.showBosses));
  }

  /** Scrolls the list so that the current boss and the row before it are visible. */
  override updateView(): void {
    this.showBosses();
    const { killedId = 0 } = GuildModule.Ins.guildTranscriptInfo ?? {};
    this.component('boss_list', ScrollerListComponent).scrollToIndex(Math.max(0, killedId - 3));
  }

  private showBosses(): void {
    const bosses = Array.from(GuildTranscriptLO.store.getValues(), (cfg): GuildTranscriptBossInfoItemVo => ({ cfg }));
    this.component('boss_list', ScrollerListComponent).dataProvider = bosses;
  }
}
