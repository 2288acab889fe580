import { RefClass } from '#engine/base/ClassUtils';

/** How an entity looks in an item cell. Paths are of pictures; empty ones show nothing. */
@RefClass
export class BaseItemRenderData {
  icon = '';
  iconPos = { x: 0, y: 0 };
  frame = '';
  /** A small mark at the left. */
  leftType = '';
  /** −1 for none. */
  level = -1;
  levelColor = 0xffffff;
  levelPos = { x: 62, y: 54, z: 0 };
  rightType = '';
  /** Where a row of five stars begins; shorter ones stand in its middle. */
  starPos = { x: -90, y: -37, z: 0 };
  /** Present when the entity has stars; `gap` lies between them. */
  starInfo?: { starLevel: number; gap: number };
  iconFrame = '';
  name = '';
  nameColor = 0xffffff;
  /** 1 to 5 for runes, −1 for all else. */
  runeLevel = -1;
  /** Absent for what is owned only once, such as a hero. */
  num?: number;
}
