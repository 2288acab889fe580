import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';

/** Height of a unit at scale 1, in pixels. */
const UNIT_HEIGHT = 460;

/** Returns the height of a unit as drawn, or an average height if the unit is unknown. */
export const unitHeightOf = (entity: BattleEntityData | undefined): number =>
  UNIT_HEIGHT * (entity ? entity.scale * entity.modelScale : 0.34);

/**
 * Returns a position beside the unit's body, where a message doesn't cover the unit's face. `heightRatio`: height of
 * the position above the unit's feet, as a ratio of the unit's height.
 */
export function positionBeside(entity: BattleEntityData | undefined, { x, y }: Vec3, heightRatio: number): Vec3 {
  const height = unitHeightOf(entity);
  return PosUtils.Ins.implXYZ(x + 0.52 * height, y + heightRatio * height, 0);
}
