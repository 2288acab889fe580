import { assets } from '#engine/assets/AssetStore';
import { ClassUtils } from '#engine/base/ClassUtils';
import { ManualClock, useClock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import { DOUBLE_TAP_TIME } from '#engine/input/Touch';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { ResourceManager } from '#extension/resource/ResourceManager';

const FRAME_SECONDS = 1 / 60;

/** Steps the time of the scene, and touches it as a finger would. */
export class SceneDriver {
  /** Whether the test has ended. Further steps throw an error. */
  protected hasEnded = false;

  constructor(readonly clock = new ManualClock()) {
    useClock(clock);
    // The clock may be behind that of an earlier scene, so times of earlier taps would lie in the future.
    pointer.reset();
  }

  /** Lets time pass, divided into frames as on a screen. */
  step(seconds = FRAME_SECONDS): void {
    if (this.hasEnded)
      throw new Error('This harness has ended, but a test still uses it. The test has probably exceeded its timeout.');
    for (let remaining = seconds; remaining > 1e-6; remaining -= FRAME_SECONDS) {
      const dt = Math.min(FRAME_SECONDS, remaining);
      this.clock.step(dt * 1000);
      engine.step(dt);
    }
  }

  /**
   * Steps frames until all files have loaded. The clock stops while files load, because loading takes a different time
   * on each machine.
   */
  async waitForLoading(): Promise<void> {
    for (let idleFrames = 0; idleFrames < 3; ) {
      const { isLoading } = this;
      if (!isLoading) this.step();
      idleFrames = isLoading ? 0 : idleFrames + 1;
      await this.yieldToEventLoop();
    }
  }

  /** Waits for one turn of the event loop, so that files and requests can make progress. */
  yieldToEventLoop(): Promise<void> {
    return new Promise((done) => (globalThis.setImmediate ?? setTimeout)(done));
  }

  get isLoading(): boolean {
    return ResourceManager.sInstance.pendingCount > 0 || assets.isLoading || ClassUtils.isLoading;
  }

  find(name: string): Node {
    const node = engine.root.find(name);
    if (!node) throw new Error(`There is no node "${name}" on the screen`);
    return node;
  }

  /**
   * Taps the middle of a node, after a pause like a player's. If another node covers it, that node receives the tap.
   */
  tap(target: string | Node): void {
    this.waitUntilTappable(target);
    this.tapAt(this.middleOf(target));
  }

  /** Taps the same position twice, quickly. The second tap hits whatever is there after the first one. */
  tapTwice(target: string | Node): void {
    this.waitUntilTappable(target);
    const position = this.middleOf(target);
    this.tapAt(position);
    this.step(0.1);
    this.tapAt(position);
  }

  /** Holds a finger on a node for one second. */
  longPress(target: string | Node): void {
    this.waitUntilTappable(target);
    this.tapAt(this.middleOf(target), 1);
  }

  /** Waits until the next tap can't count as a double tap, and until the node no longer ignores touches. */
  private waitUntilTappable(target: string | Node): void {
    this.step(DOUBLE_TAP_TIME + 0.02);
    while (pointer.isIgnoringTouches(this.nodeOf(target))) this.step();
  }

  private nodeOf(target: string | Node): Node {
    return typeof target === 'string' ? this.find(target) : target;
  }

  private middleOf(target: string | Node): Point {
    const node = this.nodeOf(target);
    const { x, y, width, height } = node.worldRect();
    return { x: x + width / 2, y: y + height / 2 };
  }

  private tapAt({ x, y }: Point, seconds = 0.1): void {
    pointer.down(x, y);
    this.step(seconds);
    pointer.up(x, y);
    this.step();
  }
}
