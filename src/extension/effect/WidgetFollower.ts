import { type Arranging, arranger } from '#engine/arrange/arranger';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '../component/BaseComponent';

declare module '#engine/layout/Parts' {
  interface Parts {
    WidgetFollower: WidgetFollower;
  }
}

/** Smaller differences come from rounding. */
const tolerance = 0.01;

/**
 * Keeps its node at the edges or in the middle of a target that may stand elsewhere in the scene. Between two opposite
 * edges the node stretches. Offsets count to the right and upwards.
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
    const wanted = target.worldRect();
    const own = node.worldRect();
    const horizontal = follow(
      [own.x, own.width],
      [wanted.x, wanted.width],
      this.isAlignLeft ? this.alignLeft : null,
      this.isAlignRight ? this.alignRight : null,
      this.isHorizontalCenter ? this.horizontalCenter : null,
    );
    const vertical = follow(
      [own.y, own.height],
      [wanted.y, wanted.height],
      this.isAlignBottom ? this.alignBottom : null,
      this.isAlignTop ? this.alignTop : null,
      this.isVerticallCenter ? this.verticallCenter : null,
    );
    if (!horizontal.isOff && !vertical.isOff) return false;

    node.setSize(node.width * horizontal.stretch, node.height * vertical.stretch);
    const sized = node.worldRect();
    const at = node.toWorld(0, 0);
    const place = node.parent.toLocal(at.x + horizontal.start - sized.x, at.y + vertical.start - sized.y);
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

type Span = [start: number, length: number];

/** Where the node's span has to start, and by how much it gets longer. */
function follow(
  [start, length]: Span,
  [from, room]: Span,
  near: number | null,
  far: number | null,
  middle: number | null,
) {
  let newStart = start;
  let newLength = length;
  if (near !== null && far !== null) newLength = Math.max(0, room + far - near);
  if (near !== null) newStart = from + near;
  else if (far !== null) newStart = from + room + far - newLength;
  else if (middle !== null) newStart = from + (room - newLength) / 2 + middle;
  return {
    start: newStart,
    stretch: length > 0 ? newLength / length : 1,
    isOff: Math.abs(newStart - start) > tolerance || (length > 0 && Math.abs(newLength - length) > tolerance),
  };
}
