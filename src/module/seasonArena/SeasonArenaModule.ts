import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { oneRequestAtATime } from '#core/game/oneRequestAtATime';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { AudioConfig } from '#define/AudioConfig';
import { FREE_FIGHTS, MAX_TICKETS_BOUGHT } from '#define/SeasonArena';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type {
  SeasonArenaInfo_SeasonArena_S2C as Info,
  SeasonArenaRival_SeasonArena_S2C as Rival,
  SeasonBattleExtInfoP_SeasonArena_S2C,
} from '#proxy/SeasonArenaProto';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { PendingFightUpdate } from '../battle/PendingFightUpdate';
import { ResultHooks } from '../battle/result/ResultHooks';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { type DailyPurchaseOptions, openDailyPurchase } from '../common/offer/createDailyOffer';
import { setResourceSource } from '../common/resource/ResourceBarConfig';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { RankModule } from '../social/rank/RankModule';
import { SeasonArenaProxy } from './SeasonArenaProxy';
import { SeasonArenaType } from './SeasonArenaType';

interface ArenaState {
  readonly info?: Info;
  readonly rivals?: Iterable<Rival>;
}

/** Points that a fight has added or taken: `grade` for the player, `tGrade` for the rival. */
export interface SeasonBattleExtInfo {
  readonly grade: number;
  readonly tGrade: number;
}

const BATTLE_TYPE = Battle.EBattleTypeSeasonArena;
const SKIP_KEY = 'SeasonArenaFightSkip';

/** The player's rank and points in the season, and the rivals to attack. */
@MVCRegister
@RefClass
export class SeasonArenaModule extends BaseModule<Events<SeasonArenaType>> {
  static get Ins(): SeasonArenaModule {
    return singleton(SeasonArenaModule);
  }

  /** Points that the last fight has added or taken; undefined after the player has closed the fight's result. */
  extInfo: SeasonBattleExtInfo | undefined;
  /**
   * Points that each fight has added or taken, by the uuid of the fight. Contains only fights whose results the player
   * hasn't closed.
   */
  private readonly pointChanges = new Map<string, SeasonBattleExtInfo>();
  /** Latest data from the server. */
  private latestState: ArenaState = {};
  /** Data that views show. It isn't updated until the player has seen the running fight. */
  private shownState: ArenaState = {};
  private readonly pendingUpdate = new PendingFightUpdate<ArenaState>(BATTLE_TYPE, (state) => this.showState(state));
  private readonly sendRequest = oneRequestAtATime(() => this.fetch());

  get info(): Info | undefined {
    return this.shownState.info;
  }

  get rivals(): readonly Rival[] {
    return [...(this.shownState.rivals ?? [])];
  }

  /** Price of a fight after the free ones. */
  get costs(): readonly EntityTriple[] {
    return ConstLO.value('SeasonArenaChallengeCosts') ?? [];
  }

