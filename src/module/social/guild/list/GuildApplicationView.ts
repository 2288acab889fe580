/*
 * Shows the guild list with details of one selected guild and follows the player's applications
 * until a guild accepts. Searches go out through GuildProxy; the answer is not used here directly,
 * but GuildListUpdate triggers a redraw from GuildModule's list. Changes of the player's own guild
 * data arrive as GetPlayerGuildRResponse and either lead on to the main view or refresh the list.
 * The panel itself keeps just the selected id, the last search text and the last number of
 * applications.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { GuildFlag } from '#component/widget/GuildFlag';
import { getMaxMembers } from '#config/guild/joining';
import { UIMgr } from '#core/manager/UIMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox, EditEvent } from '#engine/form/EditBox';
import { UILayerType } from '#extension/view/layers';
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import type { GuildRow } from './GuildInfoItemComp';
import { GuildMascots } from './GuildMascots';

/** Panel for players without a guild: lists guilds to join, and leads to founding one. */
@RefClass
export class GuildApplicationView extends BasePanel {
  override readonly skinName = 'guild/prefabs/view/guildApplicationView';
  private selectedGuildId = 0;
  private searchText = '';
  private applicationCount = 0;

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.onTap('backBtn', this.close);
    this.onTap('searchBtn', this.search);
    this.onTap('createBtn', () => UIMgr.Ins.openByName('GuildCreationView', UILayerType.View));
    this.onRowTap('guildListView', this.selectGuild);
    this.listen(this.searchBox.node, EditEvent.Return, this.search);
    this.listen(GuildModule.Ins, Event.GuildListUpdate, () => this.runOnNextFrame(this.redraw));
    this.listen(GuildModule.Ins, Event.GetPlayerGuildRResponse, this.onPlayerGuildChanged);
  }

  override updateView(): void {
    this.selectedGuildId = 0;
    this.searchBox.string = '';
    // Sets the starting point for onPlayerGuildChanged. A stale, higher count from an earlier
    // opening would look like a lost application and cause a needless request.
    this.applicationCount = GuildModule.Ins.myselfApplicationList.length;
    this.search();
    // Shows the guilds that GuildModule already holds, without waiting for the answer to the
    // search.
    this.redraw();
  }

  private get searchBox(): EditBox {
    return this.component('searchContentBox', EditBox);
  }

  private search(): void {
    // Kept apart from the box, so that a later refresh repeats the last search and not text that
    // the player is still typing.
    this.searchText = this.searchBox.string.trim();
    GuildProxy.Ins.GetGuildListRequest({ name: this.searchText }, [], this.lockButton('searchBtn'));
  }

  private selectGuild({ guildInfo }: GuildRow): void {
    this.selectedGuildId = guildInfo.id ?? 0;
    this.redraw();
  }

  private redraw(): void {
    const guilds = GuildModule.Ins.guildInfo;
    // With guilds 7 and 9 in the list and 9 selected, the second row is marked. If a new list
    // lacks 9, the first guild takes its place, while selectedGuildId stays 9 and applies again
    // should that guild return. An empty list gives undefined.
    const selectedGuild = guilds.find(({ id }) => id === this.selectedGuildId) ?? guilds[0];
    const rows = Array.from(guilds, (guildInfo, index): GuildRow => {
      const applied = GuildModule.Ins.isApplied(guildInfo.id ?? 0);
      return { guildInfo, applied, selectStatus: guildInfo === selectedGuild, index };
    });
    this.component('guildListView', ScrollerListComponent).dataProvider = rows;
    this.component('delegation', GuildMascots).show(selectedGuild);
    this.node('speech').active = !!selectedGuild?.notice;
    this.node('topContentGp').active = !!selectedGuild;
    // For an empty list the labels keep their earlier text; the node with the details has just
    // been switched off.
    if (!selectedGuild) return;
    this.component('chosen_flag', GuildFlag).data = selectedGuild;
    const { level = 1, name = '', num = 0, fightCap = 0, notice = '' } = selectedGuild;
    this.label('guildLevelLb').string = `Lv.${level}`;
    this.label('guildNameLb').string = name;
    this.label('guildPlayerCountLb').string = `${num}/${getMaxMembers(selectedGuild)}`;
    this.label('guildFightCapLb').string = NumberFormatUtils.formatNumStyle1(fightCap);
    this.label('guildDescLb').string = notice;
  }

  /**
   * Opens the guild's main view once the player is accepted. If an application disappeared, requests the list again,
   * because the guild may be gone.
   */
  private onPlayerGuildChanged(): void {
    // A drop from 3 to 2 counts as a lost application, a rise from 2 to 3 does not. The new count
    // is stored in both cases, so one drop leads to one request.
    const { length } = GuildModule.Ins.myselfApplicationList;
    const hasLostApplication = length < this.applicationCount;
    this.applicationCount = length;
    if (GuildModule.Ins.isJoinGuild()) this.openGuild();
    else if (hasLostApplication) GuildProxy.Ins.GetGuildListRequest({ name: this.searchText });
  }

  private openGuild(): void {
    this.close();
    UIMgr.Ins.openByName('GuildMainView', UILayerType.View);
    // The welcome text is meant for those who join, so a president goes without it.
    if (GuildModule.Ins.position === Position.EGuildPositionTypePresident) return;
    PopMgr.Ins.show(`欢迎加入${GuildModule.Ins.playerGuildDetail?.guild?.name ?? '联盟'}`);
  }
}
