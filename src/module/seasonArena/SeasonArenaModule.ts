import type { EntityTriple } from '#config/schema/entities';
import { ConstLO } from '#config/tables/constant';
import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { oneAtATime } from '#core/game/oneAtATime';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenOpen } from '#core/unlock/fetchWhenOpen';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { AudioConfig } from '#define/AudioConfig';
import { FREE_FIGHTS, TICKETS_FOR_SALE } from '#define/SeasonArena';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import type {
  SeasonArenaInfo_SeasonArena_S2C as Info,
  SeasonArenaRival_SeasonArena_S2C as Rival,
  SeasonArenaInfoP_SeasonArena_S2C,
  SeasonBattleExtInfoP_SeasonArena_S2C,
} from '#proxy/SeasonArenaProto';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { ResultLinks } from '../battle/result/ResultLinks';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { offerWay } from '../common/resource/ResourceBarConfig';
import { EntityDataLoader } from '../entity/EntityDataLoader';
import { RankModule } from '../social/rank/RankModule';
import { SeasonArenaProxy } from './SeasonArenaProxy';
import { SeasonArenaType } from './SeasonArenaType';

export type Standing = Pick<SeasonArenaInfoP_SeasonArena_S2C, 'info' | 'rivals'>;

/** What a fight has changed: the player's own points, and those of the other one. */
export interface SeasonBattleExtInfo {
  readonly grade: number;
  readonly tGrade: number;
}

const TYPE = Battle.EBattleTypeSeasonArena;
const SKIP = 'SeasonArenaFightSkip';

/** How the player stands in the season, and whom he may attack. */
@MVCRegister
@RefClass
export class SeasonArenaModule extends BaseModule<Events<SeasonArenaType>> {
  static get Ins(): SeasonArenaModule {
    return singleton(SeasonArenaModule);
  }

  /** Of the last fight. */
  extInfo: SeasonBattleExtInfo | undefined;
  private _info: Info | undefined;
  private _rivals: Standing['rivals'];
  /** What the server has told while a fight was still to be seen. */
  private coming: Standing | undefined;
  /** Of fights whose results the player hasn't closed: several can wait for one another. */
  private readonly changes = new Map<string, SeasonBattleExtInfo>();
  private readonly ask = oneAtATime();

  get info(): Info | undefined {
    return this._info;
  }

  get rivals(): readonly Rival[] {
    return [...(this._rivals ?? [])];
  }

  /** What a fight costs that isn't free. */
  get costs(): readonly EntityTriple[] {
    return ConstLO.value('SeasonArenaChallengeCosts') ?? [];
  }

