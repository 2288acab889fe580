import type { IEntityDataLoader } from '#config/schema/entities';
import { GameDataOrder, takeGameData } from '#core/game/gameData';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { ChallengeInfo_HangUpSystem_S2C, HangUpInfo_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { AI_TORCH_ENTITY_ID, BattleUserCmdType } from '#rules/battle/BattleClientDef';
import { BattleUserCmdMgr } from '#rules/battle/BattleUserCmdMgr';
import { BattleMgr } from '../battle/BattleMgr';
import { BattleModule } from '../battle/BattleModule';
import { PlayerLinks } from '../player/PlayerLinks';
import { SummonerModule, SummonerModuleEventType } from '../summoner/SummonerModule';
import { HangUpSystemProxy } from './HangUpSystemProxy';
import { IdleFight } from './IdleFight';

export enum HangUpModuleEventType {
  /** The home screen places its buttons again. */
  UpdateBtns = 0,
  Inited = 1,
  BattleRecived = 2,
  BattleStart = 3,
  BattleEnd = 4,
  InfoUpdate = 5,
  ChallengeInfoUpdate = 6,
  TurretInfoUpdate = 7,
  BossTips = 8,
  TipClickTimeout = 9,
  CollectCoin = 10,
  HangupTorchItemChanged = 11,
  NewcomersUpdate = 12,
}

/** The idle campaign: how far the player is, and what waits to be collected. */
@MVCRegister
@RefClass
export class HangUpModule extends BaseModule<Events<HangUpModuleEventType>> {
  static get Ins(): HangUpModule {
    return singleton(HangUpModule);
  }

  private _hangupInfo: HangUpInfo_HangUpSystem_S2C | undefined;
  private _challengeInfo: ChallengeInfo_HangUpSystem_S2C | undefined;
  readonly fight = new IdleFight(this);
  /** Who has joined the pack on its way. The home screen presents them one by one. */
  readonly newcomers: IEntityDataLoader[] = [];

  get hangupInfo(): HangUpInfo_HangUpSystem_S2C | undefined {
    return this._hangupInfo;
  }

  get challengeInfo(): ChallengeInfo_HangUpSystem_S2C | undefined {
    return this._challengeInfo;
  }

  /** The code of the turret that runs now, 0 for none. */
  get torochEnableCode(): number {
    const { code = 0, endDt = 0 } = this._challengeInfo?.turretList ?? {};
    return endDt > TimerManager.Ins.getServerTime() ? code : 0;
  }

  override onEnterGame(): void {
    // A stage counts once it is passed.
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (stage) => (this._challengeInfo?.sectionId ?? 0) > stage);
    PlayerLinks.Ins.stage = () => this._challengeInfo?.sectionId;
    const { fight } = this;
    BattleModule.Ins.setConfig(Type.EBattleTypeHangUpSystem, {
      name: '挂机战斗',
      hasOwnScreen: true,
      openResultView: (uuid) => fight.openResultView(uuid),
    });
    this.listen(BattleMgr.Ins, Type.EBattleTypeHangUpSystem, (type, args) => fight.battleRecived(type, args));
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, this.sendBattleTorchCmd);
    UpdateMgr.Ins.addUpdateHandler(fight);
    this.own(() => {
      BattleModule.Ins.removeConfig(Type.EBattleTypeHangUpSystem);
      UpdateMgr.Ins.removeUpdateHandler(fight);
      fight.battleData.reset();
    });
  }

  override onUpdateData(): void {
    if (BattleModule.Ins.getRuntime(Type.EBattleTypeHangUpSystem).isInBattle) return;
    this.fight.battleData.reset();
    HangUpSystemProxy.Ins.GetHangUpSystemInfoRequest();
  }

  override onExitGame(): void {
    this._hangupInfo = undefined;
    this._challengeInfo = undefined;
    this.newcomers.length = 0;
    UIMgr.Ins.close('HangUpView', true);
  }

  /** Asks for the next fight; it comes as a battle record. */
  challenge(): void {
    HangUpSystemProxy.Ins.ChallengeRequest();
  }

  /** A fight that plays hears of a stronger summoner, or another turret. */
  sendBattleTorchCmd(): void {
    BattleUserCmdMgr.Ins.push({
      type: BattleUserCmdType.TORCH_ATTACK_CHANGED,
      args: { entityID: AI_TORCH_ENTITY_ID, attack: SummonerModule.Ins.clickAttack, code: this.torochEnableCode },
    });
  }

  addNewcomers(newcomers: readonly IEntityDataLoader[]): void {
    if (newcomers.length === 0) return;
    this.newcomers.push(...newcomers);
    this.dispatchEvent(HangUpModuleEventType.NewcomersUpdate);
  }

  updateInfo(info: HangUpInfo_HangUpSystem_S2C | undefined): void {
    this._hangupInfo = info;
    this.dispatchEvent(HangUpModuleEventType.InfoUpdate);
  }

  updateChallengeInfo(info: ChallengeInfo_HangUpSystem_S2C | undefined): void {
    this._challengeInfo = info;
    UnlockMgr.Ins.clearCacheByType([Unlock.HangUpSection]);
    this.dispatchEvent(HangUpModuleEventType.ChallengeInfoUpdate);
    this.dispatchEvent(HangUpModuleEventType.UpdateBtns);
  }
}

takeGameData(GameDataOrder.HangUp, ({ hangUpSystemInfo }) => {
  HangUpModule.Ins.updateInfo(hangUpSystemInfo?.hangUpInfo);
  HangUpModule.Ins.updateChallengeInfo(hangUpSystemInfo?.challengeInfo);
  HangUpModule.Ins.dispatchEvent(HangUpModuleEventType.Inited);
  HangUpModule.Ins.challenge();
});
