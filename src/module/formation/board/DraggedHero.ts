import { RefClass } from '#engine/base/ClassUtils';
import type { Touch } from '#engine/input/Touch';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { RoleSpine } from '#extension/component/RoleSpine';
import type { HeroFormationViewHeroFormationItemComponent as Slot } from '../../common/hero/HeroFormationViewHeroFormationItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    DraggedHero: DraggedHero;
  }
}

/** Scale of a dragged hero. */
const DRAG_SCALE = 1.25;
/** Height in pixels at which a dragged hero floats above a position. */
const DRAG_HEIGHT = 38;
/** Maximum distance between a dragged hero and the position on which it would land. */
const MAX_DROP_DISTANCE = 96;

/** The hero that the player is dragging. */
@RefClass
export class DraggedHero extends BaseComponent {
  /** Marks the position on which the hero would land. */
  targetMarker!: Node;
  /** ID of the dragged hero; empty while no hero is dragged. */
  uuid = '';
  /** Number of the position on which the hero would land, or 0. */
  targetPos = 0;
  /** The touch that drags the hero; null after its end, while the hero waits for its landing. */
  private touch: Touch | null = null;
  private readonly touchOffset: Point = { x: 0, y: 0 };
  private readonly fingerPoint: Point = { x: 0, y: 0 };

  get isDragged(): boolean {
    return this.touch !== null;
  }

  startDrag(uuid: string, { node: slotNode, heroNode, model }: Slot, touch: Touch): void {
    const { node, touchOffset } = this;
    const { x, y } = node.parent!.toLocal(touch.startX, touch.startY, this.fingerPoint);
    this.uuid = uuid;
    this.touch = touch;
    touchOffset.x = slotNode.x - x;
    touchOffset.y = slotNode.y - y + DRAG_HEIGHT;
    this.getComponent(RoleSpine)!.source = model.model;
    const { scaleX, scaleY } = heroNode;
    node.setScale(scaleX, scaleY);
    node.active = true;
    tween(node)
      .to(0.1, { scaleX: scaleX * DRAG_SCALE, scaleY: scaleY * DRAG_SCALE }, { easing: 'outBack' })
      .start();
  }

  onTouchMove(touch: Touch, slotNodes: readonly Node[]): void {
    if (touch !== this.touch) return;
    const { node, touchOffset, targetMarker } = this;
    const fingerPoint = node.parent!.toLocal(touch.x, touch.y, this.fingerPoint);
    node.setPosition(fingerPoint.x + touchOffset.x, fingerPoint.y + touchOffset.y);
    this.targetPos = 0;
    let nearestDistance = MAX_DROP_DISTANCE;
    for (const [i, slotNode] of slotNodes.entries()) {
      const distance = Math.hypot(slotNode.x - node.x, slotNode.y + DRAG_HEIGHT - node.y);
      if (distance >= nearestDistance) continue;
      nearestDistance = distance;
      this.targetPos = i + 1;
      targetMarker.setPosition(slotNode.x, slotNode.y);
    }
    targetMarker.active = this.targetPos > 0;
  }

  /** Ends the dragging. Returns false if another touch is dragging the hero. */
  release(touch: Touch | null = this.touch): boolean {
    if (touch !== this.touch) return false;
    this.touch = null;
    return true;
  }

  /** Moves the hero from where it was dropped to its position. */
  moveToSlot(slot: Slot): void {
    const { node } = this;
    slot.moveFrom(node.x - slot.node.x, node.y - slot.node.y, DRAG_SCALE);
  }

  endDrag(): void {
    this.uuid = '';
    this.touch = null;
    this.node.active = this.targetMarker.active = false;
  }
}