  get costLoader() {
    const [[type, code] = [0, 0]] = this.costs;
    return EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code);
  }

  get isFree(): boolean {
    return (this._info?.dailyCount ?? 0) < FREE_FIGHTS;
  }

  /** Results come at once, without the fight. */
  get isSkipping(): boolean {
    return UserCacheMgr.Ins.getData<boolean>(SKIP) ?? false;
  }

  set isSkipping(on: boolean) {
    UserCacheMgr.Ins.saveBaseTypeData(SKIP, on);
  }

  override onEnterGame(): void {
    const open = () => UIMgr.Ins.openByName('SeasonArenaMainView', UILayerType.FullScreen);
    this.own(JumpMgr.Ins.addScreenJump(Module.SeasonArena, open));
    this.own(BattleModule.Ins.setConfig(TYPE, { name: '竞技场', startSound: AudioConfig.Gong }));
    this.listen(BattleMgr.Ins, TYPE, this.onFight);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, (_, [{ uuid }]) => {
      if (this.changes.delete(uuid)) this.catchUp();
    });
    ResultLinks.Ins.seasonPoints = (uuid) => this.changes.get(uuid);
    for (const ticket of this.costs) this.own(offerWay(ticket, () => this.buyTickets()));
    this.own(NoticeMgr.Ins.registerCB(NoticeType.ArenaMain, this.checkSeasonArenaRed, this, Module.SeasonArena));
    fetchWhenOpen(this, Module.SeasonArena, this.fetch);
  }

  override onExitGame(): void {
    this._info = undefined;
    this._rivals = undefined;
    this.coming = undefined;
    this.extInfo = undefined;
    this.changes.clear();
  }

  /** A new day has its own tickets and rivals, and a Monday a new season. */
  override onUpdateData(): void {
    if (UnlockMgr.Ins.checkPass(Module.SeasonArena).allow) this.fetch();
  }

  checkSeasonArenaRed(): boolean {
    return this._info !== undefined && (this.isFree || (this.costLoader?.hasNum ?? 0) > 0);
  }

  fetch(): void {
    SeasonArenaProxy.Ins.GetSeasonArenaInfoRequest();
  }

  /** A fight has been decided before it is seen: what it has changed waits for its result. */
  updateInfo(standing: Standing): void {
    this.coming = standing;
    this.catchUp();
  }

  onFightDecided({ battleUuid = '', grade = 0, tGrade = 0 }: SeasonBattleExtInfoP_SeasonArena_S2C): void {
    this.extInfo = { grade, tGrade };
    this.changes.set(battleUuid, this.extInfo);
  }

  /** The records have been looked at. */
  markSeen(): void {
    if (this._info) this._info = { ...this._info, news: 0 };
    this.dispatchEvent(SeasonArenaType.InfoUpdate);
  }

  challenge(playerId: number): void {
    if (!this.isFree && !EntityDataLoader.Ins.checkEnough(this.costs)) this.buyTickets();
    else this.ask((onEnd) => SeasonArenaProxy.Ins.ChallengeRequest({ playerId }, [], onEnd));
  }

  refreshRivals(): void {
    this.ask((onEnd) => SeasonArenaProxy.Ins.RefreshRivalsRequest([], onEnd));
  }

  buyTickets(): void {
    const [[type, code] = [0, 0]] = this.costs;
    const buyCount = this._info?.buyCount ?? 0;
    JumpMgr.Ins.jumpTo('CommonBuyTimesPanel', {
      ...{ itemCfg: { type, code }, moduleId: Module.SeasonArena, maxBuyNum: TICKETS_FOR_SALE, hasBuyNum: buyCount },
      buyFunc: (num: number) =>
        this.ask((onEnd) => SeasonArenaProxy.Ins.BuyTicketsRequest({ num, buyCount }, [], onEnd)),
    });
  }

  private onFight(_type: number, [uuid]: [uuid: string]): void {
    if (this.isSkipping) BattleMgr.Ins.showBattleResulet(uuid);
    else BattleMgr.Ins.startBattle(TYPE);
  }

  private catchUp(): void {
    const { coming } = this;
    const isSeeing = [...this.changes.keys()].some((uuid) => BattleModule.Ins.getBattleByUUID(uuid));
    if (!coming || isSeeing) return;
    this.coming = undefined;
    this._info = coming.info;
    for (const type of [Ranking.RankingTypeSeasonArenaDaily, Ranking.RankingTypeSeasonArenaWeek]) {
      RankModule.Ins.clearLocalRankList(type);
    }
    NoticeMgr.Ins.updateNotice(NoticeType.ArenaMain);
    this.dispatchEvent(SeasonArenaType.InfoUpdate);
    CommonModule.Ins.dispatchEvent(CommonModuleEventType.RefreshCommonEntranceView);
    if (whatShows(this._rivals) === whatShows(coming.rivals)) return;
    this._rivals = coming.rivals;
    this.dispatchEvent(SeasonArenaType.ChalListUpdate);
  }
}

/** What a victory brings changes with the player's own points, too. */
const whatShows = (rivals: Standing['rivals']): string =>
  Array.from(rivals ?? [], ({ baseInfo, grade, gain }) => `${baseInfo?.playerId} ${grade} ${gain}`).join();
