import { type Arranging, arranger } from '#engine/arrange/arranger';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '../component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    WidgetFollower: WidgetFollower;
  }
}

/** Smaller differences are rounding errors, in pixels. */
const tolerance = 0.01;

/**
 * Aligns its node with the edges or the middle of a target anywhere in the scene. Between two opposite edges the node
 * is stretched. Positive offsets go right and up.
 */
@RefClass
export class WidgetFollower extends BaseComponent implements Arranging {
  target: Node | null = null;
  isAlignTop = false;
  alignTop = 0;
  isAlignBottom = false;
  alignBottom = 0;
  isAlignLeft = false;
  alignLeft = 0;
  isAlignRight = false;
  alignRight = 0;
  isHorizontalCenter = false;
  horizontalCenter = 0;
  isVerticallCenter = false;
  verticallCenter = 0;

  arrange(): boolean {
    const { node, target } = this;
    if (!target?.isValid || !node.parent) return false;
    target.worldRect(room);
    node.worldRect(own);
    const left = this.isAlignLeft ? this.alignLeft : null;
    const right = this.isAlignRight ? this.alignRight : null;
    const bottom = this.isAlignBottom ? this.alignBottom : null;
    const top = this.isAlignTop ? this.alignTop : null;
    const width = lengthOf(own.width, room.width, left, right);
    const height = lengthOf(own.height, room.height, bottom, top);
    const center = this.isHorizontalCenter ? this.horizontalCenter : null;
    const middle = this.isVerticallCenter ? this.verticallCenter : null;
    const x = startOf(own.x, width, room.x, room.width, left, right, center);
    const y = startOf(own.y, height, room.y, room.height, bottom, top, middle);
    if (isNear(x, own.x) && isNear(y, own.y) && isNear(width, own.width) && isNear(height, own.height)) return false;

    if (own.width > 0 && own.height > 0) {
      node.setSize((node.width * width) / own.width, (node.height * height) / own.height);
    }
    node.worldRect(own);
    node.toWorld(0, 0, place);
    node.parent.toLocal(place.x + x - own.x, place.y + y - own.y, place);
    node.setPosition(place.x, place.y);
    return true;
  }

  protected override attach(): void {
    arranger.add(this);
  }

  protected override detach(): void {
    super.detach();
    arranger.remove(this);
  }
}

const room = { x: 0, y: 0, width: 0, height: 0 };
const own = { x: 0, y: 0, width: 0, height: 0 };
const place = { x: 0, y: 0 };

type Offset = number | null;

const isNear = (one: number, other: number): boolean => Math.abs(one - other) < tolerance;

/** A node without size can't be stretched. */
const lengthOf = (length: number, roomLength: number, near: Offset, far: Offset): number =>
  near === null || far === null || length === 0 ? length : Math.max(0, roomLength + far - near);

function startOf(
  start: number,
  length: number,
  roomStart: number,
  roomLength: number,
  near: Offset,
  far: Offset,
  middle: Offset,
): number {
  if (near !== null) return roomStart + near;
  if (far !== null) return roomStart + roomLength + far - length;
  return middle === null ? start : roomStart + (roomLength - length) / 2 + middle;
}
