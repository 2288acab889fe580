import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleEffectTimer: BattleEffectTimer;
  }
}

/** Says how long an effect lives that has no end of its own. */
@RefClass
export class BattleEffectTimer extends BaseComponent {
  /** In seconds. */
  time = 0;
}
