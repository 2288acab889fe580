import { RefClass } from '#engine/base/ClassUtils';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';
import type { SkeletonData } from '#engine/skeleton/SkeletonData';
import type { TrackEntry } from '#engine/skeleton/TrackEntry';
import { LogMgr } from '../event/LogMgr';
import { AssetSlot } from './AssetSlot';
import { findSkeleton, loadSkeleton } from './loadSkeleton';
import { MODEL_QUALITY } from './modelEnums';
import { withSource } from './withSource';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameSpine: GameSpine;
  }
}

/** A skeletal animation, named by its path without extension. `play` may be called before the skeleton has loaded. */
@RefClass
export class GameSpine extends withSource<SkeletonData, typeof SkeletonAnimation>(SkeletonAnimation) {
  /** Quality of the model that is loaded. Must be set before `source`. */
  qualityLevel = MODEL_QUALITY.NORMAL;

  /** Null until an animation is chosen. */
  private _action: string | null = null;
  private _isLoop = true;
  private _loadCompletedHandle: (() => void) | null = null;

  protected readonly assetSlot = new AssetSlot<SkeletonData>(
    {
      find: (path) => findSkeleton(path, this.qualityLevel),
      load: (path, done) => loadSkeleton(path, this.qualityLevel, done),
    },
    (error) => this.finishLoad(error),
  );

  protected get shownAsset(): SkeletonData | null {
    return this.skeletonData;
  }

  /** Animation that plays, or will play when the skeleton has loaded. */
  get action(): string {
    return this._action ?? '';
  }

  /**
   * Plays an animation. Does nothing if it is already playing, unless `force` is set. `mix` is the duration of the
   * transition in seconds.
   */
  play(action: string, loop = false, force = false, mix = 0): TrackEntry | null {
    if (this.isSkeletonPending) {
      this._action = action;
      this._isLoop = loop;
      return null;
    }
    if (!action || (!force && action === this._action && loop === this._isLoop)) return null;
    const previous = this._action;
    this._action = action;
    this._isLoop = loop;
    if (this.skeletonData && !this.skeletonData.animations.has(action)) {
      LogMgr.logError(`模型${this.source}找不到对应动画${action}`);
      return null;
    }
    if (mix > 0 && previous) this.setMix(previous, action, mix);
    return this.setAnimation(0, action, loop);
  }

  /** Makes the next `play` start its animation, even if that is already playing. */
  reset(): void {
    this._action = '';
    this._isLoop = false;
  }

  /** Sets a function that is called each time a skeleton has loaded. */
  setLoadCompletedHandle(handle: (() => void) | null): void {
    this._loadCompletedHandle = handle;
  }

  removeLoadCompletedHandle(): void {
    this._loadCompletedHandle = null;
  }

  /**
   * Whether a skeleton is loading or hasn't been chosen yet. False after a failed load, so that callers don't wait for
   * it.
   */
  protected get isSkeletonPending(): boolean {
    return this.assetSlot.isLoading || (!this.skeletonData && !this.source);
  }

  protected override attach(): void {
    super.attach();
    if (this._action !== null || !this.animation) return;
    this._action = this.animation;
    this._isLoop = this.loop;
  }

  protected finishLoad(error: Error | null): void {
    const { action, _isLoop: isLoop } = this;
    if (!error) this.skeletonData = this.assetSlot.asset;
    if (!error || action !== this.animation || isLoop !== this.loop) this.play(action, isLoop, true);
    if (!error && this.skeletonData) this._loadCompletedHandle?.();
  }
}
