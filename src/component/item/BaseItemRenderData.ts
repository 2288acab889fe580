import { RefClass } from '#engine/base/ClassUtils';

/** How an entity looks in an item cell. If the path of a picture is empty, no picture is shown. */
@RefClass
export class BaseItemRenderData {
  icon = '';
  iconPos = { x: 0, y: 0 };
  frame = '';
  /** Path of the picture of a small mark in the upper left corner. */
  leftType = '';
  /** Level of the entity, or −1 to hide it. */
  level = -1;
  levelColor = 0xffffff;
  levelPos = { x: 62, y: 54, z: 0 };
  rightType = '';
  /** Position of the first star in a row of five. Shorter rows are centred. */
  starPos = { x: -90, y: -37, z: 0 };
  /** Star level of the entity, and the distance between two stars (`gap`). Undefined if the entity has no stars. */
  starInfo?: { starLevel: number; gap: number };
  iconFrame = '';
  name = '';
  nameColor = 0xffffff;
  /** Level of a rune, from 1 to 5. −1 if the entity isn't a rune. */
  runeLevel = -1;
  /** Number shown on the cell. Undefined for entities that a player owns only once, such as heroes. */
  num?: number;
}
