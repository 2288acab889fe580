import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_POSE } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { loopPoses } from '../../battle/result/ResultTeam';
import { nameColor } from '../../common/nameColor';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HidingDog: HidingDog;
  }
}

/**
 * A dog who hides in the grass. Only the ears are visible, like fins, and a light in the colour of the hero's quality.
 */
@RefClass
export class HidingDog extends BaseComponent {
  dog: RoleSpine | null = null;
  glow: Node | null = null;
  /** Distance in pixels that the dog moves to each side. */
  moveDistance = 60;
  /** Number of times per minute that the dog moves back and forth. */
  roundsPerMinute = 6;
  /** Speed factor; higher while the bait is out. */
  speedFactor = 1;

  private phase = 0;
  private homeX = 0;

  set hero(hero: BaseEntityDataLoader) {
    if (this.dog) {
      this.dog.replace(ResPathUtils.getCharacterPath(hero.model));
      loopPoses(this.dog, ROLE_POSE.EMPTY_PAWS);
    }
    if (this.glow) this.glow.color = nameColor(hero.color);
  }

  override onLoad(): void {
    this.homeX = this.node.x;
    this.phase = this.homeX / 50;
  }

  override update(dt: number): void {
    const { node, dog, moveDistance, roundsPerMinute, speedFactor } = this;
    this.phase += (dt * speedFactor * roundsPerMinute * Math.PI) / 30;
    node.x = this.homeX + moveDistance * Math.sin(this.phase);
    const direction = Math.cos(this.phase) < 0 ? -1 : 1;
    if (dog) dog.node.scaleX = direction * dog.node.scaleY;
  }
}
