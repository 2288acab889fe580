import { RefClass } from '#engine/base/ClassUtils';
import { NodeObjectType } from '#extension/pool/NodeObjectFactory';
import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleJumpWidget } from './BattleJumpWidget';
import { BUFF_NAME_STYLES } from './messageStyles';
import { positionBeside } from './positionBeside';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleMsgJump: BattleMsgJump;
  }
}

/** Shows the names of the buffs that units get. */
@RefClass
export class BattleMsgJump extends BattleJumpWidget {
  protected override readonly nodeType = NodeObjectType.BattleBuffMsg;
  private entities: readonly BattleEntityData[] = [];

  override onEntitiesDataChanged(entities: readonly BattleEntityData[]): void {
    this.entities = entities;
  }

  /** Places the name below the number of the hit that caused the buff. */
  override onMessage(text: string, at: Vec3, style: number): void {
    // Each unit has a position object of its own, which identifies the unit here.
    const entity = this.entities.find(({ pos }) => pos === at);
    const position = positionBeside(entity, at, 0.1);
    this.addMessage(at, text, BUFF_NAME_STYLES[style] ?? BUFF_NAME_STYLES[0], position);
    PosUtils.Ins.recover(position);
  }
}
