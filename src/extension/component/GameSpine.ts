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

/** A skeletal animation named by path, without extension. What is to be played may be said before it has loaded. */
@RefClass
export class GameSpine extends withSource<SkeletonData, typeof SkeletonAnimation>(SkeletonAnimation) {
  /** To be set before the source. */
  qualityLevel = MODEL_QUALITY.NORMAL;

  /** None until something is played, by whoever. */
  private _action: string | null = null;
  private _isLoop = true;
  private _loadCompletedHandle: (() => void) | null = null;

  protected readonly slot = new AssetSlot<SkeletonData>(
    {
      find: (path) => findSkeleton(path, this.qualityLevel),
      load: (path, done) => loadSkeleton(path, this.qualityLevel, done),
    },
    (error) => this.finishLoad(error),
  );

  protected get shown(): SkeletonData | null {
    return this.skeletonData;
  }

  /** What plays, or will when the skeleton is there. */
  get action(): string {
    return this._action ?? '';
  }

  /** Leaves a running action alone, unless forced. `mix` is the time in seconds in which it goes over into the new one. */
  play(action: string, loop = false, force = false, mix = 0): TrackEntry | null {
    if (this.isComing) {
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

  /** Lets the next `play` start whatever it names. */
  reset(): void {
    this._action = '';
    this._isLoop = false;
  }

  /** Called each time a skeleton has been loaded. */
  setLoadCompletedHandle(handle: (() => void) | null): void {
    this._loadCompletedHandle = handle;
  }

  removeLoadCompletedHandle(): void {
    this._loadCompletedHandle = null;
  }

  /** Whether a skeleton is on its way, or has yet to be named. One that failed to load keeps nobody waiting. */
  protected get isComing(): boolean {
    return this.slot.isLoading || (!this.skeletonData && !this.source);
  }

  protected override attach(): void {
    super.attach();
    if (this._action !== null || !this.animation) return;
    this._action = this.animation;
    this._isLoop = this.loop;
  }

  protected finishLoad(error: Error | null): void {
    const { action, _isLoop: isLoop } = this;
    if (!error) this.skeletonData = this.slot.asset;
    if (!error || action !== this.animation || isLoop !== this.loop) this.play(action, isLoop, true);
    if (!error && this.skeletonData) this._loadCompletedHandle?.();
  }
}
