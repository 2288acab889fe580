import type { Sprite } from '../sprite/Sprite';

/**
 * Component classes by registered name, as layouts may use them. A class adds itself beside its declaration:
 * `declare module '#engine/layout/Parts' { interface Parts { ListView: ListView } }`.
 */
export interface Parts {
  Sprite: Sprite;
}
