import { AvatarType } from '#define/Avatar';
import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { EffectManager } from '../effects/EffectManager';
import type { BaseBattleExpressionDying } from './BaseBattleExpressionDying';
import { BattleExpressionDying2 } from './BattleExpressionDying2';
import { BattleExpressionDying4 } from './BattleExpressionDying4';
import { BattleExpressionDyingType } from './BattleExpressionDyingType';

const KINDS = {
  [BattleExpressionDyingType.Burst]: BattleExpressionDying2,
  [BattleExpressionDyingType.Fall]: BattleExpressionDying4,
};

/** Begins the dying of units, each in its own way. */
export class BattleExpressionDyingMgr {
  static create(model: Node, record: BattleEntityData, effects: EffectManager | null): BaseBattleExpressionDying {
    const { Burst, Fall } = BattleExpressionDyingType;
    return new KINDS[record.skinType === AvatarType.Building ? Burst : Fall](model, record, effects);
  }
}
