import { Call, Delay, Parallel, PropertyChange, Repeat, Sequence, type StepOptions } from './actions';
import { type TweenGroup, tweens } from './TweenGroup';

type TweenValues<T> = { [K in keyof T]?: T[K] extends number ? number : never };

/**
 * Changes numbers of a target over time. Steps run one after another: `tween(node).to(0.2, { y: 30 }, { easing:
 * 'outBack' }).delay(1).call(done).start()`. A tween ends by itself when its target or its owner is destroyed.
 */
export class Tween<T extends object = object> {
  readonly sequence = new Sequence();
  private owner: { readonly isValid: boolean } | null = null;
  private group: TweenGroup | null = null;

  constructor(readonly target: T) {
    if ('isValid' in target) this.owner = target as unknown as { isValid: boolean };
  }

  to(seconds: number, values: TweenValues<T>, options: StepOptions<T> = {}): this {
    return this.add(new PropertyChange(this.target, seconds, values, false, options));
  }

  by(seconds: number, values: TweenValues<T>, options: StepOptions<T> = {}): this {
    return this.add(new PropertyChange(this.target, seconds, values, true, options));
  }

  set(values: TweenValues<T>): this {
    return this.call(() => Object.assign(this.target, values));
  }

  delay(seconds: number): this {
    return this.add(new Delay(seconds));
  }

  call(callback: () => void): this {
    return this.add(new Call(callback));
  }

  /** Adds the steps of other tweens, which must not be started themselves. */
  chain(...others: Tween[]): this {
    for (const other of others) this.add(other.sequence);
    return this;
  }

  parallel(...others: Tween[]): this {
    return this.add(new Parallel(others.map((other) => other.sequence)));
  }

  /**
   * Repeats the steps of `other`. Without `other`, repeats all steps that were added before this call. `times` is the
   * total number of runs.
   */
  repeat(times: number, other?: Tween): this {
    if (other) return this.add(new Repeat(times, other.sequence));
    const steps = new Sequence();
    steps.actions.push(...this.sequence.actions);
    this.sequence.actions.length = 0;
    return this.add(new Repeat(times, steps));
  }

  repeatForever(other?: Tween): this {
    return this.repeat(Number.POSITIVE_INFINITY, other);
  }

  /** Ends the tween when a node or component is destroyed. Needed for tweens whose target is a plain object. */
  ownedBy(owner: { readonly isValid: boolean }): this {
    this.owner = owner;
    return this;
  }

  /** Starts the tween. It runs at the speed of its group, for example that of a battle. */
  start(group: TweenGroup = tweens): this {
    this.stop();
    this.group = group;
    this.sequence.begin();
    group.add(this);
    return this;
  }

  stop(): void {
    this.group?.remove(this);
    this.group = null;
  }

  get isRunning(): boolean {
    return this.group !== null;
  }

  /** Advances the tween. Called by its group. */
  step(seconds: number): void {
    if (this.owner?.isValid === false || this.sequence.step(seconds) >= 0) this.stop();
  }

  private add(action: Sequence['actions'][number]): this {
    this.sequence.actions.push(action);
    return this;
  }
}

export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);
