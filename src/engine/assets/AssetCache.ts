import { clock } from '../frame/Clock';
import type { Asset } from './Asset';

/** Shared assets by key, with a count of who holds each. */
export class AssetCache {
  private readonly assets = new Map<string, Asset>();
  private readonly idleSince = new Map<Asset, number>();

  get size(): number {
    return this.assets.size;
  }

  get<T extends Asset>(key: string): T | null {
    return (this.assets.get(key) as T | undefined) ?? null;
  }

  /** The asset takes the key as its id; one that stands under the key already wins. */
  add<T extends Asset>(key: string, asset: T): T {
    const present = this.assets.get(key);
    if (present) return present as T;
    asset.uuid = key;
    this.assets.set(key, asset);
    for (const used of asset.dependencies) this.addRef(used);
    if (asset.refCount === 0) this.idleSince.set(asset, clock.now());
    return asset;
  }

  addRef(asset: Asset): void {
    asset.refCount++;
    this.idleSince.delete(asset);
  }

  /** A surplus call leaves the count at zero. */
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
    for (const used of asset.dependencies) this.releaseRef(used);
  }

  /** Frees what nobody has held for that long. */
  sweep(keepMilliseconds: number): void {
    const now = clock.now();
    for (const [asset, since] of this.idleSince) if (now - since >= keepMilliseconds) this.remove(asset);
  }

  clear(): void {
    for (const asset of this.assets.values()) asset.release();
    this.assets.clear();
    this.idleSince.clear();
  }

  /** What is held now, for tests and the development overlay. */
  held(): Asset[] {
    return [...this.assets.values()].filter((asset) => asset.refCount > 0);
  }
}
