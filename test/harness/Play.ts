import { assets } from '#engine/assets/AssetStore';
import { HandClock, useClock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import type { Tree } from '#engine/layout/kit';
import { Layout } from '#engine/layout/Layout';
import type { Node } from '#engine/scene/Node';
import { forgetSingletons } from '#extension/base/singleton';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { DiskFiles } from './DiskFiles';
import { openStage } from './stage';

const frame = 1 / 60;

/** The client without a screen: tests step its time by hand, tap what a player would tap, and look at the scene. */
export class Play {
  readonly clock = new HandClock();

  constructor() {
    useClock(this.clock);
    assets.files = new DiskFiles('.cache/content');
  }

  /** Lets time pass in frames, as on a screen. */
  step(seconds = frame): void {
    for (let left = seconds; left > 1e-6; left -= frame) {
      const dt = Math.min(frame, left);
      this.clock.step(dt * 1000);
      engine.step(dt);
    }
  }

  /** Goes on until nothing loads any more. Time stands still while files are read: that takes as long as the machine likes. */
  async settle(): Promise<void> {
    for (let quiet = 0; quiet < 3; ) {
      const isLoading = ResourceManager.sInstance.pendingCount > 0 || assets.isLoading;
      if (!isLoading) this.step();
      quiet = isLoading ? 0 : quiet + 1;
      await new Promise((done) => setImmediate(done));
    }
  }

  /** Puts a layout on the screen without a view around it. */
  add(tree: Tree): Node {
    const node = new Layout(tree).instantiate();
    engine.root.addChild(node);
    return node;
  }

  find(name: string): Node {
    const node = engine.root.find(name);
    if (!node) throw new Error(`There is no node "${name}" on the screen`);
    return node;
  }

  /** Touches the middle of a node, as a finger would: whatever lies above it gets the tap. */
  tap(target: string | Node): void {
    const node = typeof target === 'string' ? this.find(target) : target;
    const { x, y, width, height } = node.worldRect();
    pointer.down(x + width / 2, y + height / 2);
    this.step(0.1);
    pointer.up(x + width / 2, y + height / 2);
    this.step();
  }

  end(): void {
    engine.root.destroyAllChildren();
    this.step();
    forgetSingletons();
    useClock(null);
  }
}

/** Views without login and game behind them. */
export function playViews(): Play {
  const play = new Play();
  openStage();
  return play;
}
