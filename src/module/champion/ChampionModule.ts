import { getCurrentTower, getLastFloor, type Tower } from '#config/towers';
import { GameMgr } from '#core/game/GameMgr';
import { oneRequestAtATime } from '#core/game/oneRequestAtATime';
import { JumpMgr } from '#core/jump/JumpMgr';
import { UIMgr } from '#core/manager/UIMgr';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { fetchWhenUnlocked } from '#core/unlock/fetchWhenUnlocked';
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
  private readonly pendingUpdate = new PendingFightUpdate<ChampionInfo_Champion_S2C>(BATTLE_TYPE, (info) =>
    this.applyInfo(info),
  );
  /** Progress after a chest was opened. Applied when the player has closed its rewards. */
  private infoAfterChest: ChampionInfo_Champion_S2C | undefined;
  private readonly requestOneAtATime = oneRequestAtATime(() => this.fetch());
  /**
   * Whether only the results of fights are shown. Set when the player skips a victory; reset by a defeat, or when the
   * player leaves the tower.
   */
  showsResultsOnly = false;

  get championInfo(): ChampionInfo_Champion_S2C | undefined {
    return this._championInfo;
  }

  get maxFloorId(): number {
    return getLastFloor();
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
    return getCurrentTower(this._championInfo?.rewardedId);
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
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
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
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.onCampaignUpdate);
    fetchWhenUnlocked(this, Module.Champion, () => this.fetch());
  }

  override onExitGame(): void {
    this.clearData();
  }

  /** Requests the progress again, because a new day resets the number of purchases. */
  override onUpdateData(): void {
    this.clearData();
    this.onCampaignUpdate();
  }

  /** Starts the fight that the server has sent, or only shows its result if `showsResultsOnly` is set. */
  battleStar(_type: Battle, [uuid]: [uuid: string]): void {
    if (this.showsResultsOnly) BattleMgr.Ins.showBattleResulet(uuid);
    else BattleMgr.Ins.startBattle(BATTLE_TYPE);
  }

  updateInfo(info: ChampionInfo_Champion_S2C): void {
    if (this.infoAfterChest) this.infoAfterChest = info;
    else this.pendingUpdate.applyWhenSeen(info);
  }

  updateChallengeInfo(challengeInfo: ChallengeInfo_Champion_S2C): void {
    if (!this._championInfo) return;
    this._championInfo = { ...this._championInfo, challengeInfo };
    this.notifyInfoUpdate();
  }

  /** Called when the chest on this floor has been opened. The tower stays until the player has closed the rewards. */
  onChestOpened(rewardedId: number): void {
    this.infoAfterChest = { ...this._championInfo, rewardedId };
    this.notifyInfoUpdate();
  }

  /** Shows the next tower when the player has closed the rewards of a chest. */
  continueAfterReward(): void {
    const { infoAfterChest } = this;
    this.infoAfterChest = undefined;
    if (!infoAfterChest) return;
    this._championInfo = infoAfterChest;
    this.dispatchEvent(ChampionModuleEventType.ShowNextTower);
    this.applyInfo(infoAfterChest);
  }

  /** Whether the chest on top of the current tower can be opened. */
  checkCurLayerCanGet(): boolean {
    const [, topFloor] = this.tower;
    return this._championInfo !== undefined && this.floorId > topFloor && !this.isRewardReveiced(topFloor);
  }

  isRewardReveiced(floorId: number): boolean {
    const { rewardedId = 0 } = this.infoAfterChest ?? this._championInfo ?? {};
    return rewardedId >= floorId;
  }

  /** Requests a fight for the current floor. Ignored until the result of the last fight has been seen. */
  challenge(): void {
    if (!this.isFighting)
      this.requestOneAtATime((onEnd) => ChampionProxy.Ins.ChampionChallengeRequest({ id: this.floorId }, [], onEnd));
  }

  openChest(): void {
    const [, id] = this.tower;
    this.requestOneAtATime((onEnd) => ChampionProxy.Ins.ChampionAchievementRequest({ id }, [], onEnd));
  }

  /** Requests the progress, even if it is already known. */
  fetch(): void {
    this._requiredModuleData = true;
    ChampionProxy.Ins.GetChampionInfoRequest([], (failure) => {
      if (failure) this._requiredModuleData = false;
    });
  }

  /**
   * Called after every wave of the campaign. Requests the progress only if it is unknown, or if the time has come at
   * which the player gets another challenge.
   */
  private onCampaignUpdate(): void {
    if (!UnlockMgr.Ins.checkPass(Module.Champion).allow) return;
    const { recoverDt = 0 } = this._championInfo?.challengeInfo ?? {};
    const hasRecovered = recoverDt > 0 && GameMgr.Ins.serverTime >= recoverDt;
    if (!this._requiredModuleData || hasRecovered) this.fetch();
  }

  private clearData(): void {
    this._championInfo = undefined;
    this._requiredModuleData = false;
    this.infoAfterChest = undefined;
    this.pendingUpdate.discard();
  }

  private applyInfo(info: ChampionInfo_Champion_S2C): void {
    this._championInfo = info;
    UnlockMgr.Ins.clearCacheByType([Unlock.ChampionNum]);
    this.notifyInfoUpdate();
  }

  private notifyInfoUpdate(): void {
    RankModule.Ins.clearLocalRankList(Ranking.RankingTypeChampion);
    this.dispatchEvent(ChampionModuleEventType.ChampionInfoUpdate);
    NoticeMgr.Ins.updateNotice(NoticeType.Champion);
  }
}
