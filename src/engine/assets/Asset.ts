let lastId = 0;

/** Something loaded by path or created at run time that can be shared. */
export abstract class Asset {
  /** Unique id. For an asset in the cache, this is its key there. */
  uuid = `asset-${++lastId}`;
  /** Number of current users. */
  refCount = 0;
  /** Assets that this one needs. They stay in the cache as long as this one does. */
  dependencies: readonly Asset[] = [];

  /** Frees resources that the garbage collector can't free. */
  release(): void {}
}
