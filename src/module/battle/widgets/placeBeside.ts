import { PosUtils, type Vec3 } from '#extension/pool/PosUtils';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';

/** Height of a figure at scale 1. */
const FIGURE = 460;

/** As drawn; that of an average one for somebody unknown. */
export const heightOf = (entity: BattleEntityData | undefined): number =>
  FIGURE * (entity ? entity.scale * entity.modelScale : 0.34);

/** Beside the body, where the field is free and no face is hidden. `share` is that of the figure's height. */
export function placeBeside(entity: BattleEntityData | undefined, { x, y }: Vec3, share: number): Vec3 {
  const height = heightOf(entity);
  return PosUtils.Ins.implXYZ(x + 0.52 * height, y + share * height, 0);
}
