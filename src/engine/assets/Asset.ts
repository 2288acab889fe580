let lastId = 0;

/** Something loaded by path, or built at run time, that several holders may share. */
export abstract class Asset {
  /** Unique; assets from a bundle take their key in the cache. */
  uuid = `asset-${++lastId}`;
  /** How many show or use it now. */
  refCount = 0;
  /** Assets that this one is made of: the cache holds them as long as it keeps this one. */
  dependencies: readonly Asset[] = [];

  /** Frees what the garbage collector can't. */
  release(): void {}
}
