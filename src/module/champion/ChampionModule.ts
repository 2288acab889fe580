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
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../battle/BattleModule';
import { PendingFightUpdate } from '../battle/PendingFightUpdate';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { HangUpModule, HangUpModuleEventType } from '../hangUp/HangUpModule';
import { RankModule } from '../social/rank/RankModule';
import { ChampionProxy } from './ChampionProxy';

export enum ChampionModuleEventType {
  /** The player's progress or challenges have changed. */
  ChampionInfoUpdate = 0,
  /** The player has seen the reward of a tower's chest and moves on to the next tower. */
  ShowNextTower = 1,
}

const BATTLE_TYPE = Battle.EBattleTypeChampion;

/** The player's progress in the cats' towers. */
@MVCRegister
@RefClass
export class ChampionModule extends BaseModule<Events<ChampionModuleEventType>> {
  static get Ins(): ChampionModule {
    return singleton(ChampionModule);
  }

  private _championInfo: ChampionInfo_Champion_S2C | undefined;
  /** Whether the progress has been requested. */
  private _requiredModuleData = false;
  private readonly afterFight = new PendingFightUpdate<ChampionInfo_Champion_S2C>(BATTLE_TYPE, (info) =>
    this.take(info),
  );
  /** Progress after a chest was opened. Applied when the player has closed its rewards. */
  private opened: ChampionInfo_Champion_S2C | undefined;
  private readonly ask = oneAtATime(() => this.fetch());
  /**
   * Whether only the results of fights are shown. Set when the player skips a victory; reset by a defeat, or when the
   * player leaves the tower.
   */
  showsResultsOnly = false;

  get championInfo(): ChampionInfo_Champion_S2C | undefined {
    return this._championInfo;
  }

  get maxFloorId(): number {
    return lastFloor();
  }

  /** Floor that the player fights for next. */
  get floorId(): number {
    return this._championInfo?.id ?? 1;
  }

  get isPassAllFloor(): boolean {
    return this.floorId > this.maxFloorId;
  }

  /** First and last floor of the current tower. */
  get tower(): Tower {
    return presentTower(this._championInfo?.rewardedId);
  }

  private get isFighting(): boolean {
    return BattleModule.Ins.getRuntime(BATTLE_TYPE).isInBattle;
  }

  private get challengeCount(): number {
    return this._championInfo?.challengeInfo?.count ?? 0;
  }

  override onEnterGame(): void {
    const openView = () => UIMgr.Ins.openByName('ChampionView', UILayerType.FullScreen);
    this.addCleanup(JumpMgr.Ins.addScreenJump(Module.Champion, openView));
    this.addCleanup(BattleModule.Ins.setConfig(BATTLE_TYPE, { name: '荣耀之塔' }));
    this.listen(BattleMgr.Ins, BATTLE_TYPE, this.battleStar);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.afterFight.onSeen);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, (_, [{ battleType, result, isSkipped }]) => {
      if (battleType === BATTLE_TYPE)
        this.showsResultsOnly = result === Result.EBattleResultWin && (this.showsResultsOnly || isSkipped);
    });
    this.listen(CommonModule.Ins, CommonModuleEventType.CloseCommonRewardView, this.continueAfterReward);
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

  /** A new day resets the number of purchases. */
  override onUpdateData(): void {
    this.forget();
    this.onCampaign();
  }

  battleStar(_type: Battle, [uuid]: [uuid: string]): void {
    if (this.showsResultsOnly) BattleMgr.Ins.showBattleResulet(uuid);
    else BattleMgr.Ins.startBattle(BATTLE_TYPE);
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

  /** Called when the chest on this floor has been opened. The tower stays until the player has closed the rewards. */
  leaveTower(rewardedId: number): void {
    this.opened = { ...this._championInfo, rewardedId };
    this.announce();
  }

  /** Moves on when the player has closed the rewards of a chest. */
  continueAfterReward(): void {
    const { opened: infoAfterChest } = this;
    this.opened = undefined;
    if (!infoAfterChest) return;
    this._championInfo = infoAfterChest;
    this.dispatchEvent(ChampionModuleEventType.ShowNextTower);
    this.take(infoAfterChest);
  }

  /** Whether the chest on top of the current tower can be opened. */
  checkCurLayerCanGet(): boolean {
    const [, topFloor] = this.tower;
    return this._championInfo !== undefined && this.floorId > topFloor && !this.isRewardReveiced(topFloor);
  }

  isRewardReveiced(floorId: number): boolean {
    const { rewardedId = 0 } = this.opened ?? this._championInfo ?? {};
    return rewardedId >= floorId;
  }

  /** Requests a fight for the current floor. Ignored until the result of the last fight has been seen. */
  challenge(): void {
    if (!this.isFighting)
      this.ask((onEnd) => ChampionProxy.Ins.ChampionChallengeRequest({ id: this.floorId }, [], onEnd));
  }

  openChest(): void {
    const [, id] = this.tower;
    this.ask((onEnd) => ChampionProxy.Ins.ChampionAchievementRequest({ id }, [], onEnd));
  }

  /** Requests the progress, even if it is already known. */
  fetch(): void {
    this._requiredModuleData = true;
    ChampionProxy.Ins.GetChampionInfoRequest([], (failure) => {
      if (failure) this._requiredModuleData = false;
    });
  }

  /**
   * Called after every wave of the campaign. Only sends a request if nothing is known, or if a challenge has come back
   * since.
   */
  private onCampaign(): void {
    if (!UnlockMgr.Ins.checkPass(Module.Champion).allow) return;
    const { recoverDt = 0 } = this._championInfo?.challengeInfo ?? {};
    const hasRecovered = recoverDt > 0 && GameMgr.Ins.serverTime >= recoverDt;
    if (!this._requiredModuleData || hasRecovered) this.fetch();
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
