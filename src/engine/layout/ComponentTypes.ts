import type { Sprite } from '../sprite/Sprite';

/**
 * Component classes by registered name, as layouts may use them. A class adds itself beside its declaration:
 * `declare module '#engine/layout/ComponentTypes' { interface Parts { ListView: ListView } }`.
 */
export interface ComponentTypes {
  Sprite: Sprite;
}
