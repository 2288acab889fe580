import { BaseComponent } from '#extension/component/BaseComponent';

/** Root of an effect that consists of several animations. */
export abstract class PrefabEffectBase<D = unknown> extends BaseComponent {
  /** Starts the effect, or starts it again. Calls `done` at its end. */
  abstract play(data: D, done: () => void): void;
}
