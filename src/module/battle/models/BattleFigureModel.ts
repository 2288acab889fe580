import type { GameSpine } from '#extension/component/GameSpine';
import type { Fsm } from '#extension/effect/Fsm';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { BattleUpdateFlowFlag as Flag } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleBaseModel } from './BattleBaseModel';

/** Model of a unit with an animated body. */
export abstract class BattleFigureModel extends BattleBaseModel {
  model: GameSpine | null = null;
  fsm: Fsm | null = null;
  private freezeTimeLeft = 0;

  override onLoad(): void {
    this.model?.setLoadCompletedHandle(() => this.completeHandler());
    this.model?.setCompleteListener(() => this.fsm?.playComplete());
  }

  override advance(seconds: number): void {
    this.freezeTimeLeft -= seconds;
    if (this.freezeTimeLeft <= 0 && this.model) this.model.paused = false;
  }

  override playAction(action: string): void {
    this.fsm?.tigger(action);
  }

  override setMoveSpeed(speed: number): void {
    this.playAction(speed > 0 ? 'run' : 'idle');
  }

  override freeze(seconds: number): void {
    this.freezeTimeLeft = seconds;
    if (this.model) this.model.paused = true;
  }

  protected override redraw(record: BattleEntityData, _isNewUnit: boolean): void {
    const { updateFlag, model, direction, scale, modelScale } = record;
    if (updateFlag & Flag.MODLE && this.model) {
      this.model.replace(model && ResPathUtils.getCharacterPath(model));
      this.completeHandler();
    }
    if (updateFlag & Flag.POSITION) this.model?.node.setScale(scale * modelScale * direction, scale * modelScale);
  }

  /** Resets the animation. Everything else is redrawn for the next unit anyway. */
  protected reset(): void {
    this.freezeTimeLeft = 0;
    this.fsm?.tigger('idle');
  }

  /** Called when the skeleton has loaded, or when its size has changed. */
  protected completeHandler(): void {}
}
