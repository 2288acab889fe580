/*
 * Chooses how a dead unit disappears, in two steps: the unit's `skinType` gives a dying type, and
 * that type gives the class to create. The caller gets the base class and only needs `update` and
 * `isCompleted`.
 */
import { AvatarType } from '#define/Avatar';
import type { Node } from '#engine/scene/Node';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import type { EffectManager } from '../effects/EffectManager';
import type { BaseBattleExpressionDying } from './BaseBattleExpressionDying';
import { BattleExpressionDying2 } from './BattleExpressionDying2';
import { BattleExpressionDying3 } from './BattleExpressionDying3';
import { BattleExpressionDying4 } from './BattleExpressionDying4';
import { BattleExpressionDyingType } from './BattleExpressionDyingType';

const { Burst, Fade, Fall } = BattleExpressionDyingType;

/**
 * The three classes must keep the same constructor parameters, as `create` calls whichever it
 * finds in the same way.
 */
const DYING_CLASSES = {
  [Burst]: BattleExpressionDying2,
  [Fade]: BattleExpressionDying3,
  [Fall]: BattleExpressionDying4,
};

/** Dying animation by type of unit. Units of all other types fall. */
const DYING_TYPE_BY_UNIT: Readonly<Record<number, BattleExpressionDyingType>> = {
  [AvatarType.Building]: Burst,
  [AvatarType.Spirit]: Fade,
};

/** Creates the dying animation that suits a unit. */
export class BattleExpressionDyingMgr {
  static create(model: Node, record: BattleEntityData, effects: EffectManager | null): BaseBattleExpressionDying {
    // A `skinType` without an entry gives undefined, which `??` turns into `Fall`.
    return new DYING_CLASSES[DYING_TYPE_BY_UNIT[record.skinType] ?? Fall](model, record, effects);
  }
}
