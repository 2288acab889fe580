import { RefClass } from '#engine/base/ClassUtils';
import type { Point } from '#engine/scene/BaseNode';
import type { CompleteListener } from '#engine/skeleton/AnimationState';
import type { TrackEntry } from '#engine/skeleton/TrackEntry';
import { GameSpine } from './GameSpine';
import { MODEL_QUALITY, ROLE_ACTION } from './modelEnums';
import { withFlip } from './withFlip';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RoleSpine: RoleSpine;
  }
}

/** Distance from a character's feet to the middle of its body, in pixels at scale 1. */
const HIT_HEIGHT = 230;
/** Distance from a character's feet to its head, in pixels at scale 1. */
const HEAD_HEIGHT = 460;

/**
 * Golden ratio. It gives each character a different animation phase, because the fractional parts of its multiples are
 * spread evenly.
 */
const GOLDEN_RATIO = 0.618;
let createdCount = 0;

/**
 * What to do when a one-time action has ended: call the callback, and return to the default action if
 * `returnsToDefault` is set.
 */
interface ActionEnd {
  callback: (() => void) | null;
  returnsToDefault: boolean;
}

/** Skeletal animation of a character. Plays the default action unless another one is requested. */
@RefClass
export class RoleSpine extends withFlip(GameSpine) {
  override qualityLevel = MODEL_QUALITY.HIGH;
  override isShared = true;
  defaultAction: string = ROLE_ACTION.DJ;
  private _defaultTimeScale = 1;
  private actionEnd: ActionEnd | null = null;
  /** Position in looped animations after loading. Differs between characters, so that they don't breathe in step. */
  private readonly phase = (++createdCount * GOLDEN_RATIO) % 1;
  private completeListener: CompleteListener | null = null;

  constructor() {
    super();
    super.setCompleteListener((entry) => this.onComplete(entry));
  }

  get defaultTimeScale(): number {
    return this._defaultTimeScale;
  }

  set defaultTimeScale(timeScale: number) {
    this._defaultTimeScale = timeScale;
    this.timeScale = timeScale;
  }

  override setCompleteListener(listener: CompleteListener | null): void {
    this.completeListener = listener;
  }

  playAction(action: string, force = false, timeScale = this.defaultTimeScale, mix = 0): TrackEntry | null {
    return this.playCustomAction(action, true, force, false, null, timeScale, mix);
  }

  playOnceAction(
    action: string,
    callback: (() => void) | null = null,
    autoReset = true,
    timeScale = this.defaultTimeScale,
    mix = 0,
  ): TrackEntry | null {
    return this.playCustomAction(action, false, true, autoReset, callback, timeScale, mix);
  }

  playCustomAction(
    action: string,
    loop: boolean,
    force: boolean,
    autoReset: boolean,
    callback: (() => void) | null,
    timeScale: number,
    mix: number,
  ): TrackEntry | null {
    this.actionEnd = { callback, returnsToDefault: autoReset && !loop };
    this.timeScale = timeScale;
    return this.play(action, loop, force, mix);
  }

  getHitPosition(): Point {
    return { x: 0, y: HIT_HEIGHT * this.scale };
  }

  getTopPosition(): Point {
    return { x: 0, y: HEAD_HEIGHT * this.scale };
  }

  protected override attach(): void {
    this.defaultAnimation ||= this.defaultAction;
    super.attach();
  }

  protected override finishLoad(error: Error | null): void {
    super.finishLoad(error);
    if (!error && this.loop) this.seek(this.phase);
  }

  /**
   * Handles the end of an animation. If a one-time action was requested, its callback is called. If the skeleton lacks
   * this action, the callback is called when the previous animation ends.
   */
  private onComplete(entry: TrackEntry): void {
    const { actionEnd } = this;
    if (actionEnd && !this.isSkeletonPending) {
      this.actionEnd = null;
      // The default action starts first, because the callback may start another action.
      if (actionEnd.returnsToDefault) this.playAction(this.defaultAction);
      actionEnd.callback?.();
    }
    this.completeListener?.(entry);
  }
}
