let lastId = 0;

/** Something loaded by path or created at run time that can be shared. */
export abstract class Asset {
  /** Unique id. Assets from a bundle get their key in the cache. */
  uuid = `asset-${++lastId}`;
  /** Number of current users. */
  refCount = 0;
  /** Assets that this one consists of. The cache keeps them as long as this one. */
  dependencies: readonly Asset[] = [];

  /** Frees resources that the garbage collector can't free. */
  release(): void {}
}
