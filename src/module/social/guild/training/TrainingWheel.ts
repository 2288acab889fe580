import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TrainingWheel: TrainingWheel;
  }
}

/** Degrees a second, at an easy run. */
const PACE = 46;
/** How much faster he runs when a lamp wants more light, and the share of it that is left after a second. */
const HURRY = 3;
const CALMED = 0.2;

/** A hero runs in a wheel, and its rungs go by below him. */
@RefClass
export class TrainingWheel extends BaseComponent {
  runner: RoleSpine | null = null;
  rungs: Node | null = null;
  private hurry = 0;

  set character(id: string) {
    this.runner!.source = ResPathUtils.getCharacterPath(id);
    this.runner!.playAction(ROLE_ACTION.PB);
  }

  spur(): void {
    this.hurry = HURRY;
  }

  override update(dt: number): void {
    this.hurry *= CALMED ** dt;
    const speed = 1 + this.hurry;
    this.rungs!.angle += PACE * speed * dt;
    this.runner!.timeScale = speed;
  }
}
