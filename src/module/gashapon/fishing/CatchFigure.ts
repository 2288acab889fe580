import type { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { findSkeleton } from '#extension/component/loadSkeleton';
import { ROLE_ACTION, ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { pose } from '../../battle/result/ResultPack';
import { type Caught, isNew } from '../catches';
import { modelOf } from './HeroModelPreloader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CatchFigure: CatchFigure;
  }
}

/**
 * Pixels below its final position at which a figure starts: hidden in the grass up to the eyes. From lower down, only a
 * slice of it would be visible at first.
 */
const START_DEPTH = 190;
/** Half the distance between two dogs who hug each other, in pixels. */
const HUG_OFFSET = 78;

/** The catch on the rod: a new hero, two copies of a hero who hug each other, or shards. */
@RefClass
export class CatchFigure extends BaseComponent {
  dog: RoleSpine | null = null;
  /** The copy that the player already has. */
  twin: RoleSpine | null = null;
  thing: BaseItem | null = null;
  dogPaw: Node | null = null;
  thingKnot: Node | null = null;

  private readonly home = { x: 0, y: 0 };
  private motion: Tween | null = null;

  override onLoad(): void {
    Object.assign(this.home, { x: this.node.x, y: this.node.y });
  }

  /** Makes the catch jump out of the grass. Returns the node with which it holds the bait. */
  leap(result: Caught): Node | null {
    const { dog, twin, thing, node, home } = this;
    const path = modelOf(result);
    const isDog = path !== '' && !!dog && findSkeleton(path, dog.qualityLevel) !== null;
    node.active = true;
    if (dog) this.stand(dog, isDog ? path : '', result.gain ? HUG_OFFSET : 0);
    if (twin) this.stand(twin, isDog && result.gain ? path : '', -HUG_OFFSET);
    if (isDog && isNew(result)) this.later(0.5, () => dog.playOnceAction(ROLE_ACTION.QZ));
    if (thing) {
      thing.node.active = !isDog;
      thing.data = result.loader.entity;
    }
    node.setPosition(home.x, home.y - START_DEPTH);
    node.setScale(1, 1);
    node.angle = 0;
    this.move(
      tween(node)
        .to(0.2, { y: home.y + 70 }, { easing: 'outQuad' })
        .to(0.16, { y: home.y }, { easing: 'inOutSine' }),
    );
    return isDog ? this.dogPaw : this.thingKnot;
  }

  /** The catch flies away over the marshal's shoulder. */
  leave(): void {
    const { node, home } = this;
    if (!node.active) return;
    this.move(
      tween(node)
        .to(0.24, { x: home.x - 460, y: home.y + 420, angle: 70, scaleX: 0.4, scaleY: 0.4 }, { easing: 'outQuad' })
        .call(() => this.hide()),
    );
  }

  hide(): void {
    this.motion?.stop();
    this.node.active = false;
  }

  private stand(dog: RoleSpine, path: string, x: number): void {
    dog.node.active = path !== '';
    dog.node.x = x;
    if (!path) return;
    dog.replace(path);
    dog.playAction(ROLE_ACTION.DJ, true);
    pose(dog, ROLE_POSE.JB);
  }

  private move(newTween: Tween): void {
    this.motion?.stop();
    this.motion = newTween.start();
  }
}
