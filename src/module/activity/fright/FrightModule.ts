import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EBattleType_Battle_Enum as Battle } from '#proxy/BattleProto';
import type { DataOf } from '#rules/activities/types';
import { BattleMgr } from '../../battle/BattleMgr';
import { BattleModule, BattleModuleEventType } from '../../battle/BattleModule';
import { PendingFightUpdate } from '../../battle/PendingFightUpdate';
import { ActivityModule } from '../common/ActivityModule';

export const FRIGHT_BATTLE = Battle.EBattleTypeExtremeBattle;

export type FrightCode = Code.ExtremeBattle | Code.HalloweenBattle;
export type FrightData = DataOf<FrightCode>;

/** Handles the fights of the fright challenge, which are shown on the common battle screen. */
@MVCRegister
@RefClass
export class FrightModule extends BaseModule {
  static get Ins(): FrightModule {
    return singleton(FrightModule);
  }

  private shownData: FrightData | undefined;
  private readonly pendingUpdate = new PendingFightUpdate<[code: FrightCode, data: FrightData]>(
    FRIGHT_BATTLE,
    ([code, data]) => {
      this.shownData = data;
      ActivityModule.Ins.setData(code, data);
    },
  );

  get isFighting(): boolean {
    return this.pendingUpdate.isWaiting;
  }

  override onEnterGame(): void {
    this.addCleanup(BattleModule.Ins.setConfig(FRIGHT_BATTLE, { name: '惊魂挑战' }));
    this.listen(BattleMgr.Ins, FRIGHT_BATTLE, () => BattleMgr.Ins.startBattle(FRIGHT_BATTLE));
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleViewClose, this.pendingUpdate.onResultClosed);
  }

  override onExitGame(): void {
    this.pendingUpdate.discard();
  }

  /**
   * Returns the activity data to store. During a fight, this is the old data: the new data is stored after the fight's
   * result has been shown.
   */
  chooseDataToStore(code: FrightCode, old: FrightData | undefined, data: FrightData): FrightData {
    if (!old || !this.isFighting || data === this.shownData) return data;
    this.pendingUpdate.applyWhenSeen([code, data]);
    return old;
  }
}
