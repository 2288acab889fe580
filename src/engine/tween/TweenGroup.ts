/*
 * Advances tweens in groups, each with its own speed and pause. Tweens add and remove themselves
 * through start and stop, often while the group is visiting them, which is why the set must
 * tolerate changes during a visit. The default group is hooked into the engine's update when this
 * module loads.
 */
import { Log } from '../base/Log';
import { SafeIterationSet } from '../base/SafeIterationSet';
import { engine } from '../frame/Engine';
import type { SpeedSource } from '../frame/SpeedSource';
import type { Tween } from './Tween';

/** Tweens that share a speed, which can change while they run. */
export class TweenGroup implements SpeedSource {
  timeScale = 1;
  paused = false;
  private readonly runningTweens = new SafeIterationSet<Tween>();

  /**
   * A pause leaves timeScale untouched, so the former speed returns afterwards.
   */
  get rate(): number {
    return this.paused ? 0 : this.timeScale;
  }

  get size(): number {
    return this.runningTweens.size;
  }

  add(tween: Tween): void {
    this.runningTweens.add(tween);
  }

  remove(tween: Tween): void {
    this.runningTweens.remove(tween);
  }

  stopAll(): void {
    this.runningTweens.visitAll(stop, 0);
  }

  stopTweensOf(target: object): void {
    this.runningTweens.visitAll(stopIfTarget, target);
  }

  step(seconds: number): void {
    if (!this.paused) this.runningTweens.visitAll(advance, seconds * this.timeScale);
  }
}

const stop = (tween: Tween): void => tween.stop();

const stopIfTarget = (tween: Tween, target: object): void => {
  if (tween.target === target) tween.stop();
};

/**
 * An error is caught per tween, so the others in the group still advance in that frame.
 */
const advance = (tween: Tween, seconds: number): void => {
  try {
    tween.step(seconds);
  } catch (error) {
    tween.stop();
    Log.error('A tween failed and was stopped:', error);
  }
};

/** Default group, which runs with every frame. */
export const tweens = new TweenGroup();

engine.beforeUpdate.push((dt) => tweens.step(dt));
