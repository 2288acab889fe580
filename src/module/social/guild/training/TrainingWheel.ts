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

/** Rotation of the wheel at normal speed, in degrees per second. */
const NORMAL_SPEED = 46;
/** Additional speed of the wheel after an upgrade, as a multiple of the normal speed. */
const UPGRADE_BOOST = 3;
/** Ratio of the additional speed that is left after one second. */
const BOOST_DECAY = 0.2;

/** A hero who runs in a turning wheel. */
@RefClass
export class TrainingWheel extends BaseComponent {
  runner: RoleSpine | null = null;
  rungs: Node | null = null;
  private speedBoost = 0;

  set character(id: string) {
    this.runner!.source = ResPathUtils.getCharacterPath(id);
    this.runner!.playAction(ROLE_ACTION.PB);
  }

  accelerate(): void {
    this.speedBoost = UPGRADE_BOOST;
  }

  override update(dt: number): void {
    this.speedBoost *= BOOST_DECAY ** dt;
    const speed = 1 + this.speedBoost;
    this.rungs!.angle += NORMAL_SPEED * speed * dt;
    this.runner!.timeScale = speed;
  }
}
