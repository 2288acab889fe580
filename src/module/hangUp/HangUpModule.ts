import { GameDataOrder, takeGameData } from '#core/game/gameData';
import { UIMgr } from '#core/manager/UIMgr';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import type { Events } from '#extension/event/listening';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import type { ChallengeInfo_HangUpSystem_S2C, HangUpInfo_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { PlayerLinks } from '../player/PlayerLinks';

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

  get hangupInfo(): HangUpInfo_HangUpSystem_S2C | undefined {
    return this._hangupInfo;
  }

  get challengeInfo(): ChallengeInfo_HangUpSystem_S2C | undefined {
    return this._challengeInfo;
  }

  override onEnterGame(): void {
    // A stage counts once it is passed.
    UnlockMgr.Ins.setCheck(Unlock.HangUpSection, (stage) => (this._challengeInfo?.sectionId ?? 0) > stage);
    PlayerLinks.Ins.stage = () => this._challengeInfo?.sectionId;
  }

  override onExitGame(): void {
    this._hangupInfo = undefined;
    this._challengeInfo = undefined;
    UIMgr.Ins.close('HangUpView', true);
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
});
