import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BattlePlay } from '#rules/battle/BattlePlay';
import { type IBattleBridge, NoBattleBridge } from '#rules/battle/IBattleBridge';
import { BattleMgr } from './BattleMgr';
import { BattleModule } from './BattleModule';
import { BattleRuntimeData } from './BattleRuntimeData';

/** The scene of one kind of fights. All that happens on it is decided by the rules. */
@RefClass
export class BattleMain extends BaseComponent {
  runtime = new BattleRuntimeData();
  bridge: IBattleBridge = new NoBattleBridge();
  private play: BattlePlay | undefined;

  get battleUUID(): string {
    return this.play?.battleUUID ?? '';
  }

  setBattleUUID(uuid: string): void {
    const record = BattleModule.Ins.getBattleByUUID(uuid);
    this.play ??= new BattlePlay(this.bridge, (ended) => BattleMgr.Ins.showBattleResulet(ended.uuid));
    if (record) this.play.start(record, BattleModule.Ins.getCustomParamsByBattleUUID(uuid));
  }

  override update(dt: number): void {
    const { uuid } = this.runtime;
    if (uuid && !BattleModule.Ins.getBattleByUUID(uuid)) {
      // Somebody took the record away while its fight was playing.
      this.play?.clear();
      BattleMgr.Ins.release(this.runtime);
    }
    this.play?.update(dt);
  }
}
