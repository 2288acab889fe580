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

/** Returns the memory in bytes and the number of textures in use. */
export function measureMemory() {
  // The benchmark starts the browser with flags that provide `gc` and exact heap sizes.
  gc!();
  // Collects garbage again, because some objects release others only after they have been collected themselves.
  gc!();
  return { heap: performance.memory.usedJSHeapSize, textures: textureCount };
}

/** Runs frames until nothing is loading any more. */
export async function waitForLoading(): Promise<void> {
  do {
    engine.step(1 / 60);
    await new Promise((done) => setTimeout(done));
  } while (assets.isLoading);
}

/** Returns what is still in use after all fights have ended and unused assets have been freed. */
export async function measureMemoryAtRest() {
  // Runs six seconds, so that remaining effects end by themselves. Pools would keep unused objects for a minute, so
  // they are emptied below.
  for (let frame = 0; frame < 60; frame++) engine.step(1 / 10);
  await waitForLoading();
  Monitor.Ins.freeMemory();
  engine.step(0);
  assets.cache.removeUnused(0);
  // Frees unused assets again. The first call has freed skeletons, so their pictures are unused only now.
  assets.cache.removeUnused(0);
  return measureMemory();
}
