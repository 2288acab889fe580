import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Act343RoleEntity: Act343RoleEntity;
  }
}

/** The player's figure, a marshal who walks round the board. */
@RefClass
export class Act343RoleEntity extends BaseComponent {
  /** Walking speed in pixels per second. */
  static readonly MoveSpeed = 400;
  role: RoleSpine | null = null;

  /** Whether the model of the player's figure has loaded. */
  get isModelLoaded(): boolean {
    return Boolean(this.role?.skeletonData);
  }

  set resPath(path: string) {
    if (this.role) this.role.source = path;
  }

  /** Puts the player's figure on a point of the board, facing the point `next`. */
  standAt({ x, y }: Point, next: Point): void {
    this.node.setPosition(x, y);
    this.setFlipped(next.x < x);
    this.role?.playAction(ROLE_ACTION.DJ);
  }

  /** Returns an animation that walks through the points. `onStep` is called with the index of each point reached. */
  walk(points: readonly Point[], speed: number, onStep: (index: number) => void): Tween {
    let from: Point = this.node;
    const animation = tween(this.node).call(() => this.role?.playAction(ROLE_ACTION.PB));
    points.forEach((point, i) => {
      const isFlip = point.x < from.x;
      animation.call(() => this.setFlipped(isFlip));
      animation.to(Math.hypot(point.x - from.x, point.y - from.y) / speed, { x: point.x, y: point.y });
      animation.call(() => onStep(i));
      from = point;
    });
    return animation.call(() => this.role?.playAction(ROLE_ACTION.DJ));
  }

  private setFlipped(isFlip: boolean): void {
    if (this.role) this.role.isFlipX = isFlip;
  }
}
