import { assets } from '#engine/assets/AssetStore';
import { useClock } from '#engine/frame/Clock';
import { engine } from '#engine/frame/Engine';
import type { NodeSpec } from '#engine/layout/kit';
import { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import { clearSingletons } from '#extension/base/singleton';
import { DiskFiles } from './DiskFiles';
import { SceneDriver } from './SceneDriver';
import { setUpViewScreen } from './setUpViewScreen';

/** Client without a screen: tests step its time, tap what a player would tap, and examine the scene. */
export class ViewHarness extends SceneDriver {
  constructor() {
    super();
    assets.files = new DiskFiles('.cache/content');
  }

  /** Waits until nothing loads and no view is still appearing. */
  async waitUntilIdle(): Promise<void> {
    await this.waitForLoading();
    this.step(0.5);
  }

  /** Taps a node, then waits until loading and animations have ended. */
  async tapAndWait(target: string | Node): Promise<void> {
    this.tap(target);
    await this.waitUntilIdle();
  }

  /** Adds a layout to the screen without a view around it. */
  add(nodeSpec: NodeSpec): Node {
    const node = new Prefab(nodeSpec).instantiate();
    engine.root.addChild(node);
    return node;
  }

  end(): void {
    engine.root.destroyAllChildren();
    this.step();
    clearSingletons();
    useClock(null);
    this.hasEnded = true;
  }
}

/** Starts a client for views alone, without login and game. */
export function createViewHarness(): ViewHarness {
  const harness = new ViewHarness();
  setUpViewScreen();
  return harness;
}
