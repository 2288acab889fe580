import { HangUpTurretLO } from '#config/tables/stage';
import { GameDataOrder, onGameData } from '#core/game/gameData';
import { JumpMgr, type JumpTarget } from '#core/jump/JumpMgr';
import { ExclusiveGroup } from '#core/manager/ExclusiveViews';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/withEvents';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module, UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type {
  ChallengeInfo_HangUpSystem_S2C,
  DealOfflineHangUpR_HangUpSystem_S2C,
  HangUpInfo_HangUpSystem_S2C,
} from '#proxy/HangUpSystemProto';
import type { TorchState } from '#rules/battle/BattleEntityData';
import type { BattleVo } from '#rules/battle/BattleVo';
import { BagModule, BagModuleEventType } from '../bag/BagModule';
import { BattleMgr, BattleMgrEventType } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { CommonModule, MutuallyExclusiveViewOrder } from '../common/CommonModule';
import { PlayerHooks } from '../player/PlayerHooks';
import { SummonerModule, SummonerModuleEventType } from '../summoner/SummonerModule';
import { HangupTodayCacheVo } from './campaignCaches';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { handleFriendLink } from './handleFriendLink';
import { holdNotificationsAtBoss } from './holdNotificationsAtBoss';
import { IdleFight } from './IdleFight';
import { openPot } from './openPot';
import { getRoundType, RoundType } from './rounds';

export enum HangUpModuleEventType {
  /** The home screen has to update its buttons. */
  UpdateBtns = 0,
  Inited = 1,
  BattleRecived = 2,
  BattleStart = 3,
  BattleEnd = 4,
  InfoUpdate = 5,
  ChallengeInfoUpdate = 6,
  TurretInfoUpdate = 7,
  /** A boss or a tower is announced. */
  BossTips = 8,
  TipClickTimeout = 9,
  CollectCoin = 10,
  HangupTorchItemChanged = 11,
}

interface EventArgs {
  /** The last hit of a fight has landed. The next fight follows in a moment. */
  [HangUpModuleEventType.BattleEnd]: [record: BattleVo];
  /** `flag` is 1 to show the reward of a wave, whose size is `amount`, and 0 to hide it. */
  [HangUpModuleEventType.CollectCoin]: [flag: number, amount?: number];
}

/** Seconds for which the home screen shows the reward of a wave. */
const WAVE_REWARD_TIME = 1.6;

/** The idle campaign: the player's progress, and the rewards to collect. */
@MVCRegister
@RefClass
export class HangUpModule extends BaseModule<Events<HangUpModuleEventType, EventArgs>> {
  static get Ins(): HangUpModule {
    return singleton(HangUpModule);
  }

  private _hangupInfo: HangUpInfo_HangUpSystem_S2C | undefined;
  private _challengeInfo: ChallengeInfo_HangUpSystem_S2C | undefined;
  private _torochEnableCode = 0;
  private torchEndTime = 0;
  private hasTorchItem = false;
  private todayCache = new HangupTodayCacheVo();
  #coinTimer = 0;
  readonly idleFight = new IdleFight(this);

  get hangupInfo(): HangUpInfo_HangUpSystem_S2C | undefined {
    return this._hangupInfo;
  }

  get challengeInfo(): ChallengeInfo_HangUpSystem_S2C | undefined {
    return this._challengeInfo;
  }

  /** Whether the current wave is a boss. */
  get isAtBoss(): boolean {
    const { sectionId = 0, round = 0 } = this._challengeInfo ?? {};
    return getRoundType(sectionId, round) === RoundType.Boss;
  }

  /** Code of the burning torch; 0 if none burns. */
  get torochEnableCode(): number {
    return this._torochEnableCode;
  }

  /** The burning torch and its end time, and whether the player owns an item that can be lit as a torch. */
  get torchState(): TorchState {
    return { code: this._torochEnableCode, endTime: this.torchEndTime, hasTurretItem: this.hasTorchItem };
  }

  /** Tells the campaign whether the home screen is shown. The fights begin when it is shown for the first time. */
  set viewOnForce(isShown: boolean) {
    if (isShown) this.idleFight.startFights();
  }

