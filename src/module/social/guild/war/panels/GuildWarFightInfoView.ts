/*
 * Lists the matches of one round, chosen by a tab, next to the best player of a guild. Picking a
 * tab stores the round, draws what GuildWarModule has cached, and asks the server for fresh
 * matches if it is the current round. An update event redraws the list for the stored round. Both
 * the list and the best player are read by that round, so it has to be set before either is drawn.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { PlayerHeadDataComponent } from '../../../../player/head/PlayerHeadDataComponent';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarProxy } from '../GuildWarProxy';
import { GuildWarFightInfoItem } from './GuildWarFightInfoItem';

/**
 * Distance of the match list from the upper edge, in pixels. The first value leaves space for the current match of the
 * player's guild above the list.
 */
const [LIST_TOP_BELOW_OWN_MATCH, LIST_TOP] = [242, 16];

/** Matches of all guilds in each round of the cycle. */
@RefClass
export class GuildWarFightInfoView extends GuildBasePanel {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_fight_info_view';
  /**
   * Rounds count from 1; 0 means that no tab has been picked yet.
   */
  private round = 0;

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.listen(GuildWarModule.Ins, GuildWarEventType.MvpInfoUpdate, () => this.runOnNextFrame(this._updateList));
    // The guild picked in a row stays on show until the list is next redrawn, which returns to the
    // own guild.
    this.listen(GuildWarModule.Ins, GuildWarEventType.LookMvpBtn, (_event, [guildId]) => this.showMvp(guildId));
  }

  override updateView(): void {
    // Falls back to the first round while no phase info is there, so there is at least one tab.
    const currentRound = GuildWarModule.Ins.curRoundPhaseTiemInfo?.roundNum ?? 1;
    const tabs = this.component('round_tab_bar', TabBarComponent);
    // Tabs count from 0 and rounds from 1. In round 3 there are tabs 0 to 2, and the panel opens
    // on tab 2, which the callback turns back into round 3.
    const rounds = Array.from({ length: currentRound }, (_, i) => ({ index: i, text: `第${i + 1}轮` }));
    tabs.onItemSelectCallback = (index) => this.showRound(index + 1);
    tabs.setData(rounds);
    tabs.setIndex(currentRound - 1);
  }

  private showRound(round: number): void {
    this.round = round;
    this._updateList();
    // Only requests the matches of the current round, because those of earlier rounds can't change.
    if (round === GuildWarModule.Ins.curRoundPhaseTiemInfo?.roundNum) GuildWarProxy.Ins.GetBattleListRequest();
  }

  private _updateList(): void {
    const { round } = this;
    const module = GuildWarModule.Ins;
    const ownMatch = module.getMyGuildBattleInfoByRound(round);
    const ownGuildId = module.ownGuild?.id;
    // The own match is taken out here because it is placed separately, either above the list or as
    // its first row.
    const otherMatches = module
      .getMatches(round)
      .filter(({ left, right }) => ![left?.guildId, right?.guildId].includes(ownGuildId));
    // Only the current round gives the own match its own place on top.
    const isOwnMatchOnTop = ownMatch !== undefined && round === module.curRoundPhaseTiemInfo?.roundNum;
    this.label('round_lb_01').string = isOwnMatchOnTop
      ? '本盟对战'
      : `第${NumberFormatUtils.formatToCNNum(round)}轮对战`;
    this.node('round_bg_02').active = isOwnMatchOnTop;
    this.node('my_guild_item').active = isOwnMatchOnTop;
    if (isOwnMatchOnTop) this.component('my_guild_item', GuildWarFightInfoItem).data = { info: ownMatch, round };
    // Moves the list down only while the own match takes up the space above it.
    this.component('fight_list', Widget).top = isOwnMatchOnTop ? LIST_TOP_BELOW_OWN_MATCH : LIST_TOP;
    // In an earlier round the own match leads the list. In the current round it is left out, as it
    // would otherwise appear twice.
    const matches = ownMatch && !isOwnMatchOnTop ? [ownMatch, ...otherMatches] : otherMatches;
    this.component('fight_list', ScrollerListComponent).dataProvider = matches.map((info) => ({ info, round }));
    this.showMvp();
  }

  /** Shows the best player of a guild. By default, this is the player's own guild. */
  private showMvp(guildId = GuildWarModule.Ins.ownGuild?.id ?? 0): void {
    const mvp = GuildWarModule.Ins.getMvpInfoByRound(this.round, guildId);
    // Exactly one of the two nodes is active, so a guild without a best player gets the
    // placeholder.
    this.node('mvp_item').active = mvp !== undefined;
    this.node('mvp_none_item').active = !mvp;
    this.component('mvp_head', PlayerHeadDataComponent).data = { baseInfo: mvp };
    this.label('mvp_name').string = mvp?.name ?? '';
    this.label('mvp_guild').string = GuildWarModule.Ins.getGuildInfo(guildId)?.name ?? '';
  }
}
