import type { Asset } from '#engine/assets/Asset';
import { retryLater } from '#engine/assets/retryLater';
import type { Class } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { type LoadCallback, ResourceManager } from '../resource/ResourceManager';

const changedSlots = new Set<AssetSlot>();

/**
 * Starts loading before the scene is arranged, so that assets that are already available appear in the same frame.
 * Several changes of a path in one frame cause only one load.
 */
engine.afterUpdate.unshift(() => {
  if (changedSlots.size === 0) return;
  const slots = [...changedSlots];
  changedSlots.clear();
  for (const slot of slots) slot._load();
});

/** Finds and loads the assets of a slot. */
export interface AssetSource<T extends Asset> {
  /** Returns the asset if it is already loaded, otherwise null. */
  find(path: string): T | null;
  /** Starts a load and returns its id. */
  load(path: string, done: LoadCallback<T>): number;
}

/** Returns the source of all assets of one type. */
export const assetSourceOf = <T extends Asset>(type: Class<T>): AssetSource<T> => ({
  find: (path) => ResourceManager.sInstance.getLoaded(path, type),
  load: (path, done) => ResourceManager.sInstance.load(path, type, done),
});

/**
 * Loads an asset that isn't shown yet, and keeps it until the slot is cleared. Calls `onLoaded` when the asset is
 * loaded.
 */
export function preloadAsset<T extends Asset>(
  source: AssetSource<T>,
  path: string,
  onLoaded: (asset: T) => void = () => {},
): AssetSlot<T> {
  const slot: AssetSlot<T> = new AssetSlot(source, () => slot.asset && onLoaded(slot.asset));
  slot.setEnabled(true);
  slot.load(path);
  return slot;
}

/** The asset that a component shows, named by its path. Loading starts at the end of the frame. */
export class AssetSlot<T extends Asset = Asset> {
  asset: T | null = null;
  private path = '';
  private removesOldAsset = false;
  private isChanged = false;
  /** Whether loading failed but may succeed later. It is retried after a while, and when the component is enabled. */
  private needsRetry = false;
  private isEnabled = false;
  private loadId = 0;

  constructor(
    private readonly source: AssetSource<T>,
    /** Called when a load has ended or the path was cleared. After an error, the asset stays unchanged. */
    private readonly onChange: (error: Error | null) => void,
  ) {}

  get isLoading(): boolean {
    return this.loadId > 0 || this.isChanged;
  }

  /**
   * Loads the asset with this path. If `removesOldAsset` is set, the current asset is removed at once, even if the new
   * one still has to be loaded.
   */
  load(path: string, removesOldAsset = false): void {
    this.path = path;
    this.removesOldAsset = removesOldAsset;
    this.isChanged = true;
    if (this.isEnabled) changedSlots.add(this);
  }

  /** Switches the slot on or off with its component. Loading starts only while it is on. */
  setEnabled(on: boolean): void {
    this.isEnabled = on;
    if (!on) changedSlots.delete(this);
    else if (this.isChanged || this.needsRetry) changedSlots.add(this);
  }

  /** Replaces the current asset with one that is already loaded, or with none. */
  setAsset(asset: T | null): void {
    const previous = this.asset;
    if (asset) ResourceManager.sInstance.cacheAsset(asset);
    if (previous) ResourceManager.sInstance.uncacheAsset(previous);
    this.asset = asset;
  }

  /** Cancels the load and releases the asset. */
  clear(): void {
    changedSlots.delete(this);
    this.isChanged = this.needsRetry = false;
    this.cancelLoad();
    this.setAsset(null);
  }

  _load(): void {
    this.isChanged = this.needsRetry = false;
    this.cancelLoad();
    const loadedAsset = this.path ? this.source.find(this.path) : null;
    if (loadedAsset || !this.path || this.removesOldAsset) this.onLoadEnd(null, loadedAsset);
    if (!loadedAsset && this.path)
      this.loadId = this.source.load(this.path, (error, asset) => this.onLoadEnd(error, asset));
  }

  private onLoadEnd(error: Error | null, asset: T | null): void {
    this.loadId = 0;
    this.needsRetry = retryLater(error, () => this.needsRetry && this.setEnabled(this.isEnabled));
    if (!error) this.setAsset(asset);
    this.onChange(error);
  }

  private cancelLoad(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.loadId = 0;
  }
}