  get costLoader() {
    const [[type, code] = [0, 0]] = this.costs;
    return EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code);
  }

  get isNextFightFree(): boolean {
    return (this.info?.dailyCount ?? 0) < FREE_FIGHTS;
  }

  /** Whether fights are skipped and only their results are shown. */
  get isSkipping(): boolean {
    return UserCacheMgr.Ins.getData<boolean>(SKIP_KEY) ?? false;
  }

  set isSkipping(on: boolean) {
    UserCacheMgr.Ins.saveBaseTypeData(SKIP_KEY, on);
  }

  override onEnterGame(): void {
    const open = () => UIMgr.Ins.openByName('SeasonArenaMainView', UILayerType.FullScreen);
    this.addCleanup(JumpMgr.Ins.addScreenJump(Module.SeasonArena, open));
    this.addCleanup(BattleModule.Ins.setConfig(BATTLE_TYPE, { name: '竞技场', startSound: AudioConfig.Gong }));
    this.listen(BattleMgr.Ins, BATTLE_TYPE, this.onBattleReceived);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, (_, [{ battleType, uuid }]) => {
      if (battleType === BATTLE_TYPE) this.extInfo = undefined;
      this.pointChanges.delete(uuid);
    });
    ResultHooks.Ins.seasonPoints = (uuid) => this.pointChanges.get(uuid) ?? this.extInfo;
    for (const ticket of this.costs) this.addCleanup(setResourceSource(ticket, () => this.buyTickets()));
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.ArenaMain, this.checkSeasonArenaRed, this, Module.SeasonArena));
    fetchWhenUnlocked(this, Module.SeasonArena, this.fetch);
  }

  override onExitGame(): void {
    this.latestState = this.shownState = {};
    this.pendingUpdate.discard();
    this.extInfo = undefined;
    this.pointChanges.clear();
  }

  /**
   * Requests the arena data again on a new day. Tickets and rivals change every day, and a new season starts every
   * Monday.
   */
  override onUpdateData(): void {
    if (UnlockMgr.Ins.checkPass(Module.SeasonArena).allow) this.fetch();
  }

  checkSeasonArenaRed(): boolean {
    return this.info !== undefined && (this.isNextFightFree || (this.costLoader?.hasNum ?? 0) > 0);
  }

  fetch(): void {
    SeasonArenaProxy.Ins.GetSeasonArenaInfoRequest();
  }

  /** Merges new data into the known data. Missing fields keep their values. */
  update(changes: ArenaState): void {
    this.latestState = { ...this.latestState, ...changes };
    this.pendingUpdate.applyWhenSeen(this.latestState);
  }

  onFightDecided({ battleUuid = '', grade = 0, tGrade = 0 }: SeasonBattleExtInfoP_SeasonArena_S2C): void {
    this.extInfo = { grade, tGrade };
    if (battleUuid) this.pointChanges.set(battleUuid, this.extInfo);
  }

  /** Removes the red dot for new fight records. */
  markRecordsSeen(): void {
    if (this.latestState.info) this.update({ info: { ...this.latestState.info, news: 0 } });
  }

  challenge(playerId: number): void {
    if (!this.isNextFightFree && !EntityDataLoader.Ins.checkEnough(this.costs)) this.buyTickets();
    else this.sendRequest((onEnd) => SeasonArenaProxy.Ins.ChallengeRequest({ playerId }, [], onEnd));
  }

  refreshRivals(): void {
    this.sendRequest((onEnd) => SeasonArenaProxy.Ins.RefreshRivalsRequest([], onEnd));
  }

  buyTickets(): void {
    openDailyPurchase(this.ticketOffer);
  }

  private get ticketOffer(): DailyPurchaseOptions {
    const [[type, code] = [0, 0]] = this.costs;
    return {
      itemCfg: { type, code },
      moduleId: Module.SeasonArena,
      maxBuyNum: MAX_TICKETS_BOUGHT,
      hasBuyNum: this.info && (this.info.buyCount ?? 0),
      buyFunc: ({ num, done }, onEnd) => SeasonArenaProxy.Ins.BuyTicketsRequest({ num, buyCount: done }, [], onEnd),
      fetch: () => this.fetch(),
      now: () => this.ticketOffer,
    };
  }

  private onBattleReceived(_type: number, [uuid]: [uuid: string]): void {
    if (this.isSkipping) BattleMgr.Ins.showBattleResulet(uuid);
    else BattleMgr.Ins.startBattle(BATTLE_TYPE);
  }

  private showState(state: ArenaState): void {
    const { rivals } = this.shownState;
    this.shownState = state;
    for (const type of [Ranking.RankingTypeSeasonArenaDaily, Ranking.RankingTypeSeasonArenaWeek]) {
      RankModule.Ins.clearLocalRankList(type);
    }
    NoticeMgr.Ins.updateNotice(NoticeType.ArenaMain);
    this.dispatchEvent(SeasonArenaType.InfoUpdate);
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.RefreshCommonEntranceView);
    if (serializeRivals(rivals) !== serializeRivals(state.rivals)) this.dispatchEvent(SeasonArenaType.ChalListUpdate);
  }
}

/**
 * Returns a text that changes whenever the list of rivals has to be redrawn. It contains `gain`, which also depends on
 * the player's own points.
 */
const serializeRivals = (rivals: ArenaState['rivals']): string =>
  Array.from(rivals ?? [], ({ baseInfo, grade, gain }) => `${baseInfo?.playerId} ${grade} ${gain}`).join();
