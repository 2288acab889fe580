import type { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { findSkeleton } from '#extension/component/loadSkeleton';
import { ROLE_ACTION, ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { loopPoses } from '../../battle/result/ResultTeam';
import { type CatchResult, isNewHero } from '../catchResults';
import { modelPathOf } from './HeroModelPreloader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CatchFigure: CatchFigure;
  }
}

/**
 * Distance in pixels below its final position at which a figure starts. The grass then hides everything below the eyes.
 */
const START_DEPTH = 160;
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

  private readonly restPosition = { x: 0, y: 0 };
  private runningTween: Tween | null = null;

  override onLoad(): void {
    Object.assign(this.restPosition, { x: this.node.x, y: this.node.y });
  }

  /** Makes the catch jump out of the grass. Returns the node with which it holds the bait. */
  jumpOut(result: CatchResult): Node | null {
    const { dog, twin, thing, node, restPosition } = this;
    const path = modelPathOf(result);
    const isDog = path !== '' && !!dog && findSkeleton(path, dog.qualityLevel) !== null;
    node.active = true;
    if (dog) this.showDog(dog, isDog ? path : '', result.gain ? HUG_OFFSET : 0);
    if (twin) this.showDog(twin, isDog && result.gain ? path : '', -HUG_OFFSET);
    if (isDog && isNewHero(result)) this.runLater(0.5, () => dog.playOnceAction(ROLE_ACTION.QZ));
    if (thing) {
      thing.node.active = !isDog;
      thing.data = result.loader.entity;
    }
    node.setPosition(restPosition.x, restPosition.y - START_DEPTH);
    node.setScale(1, 1);
    node.angle = 0;
    this.startTween(
      tween(node)
        .to(0.2, { y: restPosition.y + 70 }, { easing: 'outQuad' })
        .to(0.16, { y: restPosition.y }, { easing: 'inOutSine' }),
    );
    return isDog ? this.dogPaw : this.thingKnot;
  }

  /** The catch flies away over the marshal's shoulder. */
  flyAway(): void {
    const { node, restPosition } = this;
    if (!node.active) return;
    this.startTween(
      tween(node)
        .to(
          0.24,
          { x: restPosition.x - 460, y: restPosition.y + 420, angle: 70, scaleX: 0.4, scaleY: 0.4 },
          { easing: 'outQuad' },
        )
        .call(() => this.hide()),
    );
  }

  hide(): void {
    this.runningTween?.stop();
    this.node.active = false;
  }

  private showDog(dog: RoleSpine, path: string, x: number): void {
    dog.node.active = path !== '';
    dog.node.x = x;
    if (!path) return;
    dog.replace(path);
    dog.playAction(ROLE_ACTION.DJ, true);
    loopPoses(dog, ROLE_POSE.HOLD_UP_PRIZE);
  }

  private startTween(newTween: Tween): void {
    this.runningTween?.stop();
    this.runningTween = newTween.start();
  }
}
