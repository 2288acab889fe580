/*
 * Shows the player's standing and the rivals to attack, and hands the player's actions to
 * `SeasonArenaModule`, which holds the data. Opening the view draws what the module already knows
 * and then requests fresh data; answers come back as events that redraw the player's labels or the
 * rows. Showing a rival's team takes a longer path: a request goes to `PlayerModule`, its answer
 * arrives as an event, and only the answer to the latest request opens the team view. That view
 * gets a callback with which the fight is started.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { formatRemainingTime } from '#core/time/timeTexts';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { FORMATION_SIZE } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { TOGGLED_EVENT, Toggle } from '#engine/form/Toggle';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { PublicPlayerDetailInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { BattleMgr } from '../battle/BattleMgr';
import { CommonModule } from '../common/CommonModule';
import { helpHandler } from '../common/help/helpHandler';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { CommonStageInfoView } from '../common/stage/CommonStageInfoView';
import { BattleFormationModule, BattleFormationModuleEventType } from '../formation/teams/BattleFormationModule';
import { getPlayerFigure } from '../player/head/getPlayerFigure';
import { PlayerModule } from '../player/PlayerModule';
import { PlayerModuleEventType } from '../player/PlayerModuleEventType';
import { SeasonArenaBattleRecordView } from './SeasonArenaBattleRecordView';
import { SeasonArenaChallengeItem, type SeasonArenaChallengeItemVo } from './SeasonArenaChallengeItem';
import { SeasonArenaModule } from './SeasonArenaModule';
import { SeasonArenaType } from './SeasonArenaType';
import { getSecondsUntilSeasonEnd } from './seasonEnd';

/** Maximum age of a rival's team, in seconds. */
const MAX_TEAM_AGE = 60;

/** Main screen of the arena: a boxing ring with six rivals behind its ropes, and the player in a corner. */
@RefClass
export class SeasonArenaMainView extends BaseView {
  /**
   * Number of rows that `showRivals` fills. It finds them by name, `rival0` to `rival5`, so the
   * skin needs a row for each index below this number.
   */
  static readonly _itemNum = 6;

  override readonly skinName = 'season_arena/prefabs/view/season_arena_main_view';
  override isOpaque = true;
  override readonly hidesMenu = true;
  /** Opens the view with a rival's team when the latest request for a team has been answered. */
  private onTeamLoaded: ((team: PublicPlayerDetailInfo_PlayerInfo_S2C) => void) | undefined;

