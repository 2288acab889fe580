import { BaseComponent } from '#extension/component/BaseComponent';

/** Root of an effect that is more than one animation. */
export abstract class PrefabEffectBase<D = unknown> extends BaseComponent {
  /** Begins, or begins anew, and calls back when the effect is over. */
  abstract play(data: D, done: () => void): void;
}
