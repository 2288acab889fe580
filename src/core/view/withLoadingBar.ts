import { Label } from '#engine/text/Label';
import { type ILateUpdate, UpdateMgr } from '#extension/time/UpdateMgr';
import type { ResBase } from '#extension/view/ResBase';

/** Members that a class must have to get a loading bar from `withLoadingBar`. */
interface LoadingBarOwner {
  readonly ResBase: ResBase;
  runEvery(seconds: number, run: () => void): number;
  runLater(seconds: number, run: () => void): number;
  addCleanup(end: () => void): () => void;
}

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks for such a constructor of a class that is extended so
type OwnerConstructor = abstract new (...args: any[]) => LoadingBarOwner;

/**
 * Adds a loading bar to a view: node "bar" fills up, "percentText" shows the percentage, and "tipText" shows changing
 * tips. The bar keeps moving even if no progress is reported.
 */
export function withLoadingBar<B extends OwnerConstructor>(base: B) {
  abstract class LoadingBar extends base implements ILateUpdate {
    /** Seconds for which a tip is shown. */
    static readonly FunnyTipSwitchTime = 2.5;
    /** Share of the remaining distance to `FixRate` that the bar covers per second while no progress is reported. */
    static readonly FakerSpeed = 0.35;
    /** Seconds for which the full bar is shown. */
    static readonly CompleteDelayTime = 0.3;
    /** Seconds in which the bar fills up after everything has loaded. */
    static readonly ToEndTime = 0.25;
    /** Highest position of the bar before everything has loaded, 0 to 1. */
    static readonly FixRate = 0.85;

    /** Real loading progress, 0 to 1. */
    progress = 0;
    #shown = 0;
    #width = 0;
    #tip = 0;

    protected abstract readonly tips: readonly string[];

    /** Called after the full bar has been shown for a moment. */
    protected abstract onLoaded(): void;

    protected startProgress(): void {
      this.progress = this.#shown = 0;
      this.#width ||= this.ResBase.requireNode('bar').width;
      this.#show();
      this.#showNextTip();
      this.runEvery(LoadingBar.FunnyTipSwitchTime, () => this.#showNextTip());
      UpdateMgr.Ins.addLateUpdateHandler(this);
      this.addCleanup(() => this.stopProgress());
    }

    stopProgress(): void {
      UpdateMgr.Ins.removeLateUpdateHandler(this);
    }

    onLateUpdate(dt: number): void {
      const { FakerSpeed, FixRate, ToEndTime, CompleteDelayTime } = LoadingBar;
      if (this.progress >= 1) this.#shown = Math.min(1, this.#shown + dt / ToEndTime);
      else {
        const estimatedProgress = this.#shown + (FixRate - this.#shown) * Math.min(1, FakerSpeed * dt);
        this.#shown = Math.max(estimatedProgress, this.progress * FixRate);
      }
      this.#show();
      if (this.#shown < 1) return;
      this.stopProgress();
      this.runLater(CompleteDelayTime, () => this.onLoaded());
    }

    #show(): void {
      this.ResBase.requireNode('bar').width = this.#shown * this.#width;
      this.ResBase.requireComponent('percentText', Label).string = `${Math.floor(100 * this.#shown)}%`;
    }

    #showNextTip(): void {
      this.ResBase.requireComponent('tipText', Label).string = this.tips[this.#tip++ % this.tips.length];
    }
  }
  return LoadingBar;
}
