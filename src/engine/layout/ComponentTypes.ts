import type { Sprite } from '../sprite/Sprite';

/**
 * Component classes by registered name, as layouts can use them. Each class adds itself next to its declaration:
 * `declare module '#engine/layout/ComponentTypes' { interface ComponentTypes { ListView: ListView } }`.
 */
export interface ComponentTypes {
  Sprite: Sprite;
}
