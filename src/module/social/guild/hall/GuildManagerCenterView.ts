/*
 * Shows the guild's info, its members and the management buttons, and opens the panels for names,
 * notices, applications and leaving. On opening, it draws what GuildModule already holds and
 * requests the member list again. Three events keep it current: one for the guild's details, one
 * for the member list, and one for the player's own standing in the guild, which affects the
 * buttons too. Member list updates that come from events are delayed to the next frame.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { GuildFlag } from '#component/widget/GuildFlag';
import { getMaxMembers } from '#config/guild/joining';
import { canAnswerApplications, canManageGuild } from '#config/guild/positions';
import { GuildLevelUpgradeLO } from '#config/tables/guild';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { helpHandler } from '../../../common/help/helpHandler';
import { GuildBasePanel } from '../GuildBasePanel';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';
import { GuildApplicantListView } from './GuildApplicantListView';
import { GuildLeaveView } from './GuildLeaveView';
import { GuildUpdateNameView } from './GuildUpdateNameView';
import { GuildUpdateNoticeView } from './GuildUpdateNoticeView';
import { sortMembers } from './memberOrder';

/**
 * Used both to open the settings and to check that the view exists. Both uses must have the same
 * name, or the button could appear without a view to open.
 */
const SETTINGS_VIEW = 'GuildUpdateRecruitmentView2';

/** Panel for managing the guild. It shows the guild's info, its members, and the buttons for managers. */
@RefClass
export class GuildManagerCenterView extends GuildBasePanel {
  override readonly skinName = 'guild/prefabs/view/guildManagerCenterView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('help_btn', helpHandler({ moduleId: Module.Guild }));
    this.onTap('changeGuildNameBtn', () => UIMgr.Ins.open(GuildUpdateNameView, UILayerType.View));
    this.onTap('changeNoticeBtn', () => UIMgr.Ins.open(GuildUpdateNoticeView, UILayerType.View));
    this.onTap('managementBtn', () => JumpMgr.Ins.jumpTo(SETTINGS_VIEW));
    // The request is sent straight from the tap, without a dialog. The button is locked at that
    // moment, and the result of lockButton is handed to the request.
    this.onTap('recruitmentBtn', () => GuildProxy.Ins.RecruitMembersRequest([], this.lockButton('recruitmentBtn')));
    this.onTap('applicationBtn', () => UIMgr.Ins.open(GuildApplicantListView, UILayerType.View));
    this.onTap('quitBtn', () => UIMgr.Ins.open(GuildLeaveView, UILayerType.View));
    this.showNotice(NoticeType.GuildSignIn, 'signInBtn');
    this.showNotice(NoticeType.GuildApply, 'applicationBtn');
    this.listen(GuildModule.Ins, Event.GetPlayerGuildRResponse, this.onPlayerGuildChanged);
    this.listen(GuildModule.Ins, Event.GuildDetailUpdate, this.showGuild);
    this.listen(GuildModule.Ins, Event.GetMemberListRResponse, () => this.runOnNextFrame(this.showMembers));
  }

  /**
   * Draws the known members first, so the list isn't blank while the request runs. The answer
   * arrives as GetMemberListRResponse and redraws the list.
   */
  override updateView(): void {
    this.showGuild();
    this.showButtons();
    this.showMembers();
    GuildProxy.Ins.GetMemberListRequest();
  }

  /** Updates the buttons and the member list, because the player's rank in the guild may have changed. */
  private onPlayerGuildChanged(): void {
    this.showButtons();
    this.runOnNextFrame(this.showMembers);
  }

  /**
   * Leaves the labels and the bar as they are until the guild's details are loaded.
   * GuildDetailUpdate then runs this again.
   */
  private showGuild(): void {
    const { guild, exp = 0 } = GuildModule.Ins.playerGuildDetail ?? {};
    if (!guild) return;
    this.component('flag', GuildFlag).data = guild;
    this.label('guildLevelLb').string = String(guild.level);
    this.label('guildNameLb').string = guild.name ?? '';
    this.label('guild_player_count_lb').string = `${guild.num}/${getMaxMembers(guild)}`;
    this.label('guildDescLb').string = guild.notice ?? '';
    const bar = this.component('contributionProgressBar', commonProgressBar);
    // The length of the bar is the exp in the upgrade table's row for the current level. At level
    // 3 with 120 exp, the bar shows 120 out of the exp in row 3. A level without a row gives a
    // maximum of 0.
    bar.maxValue = GuildLevelUpgradeLO.get(guild.level ?? 1)?.exp ?? 0;
    bar.curValue = exp;
  }

  /**
   * Buttons depend on the player's position under two separate rules: one for changing the guild's
   * name, notice and settings, the other for recruiting and answering applications. The quit and
   * help buttons aren't touched here, so they don't depend on rank.
   */
  private showButtons(): void {
    const { position } = GuildModule.Ins;
    const isManager = canManageGuild(position);
    this.node('changeGuildNameBtn').active = isManager;
    this.node('changeNoticeBtn').active = isManager;
    this.node('managementBtn').active = isManager && JumpMgr.Ins.hasTarget(SETTINGS_VIEW);
    this.node('recruitmentBtn').active = canAnswerApplications(position);
    this.node('applicationBtn').active = canAnswerApplications(position);
  }

  private showMembers(): void {
    // Copies the members into a new array, so sorting can't disturb the collection in GuildModule.
    const members = [...GuildModule.Ins.members.getValues()];
    this.component('guildMemberListView', ScrollerListComponent).dataProvider = sortMembers(members);
  }
}
