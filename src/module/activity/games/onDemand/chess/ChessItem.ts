import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { IsoPosition } from './IsoGridHandler';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChessItem: ChessItem;
  }
}

export enum ChessItemEventType {
  /** The toy has reached its field. */
  MoveComplete,
  /** The toy has disappeared into the hose. */
  EliminateComplete,
}

/** Seconds that a toy takes to slide to its field. */
const SLIDE_TIME = 0.24;
/** Seconds in which a toy is lifted before it flies into the hose. */
const LIFT_TIME = 0.09;
/** Seconds that a toy takes to fly into the hose. */
const FLIGHT_TIME = 0.22;

/** A toy on the board. */
@RefClass
export class ChessItem extends BaseComponent {
  Icon: GameSprite | null = null;
  Light: GameSprite | null = null;
  shadow: Node | null = null;
  IsoPosition: IsoPosition = { x: 0, y: 0 };
  private readonly callbacks = new Map<ChessItemEventType, () => void>();

  set isHighlighted(on: boolean) {
    if (this.Light) this.Light.node.active = on;
  }

  show(picture: string, highlightedPicture: string): void {
    this.Icon!.source = picture;
    this.Light!.source = highlightedPicture;
    this.shadow!.active = true;
    this.isHighlighted = false;
    this.callbacks.clear();
    Object.assign(this.node, { scale: 1, angle: 0, opacity: 255 });
  }

  /** Calls `callback` the next time the event happens. */
  once(event: ChessItemEventType, callback: () => void): void {
    this.callbacks.set(event, callback);
  }

  /** Moves the toy to a field: at once, or with an animation if `tweenGroup` is given. */
  moveTo(position: IsoPosition, tweenGroup?: TweenGroup): void {
    const { node } = this;
    this.IsoPosition = position;
    const target = { x: position.x, y: -position.y };
    if (!tweenGroup) {
      Object.assign(node, target);
      return;
    }
    const distance = Math.hypot(node.x - target.x, node.y - target.y);
    if (distance < 1) {
      this.emit(ChessItemEventType.MoveComplete);
      return;
    }
    tween(node)
      .to(SLIDE_TIME, target, { easing: 'inQuad' })
      .call(() => this.emit(ChessItemEventType.MoveComplete))
      .to(0.06, { scaleX: 1.1, scaleY: 0.88 }, { easing: 'outQuad' })
      .to(0.1, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' })
      .start(tweenGroup);
  }

  /** Lifts the toy and, after `delay` seconds, moves it into the hose. */
  eliminate({ x, y }: Point, delay: number, tweenGroup: TweenGroup): void {
    const { node } = this;
    const direction = x > node.x ? -1 : 1;
    this.shadow!.active = false;
    tweenGroup.stopTweensOf(node);
    tween(node)
      .to(LIFT_TIME, { y: node.y + 14, scaleX: 1.12, scaleY: 1.12 }, { easing: 'outQuad' })
      .delay(delay)
      .to(FLIGHT_TIME, { x, y, angle: direction * 200, scaleX: 0.4, scaleY: 0.4 }, { easing: 'inQuad' })
      .call(() => this.emit(ChessItemEventType.EliminateComplete))
      .start(tweenGroup);
  }

  private emit(event: ChessItemEventType): void {
    const callback = this.callbacks.get(event);
    this.callbacks.delete(event);
    callback?.();
  }
}
