let lastId = 0;

/** A resource that can be shared, such as a picture or a sound. It is loaded by path or created at run time. */
export abstract class Asset {
  /** Unique id. For an asset in the cache, this is its key there. */
  uuid = `asset-${++lastId}`;
  /** Number of references that keep the asset in the cache. */
  refCount = 0;
  /** Assets that this asset needs. They stay in the cache as long as this asset does. */
  dependencies: readonly Asset[] = [];

  /** Frees resources that the garbage collector can't free. */
  release(): void {}
}
