import { assets } from '#engine/assets/AssetStore';
import { engine } from '#engine/frame/Engine';
import { Monitor } from '#extension/pool/Monitor';

declare global {
  interface Performance {
    memory: { usedJSHeapSize: number };
  }
}

let textures = 0;

/** To be called before anything draws. */
export function countTextures(): void {
  const proto = WebGL2RenderingContext.prototype;
  const { createTexture, deleteTexture } = proto;
  proto.createTexture = function () {
    textures++;
    return createTexture.call(this);
  };
  proto.deleteTexture = function (texture) {
    if (texture) textures--;
    deleteTexture.call(this, texture);
  };
}

/** What the page holds at the moment. */
export function kept() {
  // Present under the flags that the bench starts its browser with, like the size of the heap.
  gc!();
  // Some things only let go of others once they have been collected themselves.
  gc!();
  return { heap: performance.memory.usedJSHeapSize, textures };
}

/** Frames pass until nothing loads any more. */
export async function load(): Promise<void> {
  do {
    engine.step(1 / 60);
    await new Promise((done) => setTimeout(done));
  } while (assets.isLoading);
}

/** What the page still holds when fights are over. */
export async function keptAtRest() {
  // What the last one has left behind ends by itself. Spare parts wait for a minute, however many fights that is.
  for (let frame = 0; frame < 60; frame++) engine.step(1 / 10);
  await load();
  Monitor.Ins.freeMemory();
  engine.step(0);
  assets.cache.sweep(0);
  // By now skeletons have let go of their pictures.
  assets.cache.sweep(0);
  return kept();
}
