import { RefClass } from '#engine/base/ClassUtils';

/** How an entity looks in an item cell. Picture paths may be empty to show nothing. */
@RefClass
export class BaseItemRenderData {
  icon = '';
  iconPos = { x: 0, y: 0 };
  frame = '';
  /** Path of a small mark in the upper left corner. */
  leftType = '';
  /** Level of the entity, or −1 to hide it. */
  level = -1;
  levelColor = 0xffffff;
  levelPos = { x: 62, y: 54, z: 0 };
  rightType = '';
  /** Position of the first star in a row of five. Shorter rows are centred. */
  starPos = { x: -90, y: -37, z: 0 };
  /** Undefined if the entity has no stars. `gap` is the distance between two stars. */
  starInfo?: { starLevel: number; gap: number };
  iconFrame = '';
  name = '';
  nameColor = 0xffffff;
  /** 1 to 5 for runes, −1 for other entities. */
  runeLevel = -1;
  /** Number shown on the cell. Undefined for entities that a player owns only once, such as heroes. */
  num?: number;
}
