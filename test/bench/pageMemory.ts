import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { Monitor } from '#extension/pool/Monitor';

declare global {
  interface Performance {
    memory: { usedJSHeapSize: number };
  }
}

let textureCount = 0;

/** Starts to count the textures on the graphics card. Call it before anything is drawn. */
export function countTextures(): void {
  const proto = WebGL2RenderingContext.prototype;
  const { createTexture, deleteTexture } = proto;
  proto.createTexture = function () {
    textureCount++;
    return createTexture.call(this);
  };
  proto.deleteTexture = function (texture) {
    if (texture) textureCount--;
    deleteTexture.call(this, texture);
  };
}

/** Returns the memory in use, in bytes, and the number of textures. */
export function measureMemory() {
  // Collects garbage. `gc` and exact heap sizes are available, because the benchmark starts the browser with special
  // flags.
  gc!();
  // Collects garbage again, because some objects release others only after they have been collected themselves.
  gc!();
  return { heap: performance.memory.usedJSHeapSize, textures: textureCount };
}

/** Runs frames until all files have loaded. */
export async function waitForLoading(): Promise<void> {
  do {
    engine.step(1 / 60);
    await new Promise((done) => setTimeout(done));
  } while (assets.isLoading);
}

/**
 * Returns the memory and the textures that are still in use after all fights have ended and unused assets have been
 * freed.
 */
export async function measureMemoryAtRest() {
  // Runs the game for six seconds, so that remaining effects end by themselves. The pools are emptied below, because
  // they would keep unused objects for a minute.
  for (let frame = 0; frame < 60; frame++) engine.step(1 / 10);
  await waitForLoading();
  Monitor.Ins.freeMemory();
  engine.step(0);
  assets.cache.removeUnused(0);
  // Frees unused assets a second time, because the pictures of skeletons become unused only when the first call frees
  // the skeletons.
  assets.cache.removeUnused(0);
  return measureMemory();
}