  override onEnterGame(): void {
    // A stage fulfils an unlock condition once the player has passed it.
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (stage) => (this._challengeInfo?.sectionId ?? 0) > stage);
    PlayerHooks.Ins.stage = () => this._challengeInfo?.sectionId;
    this.todayCache = HangupTodayCacheVo.load();
    const { idleFight } = this;
    this.addCleanup(
      BattleModule.Ins.setConfig(Type.EBattleTypeHangUpSystem, {
        name: '挂机战斗',
        hasOwnScreen: true,
        // No sound, because fights follow one another all the time, even in the background.
        startSound: '',
        // Reports the result instead of showing it, because the next fight follows at once.
        openResultView: (uuid) => idleFight.reportFight(uuid),
      }),
    );
    this.listen(BattleMgr.Ins, Type.EBattleTypeHangUpSystem, (_, [uuid]) => idleFight.startReceivedFight(uuid));
    this.listen(BattleMgr.Ins, BattleMgrEventType.BattleEnd, (_, [uuid]) => idleFight.onFightEnd(uuid));
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      idleFight.tapAttacks.sendBattleTorchCmd(),
    );
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.checkTorchItems);
    this.runEvery(1, this.checkTurret);
    this.registerJumps();
    holdNotificationsAtBoss(this);
    const { OfflineReward } = MutuallyExclusiveViewOrder;
    this.addCleanup(
      UIMgr.Ins.addMutuallyExclusive(ExclusiveGroup.Group1, ['HangupBattleOfflineRewardView'], OfflineReward),
    );
    const updateHandler = { onUpdate: (dt: number) => this.onUpdate(dt) };
    UpdateMgr.Ins.addUpdateHandler(updateHandler);
    this.addCleanup(() => UpdateMgr.Ins.removeUpdateHandler(updateHandler));
  }

  override onUpdateData(): void {
    this.todayCache = HangupTodayCacheVo.load();
    if (BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle) return;
    this.idleFight.battleData.reset();
    HangUpSystemProxy.Ins.GetHangUpSystemInfoRequest();
  }

  override onExitGame(): void {
    this._hangupInfo = undefined;
    this._challengeInfo = undefined;
    this._torochEnableCode = 0;
    this.torchEndTime = 0;
    this.hasTorchItem = false;
    this.idleFight.clear();
    UIMgr.Ins.close('HangUpView', true);
  }

  updateInfo(info: HangUpInfo_HangUpSystem_S2C): void {
    this._hangupInfo = info;
    this.dispatchEvent(HangUpModuleEventType.InfoUpdate);
  }

  updateChallengeInfo(info: ChallengeInfo_HangUpSystem_S2C): void {
    const hasStageChanged = info.sectionId !== this._challengeInfo?.sectionId;
    this._challengeInfo = info;
    // Unlock conditions depend on the stage, not on the wave.
    if (hasStageChanged) UnlockMgr.Ins.clearCacheByType([Unlock.HangUpSection]);
    this.checkTurret();
    this.dispatchEvent(HangUpModuleEventType.ChallengeInfoUpdate);
    this.dispatchEvent(HangUpModuleEventType.TurretInfoUpdate);
    this.dispatchEvent(HangUpModuleEventType.UpdateBtns);
    if (hasStageChanged) SDKMgr.Ins.SaveOpenContextData();
  }

  /**
   * Requests the offline rewards if the campaign has passed stages while the player was away. The server's answer
   * contains these rewards.
   */
  dealOfflineReward(summary: DealOfflineHangUpR_HangUpSystem_S2C | undefined): void {
    if (summary?.sectionId) HangUpSystemProxy.Ins.DealOfflineHangUpRequest();
  }

  /** Whether the player owns an item that can be lit as a torch. */
  checkHasTorchItem(): boolean {
    return this.hasTorchItem;
  }

  /** Whether the player has stopped tapping on the field. */
  isClickTimeout(): boolean {
    return this.idleFight.tapAttacks.isClickTimeout();
  }

  isOfflineFriendViewShowed(): boolean {
    return this.todayCache.isFriendViewShown;
  }

  markOfflineFriendViewShowed(): void {
    this.todayCache.isFriendViewShown = true;
    this.todayCache.save();
  }

  /** Shows the reward of a won wave for a moment. */
  showWaveReward(amount: number): void {
    if (amount <= 0) return;
    this.dispatchEvent(HangUpModuleEventType.CollectCoin, 1, amount);
    this.stopTimer(this.#coinTimer);
    this.#coinTimer = this.runLater(WAVE_REWARD_TIME, () => this.dispatchEvent(HangUpModuleEventType.CollectCoin, 0));
  }

  checkTorchItems(): void {
    const turrets = HangUpTurretLO.store.getValues();
    const hasItem = turrets.some(({ cost }) => (cost?.entites.get(0)?.hasNum ?? 0) > 0);
    if (hasItem === this.hasTorchItem) return;
    this.hasTorchItem = hasItem;
    this.idleFight.tapAttacks.sendBattleTorchCmd();
    this.dispatchEvent(HangUpModuleEventType.HangupTorchItemChanged);
  }

  private onUpdate(dt: number): void {
    handleFriendLink();
    this.idleFight.onUpdate(dt);
  }

  /**
   * Updates the burning torch. The client checks the time itself, because the server sends no message when a torch
   * burns out.
   */
  private checkTurret(): void {
    const { code = 0, endDt = 0 } = this._challengeInfo?.turretList ?? {};
    const isBurning = endDt > TimerManager.Ins.getServerTime();
    const [burningCode, burningEndTime] = isBurning ? [code, endDt] : [0, 0];
    if (burningCode === this._torochEnableCode && burningEndTime === this.torchEndTime) return;
    this._torochEnableCode = burningCode;
    this.torchEndTime = burningEndTime;
    this.idleFight.tapAttacks.sendBattleTorchCmd();
  }

  private registerJumps(): void {
    const goHome = () => CommonModule.Ins.switchMainState(Module.Risk);
    this.addCleanup(JumpMgr.Ins.addScreenJump(Module.HangUpSystem, goHome));
    const jumps: [Module, JumpTarget][] = [
      [Module.HangUpSystemEarn, openPot],
      [Module.HangUpSystemTurret, 'HangupTorchView'],
    ];
    const ranking = 'CommonRankAndRewardPanel';
    if (JumpMgr.Ins.hasTarget(ranking)) {
      jumps.push([Module.Ranking, () => JumpMgr.Ins.jumpTo(ranking, { configName: 'GuajiRankView' })]);
    }
    for (const [moduleId, jump] of jumps) {
      this.addCleanup(JumpMgr.Ins.addModuleJumpConfig(moduleId, jump));
    }
  }
}

onGameData(GameDataOrder.HangUp, ({ offlineHangUp, hangUpSystemInfo }) => {
  const campaign = HangUpModule.Ins;
  const { hangUpInfo, challengeInfo } = hangUpSystemInfo ?? {};
  if (hangUpInfo) campaign.updateInfo(hangUpInfo);
  if (challengeInfo) campaign.updateChallengeInfo(challengeInfo);
  campaign.dispatchEvent(HangUpModuleEventType.Inited);
  campaign.dealOfflineReward(offlineHangUp);
  campaign.idleFight.resume();
});
