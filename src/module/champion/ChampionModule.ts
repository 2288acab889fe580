import { lastFloor, presentTower, type Tower } from '#config/towers';
import { GameMgr } from '#core/game/GameMgr';
import { oneAtATime } from '#core/game/oneAtATime';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenOpen } from '#core/unlock/fetchWhenOpen';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UILayerType } from '#extension/view/layers';
import { EBattleType_Battle_Enum as Battle, EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { ChallengeInfo_Champion_S2C, ChampionInfo_Champion_S2C } from '#proxy/ChampionProto';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { AfterFight } from '../battle/AfterFight';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { HangUpModule, HangUpModuleEventType } from '../hangUp/HangUpModule';
import { RankModule } from '../social/rank/RankModule';
import { ChampionProxy } from './ChampionProxy';

export enum ChampionModuleEventType {
  /** The record has changed, or its challenges. */
  ChampionInfoUpdate = 0,
  /** The chest of a tower has been opened: on to the next one. */
  ShowNextTower = 1,
}

const TYPE = Battle.EBattleTypeChampion;

/** Where the player stands in the cats' towers. */
@MVCRegister
@RefClass
export class ChampionModule extends BaseModule<Events<ChampionModuleEventType>> {
  static get Ins(): ChampionModule {
    return singleton(ChampionModule);
  }

  private _championInfo: ChampionInfo_Champion_S2C | undefined;
  /** The record has been asked for. */
  private _requiredModuleData = false;
  private readonly afterFight = new AfterFight<ChampionInfo_Champion_S2C>(TYPE, (info) => this.take(info));
  /** A chest has been opened, and the player still looks at what was in it. */
  private opened: ChampionInfo_Champion_S2C | undefined;
  private readonly ask = oneAtATime(() => this.fetch());
  /** Whoever has skipped a victory only wants to climb: until he loses, or leaves the tower, he sees the results alone. */
  isHurrying = false;

  get championInfo(): ChampionInfo_Champion_S2C | undefined {
    return this._championInfo;
  }

  get maxFloorId(): number {
    return lastFloor();
  }

  /** The floor that the player fights for. */
  get floorId(): number {
    return this._championInfo?.id ?? 1;
  }

  get isPassAllFloor(): boolean {
    return this.floorId > this.maxFloorId;
  }

  /** The floors of the tower where he is. */
  get tower(): Tower {
    return presentTower(this._championInfo?.rewardedId);
  }

  private get isFighting(): boolean {
    return BattleModule.Ins.getRuntime(TYPE).isInBattle;
  }

  private get challengeCount(): number {
    return this._championInfo?.challengeInfo?.count ?? 0;
  }

  override onEnterGame(): void {
    const open = () => UIMgr.Ins.openByName('ChampionView', UILayerType.FullScreen);
    this.addCleanup(JumpMgr.Ins.addScreenJump(Module.Champion, open));
    this.addCleanup(BattleModule.Ins.setConfig(TYPE, { name: '荣耀之塔' }));
    this.listen(BattleMgr.Ins, TYPE, this.battleStar);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.afterFight.onSeen);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, (_, [{ battleType, result, isSkipped }]) => {
      if (battleType === TYPE) this.isHurrying = result === Result.EBattleResultWin && (this.isHurrying || isSkipped);
    });
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, this.goOn);
    this.addCleanup(NoticeMgr.Ins.registerCB(NoticeType.Champion, () => this.challengeCount, this, Module.Champion));
    this.addCleanup(
      NoticeMgr.Ins.registerCB(NoticeType.Champion, () => this.checkCurLayerCanGet(), this, Module.Champion),
    );
    UnlockMgr.Ins.setCheck(Unlock.ChampionNum, (floors) => this.floorId > floors);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.onCampaign);
    fetchWhenOpen(this, Module.Champion, () => this.fetch());
  }

  override onExitGame(): void {
    this.forget();
  }

  /** The purchases of the last day are over. */
  override onUpdateData(): void {
    this.forget();
    this.onCampaign();
  }

  battleStar(_type: Battle, [uuid]: [uuid: string]): void {
    if (this.isHurrying) BattleMgr.Ins.showBattleResulet(uuid);
    else BattleMgr.Ins.startBattle(TYPE);
  }

  updateInfo(info: ChampionInfo_Champion_S2C): void {
    if (this.opened) this.opened = info;
    else this.afterFight.tell(info);
  }

  updateChallengeInfo(challengeInfo: ChallengeInfo_Champion_S2C): void {
    if (!this._championInfo) return;
    this._championInfo = { ...this._championInfo, challengeInfo };
    this.announce();
  }

  /** The chest on this floor has been opened. The tower stays until the player has seen what was in it. */
  leaveTower(rewardedId: number): void {
    this.opened = { ...this._championInfo, rewardedId };
    this.announce();
  }

  /** He has seen it. */
  goOn(): void {
    const { opened } = this;
    this.opened = undefined;
    if (!opened) return;
    this._championInfo = opened;
    this.dispatchEvent(ChampionModuleEventType.ShowNextTower);
    this.take(opened);
  }

  /** The chest on top of the present tower waits. */
  checkCurLayerCanGet(): boolean {
    const [, top] = this.tower;
    return this._championInfo !== undefined && this.floorId > top && !this.isRewardReveiced(top);
  }

  isRewardReveiced(floorId: number): boolean {
    const { rewardedId = 0 } = this.opened ?? this._championInfo ?? {};
    return rewardedId >= floorId;
  }

  /** A fight for the present floor. The next one waits until its result has been seen. */
  challenge(): void {
    if (!this.isFighting)
      this.ask((onEnd) => ChampionProxy.Ins.ChampionChallengeRequest({ id: this.floorId }, [], onEnd));
  }

  openChest(): void {
    const [, id] = this.tower;
    this.ask((onEnd) => ChampionProxy.Ins.ChampionAchievementRequest({ id }, [], onEnd));
  }

  /** Asks the server for the record, whatever is known. */
  fetch(): void {
    this._requiredModuleData = true;
    ChampionProxy.Ins.GetChampionInfoRequest([], (failure) => {
      if (failure) this._requiredModuleData = false;
    });
  }

  /** Comes with every wave: the server is asked only when nothing is known, or a challenge has come back since. */
  private onCampaign(): void {
    if (!UnlockMgr.Ins.checkPass(Module.Champion).allow) return;
    const { recoverDt = 0 } = this._championInfo?.challengeInfo ?? {};
    const hasMore = recoverDt > 0 && GameMgr.Ins.serverTime >= recoverDt;
    if (!this._requiredModuleData || hasMore) this.fetch();
  }

  private forget(): void {
    this._championInfo = undefined;
    this._requiredModuleData = false;
    this.opened = undefined;
    this.afterFight.forget();
  }

  private take(info: ChampionInfo_Champion_S2C): void {
    this._championInfo = info;
    UnlockMgr.Ins.clearCacheByType([Unlock.ChampionNum]);
    this.announce();
  }

  private announce(): void {
    RankModule.Ins.clearLocalRankList(Ranking.RankingTypeChampion);
    this.dispatchEvent(ChampionModuleEventType.ChampionInfoUpdate);
    NoticeMgr.Ins.updateNotice(NoticeType.Champion);
  }
}
