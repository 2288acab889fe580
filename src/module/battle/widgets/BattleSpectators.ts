import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { Vec3 } from '#extension/pool/PosUtils';
import { EEffectStatus_Battle_Enum as Status } from '#proxy/BattleProto';
import { BattleBaseWidget } from './BattleBaseWidget';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleSpectators: BattleSpectators;
  }
}

const JUMP_HEIGHT = 22;
/** Minimum screen height for the cook. On lower screens only the cook's hat would be visible. */
const MIN_HEIGHT_FOR_COOK = 1400;

/** Spectators in front of the field, who jump up at critical hits. */
@RefClass
export class BattleSpectators extends BattleBaseWidget {
  cook: Node | null = null;
  private isJumping = false;

  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Resize, this.updateCook);
    this.updateCook();
  }

  override onDamaged(_entityId: number, _at: Vec3, _value: number, status: number): void {
    if (this.isJumping || (status & (1 << Status.Crit)) === 0) return;
    this.isJumping = true;
    tween(this.node)
      .by(0.12, { y: JUMP_HEIGHT }, { easing: 'outQuad' })
      .by(0.16, { y: -JUMP_HEIGHT }, { easing: 'inQuad' })
      .call(() => {
        this.isJumping = false;
      })
      .start(this.clock);
  }

  private updateCook(): void {
    if (this.cook) this.cook.active = engine.viewport.height >= MIN_HEIGHT_FOR_COOK;
  }
}
