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

/** Seconds that the toy's movements take. */
const SLIDE = 0.24;
const LIFT = 0.09;
const FLIGHT = 0.22;

/** A toy on the board. */
@RefClass
export class ChessItem extends BaseComponent {
  Icon: GameSprite | null = null;
  Light: GameSprite | null = null;
  shadow: Node | null = null;
  IsoPosition: IsoPosition = { x: 0, y: 0 };
  private readonly waiting = new Map<ChessItemEventType, () => void>();

  set isLit(on: boolean) {
    if (this.Light) this.Light.node.active = on;
  }

  show(picture: string, lit: string): void {
    this.Icon!.source = picture;
    this.Light!.source = lit;
    this.shadow!.active = true;
    this.isLit = false;
    this.waiting.clear();
    Object.assign(this.node, { scale: 1, angle: 0, opacity: 255 });
  }

  /** Calls `callback` the next time the event happens. */
  once(event: ChessItemEventType, run: () => void): void {
    this.waiting.set(event, run);
  }

  /** Moves the toy to a field: at once, or with an animation if `tweenGroup` is given. */
  moveTo(position: IsoPosition, pace?: TweenGroup): void {
    const { node } = this;
    this.IsoPosition = position;
    const place = { x: position.x, y: -position.y };
    if (!pace) {
      Object.assign(node, place);
      return;
    }
    const distance = Math.hypot(node.x - place.x, node.y - place.y);
    if (distance < 1) {
      this.tell(ChessItemEventType.MoveComplete);
      return;
    }
    tween(node)
      .to(SLIDE, place, { easing: 'inQuad' })
      .call(() => this.tell(ChessItemEventType.MoveComplete))
      .to(0.06, { scaleX: 1.1, scaleY: 0.88 }, { easing: 'outQuad' })
      .to(0.1, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' })
      .start(pace);
  }

  /** Lifts the toy and, after `delay` seconds, moves it into the hose. */
  eliminate({ x, y }: Point, wait: number, pace: TweenGroup): void {
    const { node } = this;
    const side = x > node.x ? -1 : 1;
    this.shadow!.active = false;
    pace.stopTweensOf(node);
    tween(node)
      .to(LIFT, { y: node.y + 14, scaleX: 1.12, scaleY: 1.12 }, { easing: 'outQuad' })
      .delay(wait)
      .to(FLIGHT, { x, y, angle: side * 200, scaleX: 0.4, scaleY: 0.4 }, { easing: 'inQuad' })
      .call(() => this.tell(ChessItemEventType.EliminateComplete))
      .start(pace);
  }

  private tell(event: ChessItemEventType): void {
    const run = this.waiting.get(event);
    this.waiting.delete(event);
    run?.();
  }
}
