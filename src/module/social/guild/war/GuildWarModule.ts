import { canJoinLeague } from '#config/guild/league';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Dictionary } from '#extension/collection/Dictionary';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { BaseInfo_GameDef_S2C, GuildBaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import type {
  Entity_GuildWar_S2C as Entity,
  GetBattleListR_GuildWar_S2C,
  Match_GuildWar_S2C as Match,
  RouteRecord_GuildWar_S2C as Route,
  Standing_GuildWar_S2C as Standing,
} from '#proxy/GuildWarProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { invertResult } from '#rules/guildWar/RouteDuels';
import type { GuildWarBattleStatus } from '#rules/guildWar/routeState';
import { ROUTES, roundEnemyCount } from '#rules/guildWar/routes';
import { getPhaseAt, getRoundAt, type Phase, type Round } from '#rules/guildWar/schedule';
import { HangUpModule, HangUpModuleEventType } from '../../../hangUp/HangUpModule';
import { PlayerModule } from '../../../player/PlayerModule';
import { RankEventType, RankModule } from '../../rank/RankModule';
import { GuildModule, GuildModuleEventType } from '../GuildModule';
import { GuildWarEventType as Event, type GuildWarEvents } from './GuildWarEventType';
import { GuildWarProxy } from './GuildWarProxy';

/** Error code for the ranking of a zone that isn't open yet. */
const ZONE_NOT_OPEN_ERROR = 11545;

/** Seconds until the client requests the schedule again if the received schedule is already over. */
const RETRY_SECONDS = 5;

/** Players and guilds that take part in matches. */
interface Competitors {
  readonly players?: Iterable<BaseInfo_GameDef_S2C>;
  readonly guilds?: Iterable<GuildBaseInfo_GameDef_S2C>;
}

/** Match of the player's guild in a round, seen from that guild's side. */
export interface OwnMatch {
  readonly left: { readonly guildId: number };
  readonly result: Result;
  /** Number of routes that the player's guild has won, and number of routes that it has lost. */
  readonly score: readonly [number, number];
}

/** Returns the members that one of the two guilds has on a route. */
const getSideMembers = (side: Standing['self'], index: number): readonly Entity[] =>
  side?.routes?.find((route) => route.index === index)?.entities ?? [];

/** Guild league: its schedule, the player's guild in it, and the known matches and duels. */
@MVCRegister
@RefClass
export class GuildWarModule extends BaseModule<GuildWarEvents> {
  static get Ins(): GuildWarModule {
    return singleton(GuildWarModule);
  }

  /** State of the battle on each route, as the map currently shows it. The keys are route numbers. */
  readonly battleStatus = new Dictionary<number, GuildWarBattleStatus>();
  /** Players of all known matches, by player id. */
  readonly allCompetitor = new Dictionary<number, BaseInfo_GameDef_S2C>();
  private readonly _guildInfos = new Dictionary<number, GuildBaseInfo_GameDef_S2C>();
  /** Matches by round. */
  private readonly matches = new Dictionary<number, readonly Match[]>();
  rounds: readonly Round[] = [];
  private nextPhaseTimer = 0;
  private leagueInfo: Standing | undefined;
  /** Duels of the player's guild. `startDt` is the start of the round in which the client received the duels. */
  private records: { readonly startDt?: number; readonly routes: readonly Route[] } = { routes: [] };

  get self(): Standing['self'] {
    return this.leagueInfo?.self;
  }

  get opponent(): Standing['opponent'] {
    return this.leagueInfo?.opponent;
  }

  get zoneInfo(): Standing['zoneInfo'] {
    return this.leagueInfo?.zoneInfo;
  }

  get zmInfo(): Standing['zmInfo'] {
    return this.leagueInfo?.zmInfo;
  }

  get lastEnroll(): Standing['lastEnroll'] {
    return this.leagueInfo?.lastEnroll;
  }

  get ownGuild(): GuildBaseInfo_GameDef_S2C | undefined {
    return GuildModule.Ins.playerGuildDetail?.guild;
  }

  /** Points that the members have earned for the guild within a week. Some servers don't send them. */
  get active(): number | undefined {
    return this.leagueInfo?.active;
  }

  get curRoundPhaseTiemInfo(): Round | undefined {
    return getRoundAt(this.rounds, this.now);
  }

  /** Duels of the player's guild in the current round. Empty if the client only has the duels of another round. */
  get myRecords(): readonly Route[] {
    const { startDt, routes } = this.records;
    return startDt === this.roundStart ? routes : [];
  }

  /** Whether the guild takes part in the league and has been matched. */
  get hasMatch(): boolean {
    return this.isGameStart() && this.hasZone && this.getCurPhaseInfo().status > Status.ZoneMatch;
  }

  private get hasZone(): boolean {
    return (this.zoneInfo?.id ?? 0) > 0;
  }

  private get roundStart(): number | undefined {
    return this.curRoundPhaseTiemInfo?.sInfos[0].startDt;
  }

  /** Number of the route on which the player fights; 0 for none. */
  get ownRoute(): number {
    const { playerId } = PlayerModule.Ins.playerInfo ?? {};
    const isOnRoute = (index: number) =>
      this.getMembersOnRoute(index).some(({ baseInfo }) => baseInfo?.playerId === playerId);
    return ROUTES.find(isOnRoute) ?? 0;
  }

  /** Number of duels that the player wins in the current round. Duels that the map hasn't shown yet count, too. */
  get ownWins(): number {
    const { playerId } = PlayerModule.Ins.playerInfo ?? {};
    const { EBattleResultWin: Win, EBattleResultLose: Lose } = Result;
    const duels = this.myRecords.flatMap(({ records }) => [...(records ?? [])]);
    return duels.filter(({ challenger, beChallenger, result }) =>
      challenger === playerId ? result === Win : beChallenger === playerId && result === Lose,
    ).length;
  }

  /** Whether the player can enrol in the guild war now. If so, a red dot and the home screen show it. */
  get canEnrol(): boolean {
    const isOpen = UnlockMgr.Ins.checkPass(Module.GuildWar).allow;
    return isOpen && this.hasMatch && !this.self?.selfEnrolled && this.getCurPhaseInfo().status === Status.Adjust;
  }

  private get now(): number {
    return TimerManager.Ins.getServerTime();
  }

  override onEnterGame(): void {
    this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(Module.GuildWar, this.openGuildWar));
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.GuildWarApply, () => this.canEnrol, this, Module.GuildWar));
    NoticeMgr.Ins.setChildType(NoticeType.GuildWar, NoticeType.GuildWarApply);
    this.listen(GuildModule.Ins, GuildModuleEventType.GuildReload, this.fetch);
    this.listen(RankModule.Ins, RankEventType.GetRankList, (_, [{ rankType }, { err }]) => {
      if (rankType === Ranking.RankingTypeGuildWarScorePeak && err === ZONE_NOT_OPEN_ERROR)
        PopMgr.Ins.showReason('该赛区尚未开启');
    });
  }

  override onExitGame(): void {
    this.rounds = [];
    this.leagueInfo = undefined;
    this.records = { routes: [] };
    for (const store of [this.battleStatus, this.allCompetitor, this._guildInfos, this.matches]) store.clear();
  }

  /** Opens the map of the league, or the preview if the guild has no match. */
  readonly openGuildWar = (): void =>
    void UIMgr.Ins.openByName(this.hasMatch ? 'GuildWarMainView' : 'GuildWarAdvNoticeView', UILayerType.View);

  /** Requests all league data again, for example after a change of phase. */
  fetch(): void {
    if (!GuildModule.Ins.isJoinGuild()) {
      this.setLeagueInfo(undefined);
      this.setRecords([]);
      return;
    }
    GuildWarProxy.Ins.GetAllRoundStatusDtRequest();
    GuildWarProxy.Ins.GetGuildWarInfoRequest();
    GuildWarProxy.Ins.GetBattleRecordRequest();
    GuildWarProxy.Ins.GetBattleListRequest();
  }

  getCurPhaseInfo(): Phase {
    return this.getCurPhaseInfoByTime(this.now);
  }

  getCurPhaseInfoByTime(time: number): Phase {
    return getPhaseAt(this.rounds, time);
  }

  /** Whether a cycle of the league is running. */
  isGameStart(): boolean {
    const [firstRound] = this.rounds;
    return firstRound !== undefined && this.now >= firstRound.sInfos[0].startDt;
  }

  /** Whether the player's guild takes part in the league, or meets the conditions for taking part. */
  isAchieve(): boolean {
    return this.hasZone || canJoinLeague({ ...this.ownGuild, active: this.active });
  }

  getMyGuildBattleInfo(): OwnMatch | undefined {
    const { myRecords } = this;
    if (!myRecords.length) return undefined;
    const wonRoutes = myRecords.filter(({ result }) => result === Result.EBattleResultWin).length;
    const lostRoutes = myRecords.filter(({ result }) => result === Result.EBattleResultLose).length;
    const result =
      wonRoutes > lostRoutes
        ? Result.EBattleResultWin
        : wonRoutes < lostRoutes
          ? Result.EBattleResultLose
          : Result.EBattleResultDraw;
    return { left: { guildId: this.ownGuild?.id ?? 0 }, result, score: [wonRoutes, lostRoutes] };
  }

  /**
   * Returns the match of the player's guild in a round. The two sides are swapped if necessary, so that the player's
   * guild is on the left.
   */
  getMyGuildBattleInfoByRound(round: number): Match | undefined {
    const id = this.ownGuild?.id;
    const match = this.getMatches(round).find(({ left, right }) => left?.guildId === id || right?.guildId === id);
    if (!match || match.left?.guildId === id) return match;
    return { left: match.right, right: match.left, result: match.result && invertResult(match.result) } as Match;
  }

  getMatches(round: number): readonly Match[] {
    return this.matches.getValue(round) ?? [];
  }

  getAboutNum(num: number): number {
    return roundEnemyCount(num);
  }

  getBaseInfo(playerId: number): BaseInfo_GameDef_S2C | undefined {
    return this.allCompetitor.getValue(playerId);
  }

  getGuildInfo(guildId: number): GuildBaseInfo_GameDef_S2C | undefined {
    return this._guildInfos.getValue(guildId);
  }

  getRouteInfoByRouteIndex(index: number): Route | undefined {
    return this.myRecords.find((route) => route.index === index);
  }

  /** Returns the best player of a guild in a round. `key` is the guild's id. */
  getMvpInfoByRound(round: number, key: number): BaseInfo_GameDef_S2C | undefined {
    const sides = this.getMatches(round).flatMap(({ left, right }) => [left, right]);
    return sides.find((side) => side?.guildId === key)?.mvp;
  }

  /**
   * Whether `playerId` belongs to a member of the player's guild. Former members still count if they fight for the
   * guild in the current match.
   */
  isOwnMember(playerId: number): boolean {
    const hasFought = ROUTES.some((index) =>
      this.getMembersOnRoute(index).some(({ baseInfo }) => baseInfo?.playerId === playerId),
    );
    return hasFought || GuildModule.Ins.getMemberByPlayerId(playerId) !== undefined;
  }

  /** Members of the player's guild on a route. */
  getMembersOnRoute(index: number): readonly Entity[] {
    return getSideMembers(this.self, index);
  }

  /** Returns the number of members on a route: first those of the player's guild, then those of its opponent. */
  getMemberCounts(index: number): [number, number] {
    return [getSideMembers(this.self, index).length, getSideMembers(this.opponent, index).length];
  }

  setLeagueInfo(standing: Standing | undefined): void {
    this.leagueInfo = standing;
    const { self, opponent } = standing ?? {};
    const members = ROUTES.flatMap((index) => [...getSideMembers(self, index), ...getSideMembers(opponent, index)]);
    this.addCompetitors({
      players: members.flatMap(({ baseInfo }) => baseInfo ?? []),
      guilds: [this.ownGuild, opponent?.guild].flatMap((guild) => guild ?? []),
    });
    for (const event of [
      ...[Event.GetGuildWarInfoRResponse, Event.SelfGuildInfoUpdate, Event.OpponentInfoUpdate],
      ...[Event.ZoneInfoUpdate, Event.ZmInfoUpdate],
    ] as const)
      this.dispatchEvent(event);
    this.updateNotices();
  }

  setRounds(rounds: readonly { roundNum: number; sInfos?: ArrayLike<Round['sInfos'][number]> }[]): void {
    // Leaves out rounds without phases, because these rounds have no dates yet.
    this.rounds = rounds
      .map(({ roundNum, sInfos }) => ({ roundNum, sInfos: Array.from(sInfos ?? []) }))
      .filter(({ sInfos }) => sInfos.length > 0);
    const { endDt } = this.getCurPhaseInfo();
    this.stopTimer(this.nextPhaseTimer);
    // Requests the league data again when the current phase ends. If the received schedule is already over, the
    // client's clock is ahead of the server's, and the request is repeated after a few seconds.
    if (this.rounds.length > 0)
      this.nextPhaseTimer = this.runAtServerTime(endDt > this.now ? endDt + 1 : this.now + RETRY_SECONDS, () =>
        this.fetch(),
      );
    this.updateNotices();
  }

  setRecords(routes: readonly Route[]): void {
    this.records = { startDt: this.roundStart, routes };
    this.dispatchEvent(Event.RecordsUpdate);
  }

  setMatches({ round, matches, guilds, earlier }: GetBattleListR_GuildWar_S2C): void {
    this.matches.clear();
    for (const each of [{ round, matches }, ...(earlier ?? [])])
      this.matches.setValue(each.round ?? 0, [...(each.matches ?? [])]);
    this.addCompetitors({ guilds });
    this.dispatchEvent(Event.MvpInfoUpdate);
  }

  /** Stores players and guilds of matches, so that they can be looked up by id. */
  addCompetitors({ players, guilds }: Competitors): void {
    for (const player of players ?? []) this.allCompetitor.setValue(player.playerId ?? 0, player);
    for (const guild of guilds ?? []) if (guild.id) this._guildInfos.setValue(guild.id, guild);
  }

  /** Updates the red dots of the guild war and the bubble on the home screen. */
  private updateNotices(): void {
    NoticeMgr.Ins.updateNotice(NoticeType.GuildWarApply);
    HangUpModule.Ins.dispatchEvent(HangUpModuleEventType.UpdateBtns);
  }
}

export const RouteNum = ROUTES.length;
