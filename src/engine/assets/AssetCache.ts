import { clock } from '../frame/Clock';
import type { Asset } from './Asset';

/** Shared assets by key, with reference counting. */
export class AssetCache {
  private readonly assets = new Map<string, Asset>();
  private readonly idleSince = new Map<Asset, number>();

  get size(): number {
    return this.assets.size;
  }

  get<T extends Asset>(key: string): T | null {
    return (this.assets.get(key) as T | undefined) ?? null;
  }

  /** Adds an asset, which gets the key as its id. Returns the existing asset if the key is already taken. */
  add<T extends Asset>(key: string, asset: T): T {
    const existing = this.assets.get(key);
    if (existing) return existing as T;
    asset.uuid = key;
    this.assets.set(key, asset);
    for (const dependency of asset.dependencies) this.addRef(dependency);
    if (asset.refCount === 0) this.idleSince.set(asset, clock.now());
    return asset;
  }

  addRef(asset: Asset): void {
    asset.refCount++;
    this.idleSince.delete(asset);
  }

  /** Removes one reference. Has no effect if the count is already 0. */
  releaseRef(asset: Asset): void {
    if (asset.refCount === 0) return;
    asset.refCount--;
    if (asset.refCount === 0 && this.assets.get(asset.uuid) === asset) this.idleSince.set(asset, clock.now());
  }

  remove(asset: Asset): void {
    if (this.assets.get(asset.uuid) !== asset) return;
    this.assets.delete(asset.uuid);
    this.idleSince.delete(asset);
    asset.release();
    for (const dependency of asset.dependencies) this.releaseRef(dependency);
  }

  /** Frees assets that have been unused for at least `minIdleMilliseconds`. */
  removeUnused(minIdleMilliseconds: number): void {
    const now = clock.now();
    for (const [asset, since] of this.idleSince) if (now - since >= minIdleMilliseconds) this.remove(asset);
  }

  clear(): void {
    for (const asset of this.assets.values()) asset.release();
    this.assets.clear();
    this.idleSince.clear();
  }

  /** Assets in use, for tests and the debug overlay. */
  assetsInUse(): Asset[] {
    return [...this.assets.values()].filter((asset) => asset.refCount > 0);
  }
}
