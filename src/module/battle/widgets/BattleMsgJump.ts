import { RefClass } from '#engine/base/ClassUtils';
import { NodeObjectType } from '#extension/pool/NodeObjectFactory';
import type { Vec3 } from '#extension/pool/PosUtils';
import { BattleJumpWidget } from './BattleJumpWidget';
import { NAME_STYLES } from './messageStyles';

declare module '#engine/layout/Parts' {
  interface Parts {
    BattleMsgJump: BattleMsgJump;
  }
}

/** The names of buffs that a unit gets. */
@RefClass
export class BattleMsgJump extends BattleJumpWidget {
  protected override readonly kind = NodeObjectType.BattleBuffMsg;

  override onMessage(text: string, at: Vec3, style: number): void {
    // Each unit has a position of its own, by which its names are told apart.
    this.jump(at, text, NAME_STYLES[style] ?? NAME_STYLES[0], at);
  }
}
