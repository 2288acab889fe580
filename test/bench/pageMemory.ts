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