  override addEvents(): void {
    const arena = SeasonArenaModule.Ins;
    this.onTap('back_btn', () => CommonModule.Ins.leaveMode(this));
    this.onTap('help_btn', helpHandler({ moduleId: Module.SeasonArena }));
    this.onTap('rank_btn', () => this.showRanking('SeasonArenaRank'));
    this.onTap('reward_detail_Btn', () => this.showRanking('SeasonArenaReward'));
    this.onTap('record_detail_Btn', () => UIMgr.Ins.open(SeasonArenaBattleRecordView, UILayerType.View));
    this.onTap('refresh_Btn', () => arena.refreshRivals());
    // The module saves the choice in the user cache, from which `updateView` restores the toggle.
    this.listen(this.node('skip_battle_gp'), TOGGLED_EVENT, ({ isChecked }: Toggle) => {
      arena.isSkipping = isChecked;
    });
    // `InfoUpdate` comes with each change of the shown state, but `ChalListUpdate` only if the
    // text made from the rivals differs. Redrawing the rows on both would replay their entrance
    // without a new list.
    this.listen(arena, SeasonArenaType.InfoUpdate, this.showOwnState);
    this.listen(arena, SeasonArenaType.ChalListUpdate, this.showRivals);
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onGetPublicPlayerDetailInfoR, this.onTeamInfo);
    // Requests the arena data again when the player's team changes. The same team defends the player, so the data
    // contains its strength.
    for (const type of [BattleFormationModuleEventType.TeamUpdate, BattleFormationModuleEventType.TeamUseUpdate]) {
      this.listen(BattleFormationModule.Ins, type, () => arena.fetch());
    }
    this.runEvery(1, this.showSeasonEnd);
    // Must be paired with `onViewHide` in `removeEvents`, with the same battle type.
    BattleMgr.Ins.onViewShow(Battle.EBattleTypeSeasonArena);
  }

  override removeEvents(): void {
    BattleMgr.Ins.onViewHide(Battle.EBattleTypeSeasonArena);
  }

  override updateView(): void {
    const { costs, isSkipping } = SeasonArenaModule.Ins;
    // The amount in each price is replaced by `true`: a cost of [5, 7, 1] reaches the bar as [5,
    // 7, true].
    this.component('resourceBar', ResourseBarComponent).setData({
      data: costs.map(([type, code]) => [type, code, true]),
    });
    this.component('skip_battle_gp', Toggle).isChecked = isSkipping;
    this.showSeasonEnd();
    const { playerInfo } = PlayerModule.Ins;
    this.component('marshal', RoleSpine).source = ResPathUtils.getCharacterPath(getPlayerFigure(playerInfo));
    this.showOwnState();
    this.showRivals();
    // Comes last because the view is already filled with known data. The answer redraws it through
    // the two arena events.
    SeasonArenaModule.Ins.fetch();
  }

  private showSeasonEnd(): void {
    this.label('remaining_time_lb').string = formatRemainingTime(getSecondsUntilSeasonEnd());
  }

  private showOwnState(): void {
    // Before the first answer `info` is undefined, so all four values become 0. A rank of 0 is
    // shown as 未上榜, a rank of 12 as 12.
    const { rank = 0, grade = 0, fightCap = 0, news = 0 } = SeasonArenaModule.Ins.info ?? {};
    this.label('my_ranking_lb').string = `我的排名：${rank || '未上榜'}`;
    this.label('my_power_lb').string = `战力：${NumberFormatUtils.formatNumStyle1(fightCap)}`;
    this.label('my_integral_lb').string = String(grade);
    this.node('news').active = news > 0;
  }

  private showRivals(): void {
    // The getter builds a new array on each read, so it is read once, before the loop.
    const { rivals } = SeasonArenaModule.Ins;
    for (let i = 0; i < SeasonArenaMainView._itemNum; i++) {
      const row = this.component(`rival${i}`, SeasonArenaChallengeItem);
      row.index = i;
      row.onShowTeam = (rival) => this.requestTeam(rival);
      // With four rivals, rows 4 and 5 get `undefined`. The assignment is still needed, or these
      // rows would keep rivals from the previous list.
      row.data = rivals[i];
      row.playEntrance();
    }
  }

  /**
   * The callback doubles as the identity of the request, because the event with the answer carries
   * it back. If the player taps row 1 and then row 3 before an answer arrives, `onTeamLoaded`
   * holds the callback of row 3, and the team for row 1 is dropped in `onTeamInfo`.
   */
  private requestTeam(rival: SeasonArenaChallengeItemVo): void {
    const callback = UIMgr.Ins.ifViewsUnchanged((team: PublicPlayerDetailInfo_PlayerInfo_S2C) =>
      this.openTeamView(rival, team),
    );
    // Stored before the request is made, so that an answer dispatched during the call below is
    // recognised too.
    this.onTeamLoaded = callback;
    PlayerModule.Ins.getPublicPlayerDetailData(
      rival.baseInfo?.playerId ?? 0,
      Module.SeasonArena,
      MAX_TEAM_AGE,
      callback,
    );
  }

  /** Ignores teams that other views have requested, because every view receives the same event. */
  private onTeamInfo(
    _: number,
    [team, callback]: readonly [PublicPlayerDetailInfo_PlayerInfo_S2C, ...unknown[]],
  ): void {
    // Both sides are undefined if this view has requested nothing and the event carries no
    // callback. The comparison then succeeds, and `?.` makes sure that nothing happens.
    if (callback === this.onTeamLoaded) this.onTeamLoaded?.(team);
  }

  /** Opens the view with the rival's team, in which the player starts the fight. */
  private openTeamView(
    { baseInfo }: SeasonArenaChallengeItemVo,
    { heroList }: PublicPlayerDetailInfo_PlayerInfo_S2C,
  ): void {
    const arena = SeasonArenaModule.Ins;
    // Only the first price is shown. Without a configured price, all three parts are 0.
    const [[type, code, num] = [0, 0, 0]] = arena.costs;
    // Positions in a team count from 1, but the array from 0: the hero with `pos` 3 becomes
    // `enemies[2]`, and an empty position becomes null.
    UIMgr.Ins.open(CommonStageInfoView, UILayerType.View, {
      fightCap: baseInfo?.fightCap ?? 0,
      rewards: [],
      moduleId: Module.SeasonArena,
      enemies: Array.from({ length: FORMATION_SIZE }, (_, i) => heroList?.find(({ pos }) => pos === i + 1) ?? null),
      cost: arena.isNextFightFree ? undefined : { type, code, num },
      // The cost above is fixed when the view opens, but `challenge` checks free fights and
      // tickets again when it is called, and offers tickets for sale if they don't suffice.
      challenge: () => arena.challenge(baseInfo?.playerId ?? 0),
    });
  }

  /**
   * `configName` must be one of the names registered in `arenaRankings.ts`.
   */
  private showRanking(configName: string): void {
    UIMgr.Ins.openByName('CommonRankAndRewardPanel', UILayerType.View, { configName });
  }
}
