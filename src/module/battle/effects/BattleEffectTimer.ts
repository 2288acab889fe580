import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleEffectTimer: BattleEffectTimer;
  }
}

/** Sets the duration of an effect that has no end of its own. */
@RefClass
export class BattleEffectTimer extends BaseComponent {
  /** Duration in seconds. */
  time = 0;
}
