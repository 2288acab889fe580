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

/** Heights of a character's middle and head in pixels, at scale 1. */
const hitHeight = 230;
const headHeight = 460;

/** Golden ratio. The fractional parts of its multiples are spread evenly, so no two characters get a similar phase. */
const goldenRatio = 0.618;
let createdCount = 0;

/**
 * What to do when an action that is played once has ended: call a callback, and perhaps return to the default action.
 */
interface ActionEnd {
  callback: (() => void) | null;
  returnsToDefault: boolean;
}

/** A character. It plays its default action, and returns to it after an action that is played once. */
@RefClass
export class RoleSpine extends withFlip(GameSpine) {
  override qualityLevel = MODEL_QUALITY.HIGH;
  override isShared = true;
  defaultAction: string = ROLE_ACTION.DJ;
  private _defaultTimeScale = 1;
  private actionEnd: ActionEnd | null = null;
  /** Position in looped animations after loading. Differs between characters, so that they don't breathe in step. */
  private readonly phase = (++createdCount * goldenRatio) % 1;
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
    return { x: 0, y: hitHeight * this.scale };
  }

  getTopPosition(): Point {
    return { x: 0, y: headHeight * this.scale };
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
   * Handles the end of an animation. If the skeleton lacks the requested action, its previous animation continues, and
   * the callback is called at the end of that one.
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
