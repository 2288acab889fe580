import { type ArrangingComponent, arranger } from '#engine/arrange/arranger';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '../component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    WidgetFollower: WidgetFollower;
  }
}

/** Pixels. Smaller differences are ignored as rounding errors. */
const TOLERANCE = 0.01;

/**
 * Aligns its node with the edges or the middle of `target`, which can be anywhere in the scene. If the node is aligned
 * with two opposite edges, it is stretched between them. Positive offsets move the node right or up.
 */
@RefClass
export class WidgetFollower extends BaseComponent implements ArrangingComponent {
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
    target.worldRect(targetRect);
    node.worldRect(nodeRect);
    const left = this.isAlignLeft ? this.alignLeft : null;
    const right = this.isAlignRight ? this.alignRight : null;
    const bottom = this.isAlignBottom ? this.alignBottom : null;
    const top = this.isAlignTop ? this.alignTop : null;
    const width = stretchedLengthOf(nodeRect.width, targetRect.width, left, right);
    const height = stretchedLengthOf(nodeRect.height, targetRect.height, bottom, top);
    const center = this.isHorizontalCenter ? this.horizontalCenter : null;
    const middle = this.isVerticallCenter ? this.verticallCenter : null;
    const x = alignedStartOf(nodeRect.x, width, targetRect.x, targetRect.width, left, right, center);
    const y = alignedStartOf(nodeRect.y, height, targetRect.y, targetRect.height, bottom, top, middle);
    if (
      isNear(x, nodeRect.x) &&
      isNear(y, nodeRect.y) &&
      isNear(width, nodeRect.width) &&
      isNear(height, nodeRect.height)
    )
      return false;

    if (nodeRect.width > 0 && nodeRect.height > 0) {
      node.setSize((node.width * width) / nodeRect.width, (node.height * height) / nodeRect.height);
    }
    node.worldRect(nodeRect);
    node.toWorld(0, 0, nodePosition);
    node.parent.toLocal(nodePosition.x + x - nodeRect.x, nodePosition.y + y - nodeRect.y, nodePosition);
    node.setPosition(nodePosition.x, nodePosition.y);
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

const targetRect = { x: 0, y: 0, width: 0, height: 0 };
const nodeRect = { x: 0, y: 0, width: 0, height: 0 };
const nodePosition = { x: 0, y: 0 };

type Offset = number | null;

const isNear = (one: number, other: number): boolean => Math.abs(one - other) < TOLERANCE;

/** Returns the new width or height of the node. It is stretched if both offsets are set, unless its size is 0. */
const stretchedLengthOf = (length: number, targetLength: number, startOffset: Offset, endOffset: Offset): number =>
  startOffset === null || endOffset === null || length === 0
    ? length
    : Math.max(0, targetLength + endOffset - startOffset);

function alignedStartOf(
  start: number,
  length: number,
  targetStart: number,
  targetLength: number,
  startOffset: Offset,
  endOffset: Offset,
  middle: Offset,
): number {
  if (startOffset !== null) return targetStart + startOffset;
  if (endOffset !== null) return targetStart + targetLength + endOffset - length;
  return middle === null ? start : targetStart + (targetLength - length) / 2 + middle;
}
