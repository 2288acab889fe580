import type { Asset } from '#engine/assets/Asset';
import { retryLater } from '#engine/assets/retryLater';
import type { Class } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { type LoadCallback, ResourceManager } from '../resource/ResourceManager';

const changed = new Set<AssetSlot>();

/**
 * Before the scene is arranged: what is there already shows in the frame that named it, and several changes of a path in
 * one frame cost one load.
 */
engine.after.unshift(() => {
  if (changed.size === 0) return;
  const slots = [...changed];
  changed.clear();
  for (const slot of slots) slot._load();
});

/** Where a slot gets its assets from. */
export interface AssetSource<T extends Asset> {
  /** What is there without waiting, or nothing. */
  find(path: string): T | null;
  /** Starts a load and gives its id. */
  load(path: string, done: LoadCallback<T>): number;
}

/** Assets of one kind. */
export const sourceOf = <T extends Asset>(type: Class<T>): AssetSource<T> => ({
  find: (path) => ResourceManager.sInstance.getLoaded(path, type),
  load: (path, done) => ResourceManager.sInstance.load(path, type, done),
});

/** Holds what nobody shows yet, until the slot is cleared. `onCome` gets it as soon as it is there. */
export function keepLoaded<T extends Asset>(
  source: AssetSource<T>,
  path: string,
  onCome: (asset: T) => void = () => {},
): AssetSlot<T> {
  const slot: AssetSlot<T> = new AssetSlot(source, () => slot.asset && onCome(slot.asset));
  slot.turn(true);
  slot.load(path);
  return slot;
}

/** The one asset that a component shows, named by path: taken at the end of the frame, held while it shows. */
export class AssetSlot<T extends Asset = Asset> {
  asset: T | null = null;
  private path = '';
  private isReplacing = false;
  private isChanged = false;
  /** Whether it could not be had, and may be later: it is asked for again soon, and when the component comes on. */
  private isLost = false;
  private isOn = false;
  private loadId = 0;

  constructor(
    private readonly source: AssetSource<T>,
    /** Told when a load ended, or when the path was emptied. On an error the asset stays what it was. */
    private readonly onChange: (error: Error | null) => void,
  ) {}

  get isLoading(): boolean {
    return this.loadId > 0 || this.isChanged;
  }

  /** `isReplacing`: the present asset goes if the next one isn't there yet. */
  load(path: string, isReplacing = false): void {
    this.path = path;
    this.isReplacing = isReplacing;
    this.isChanged = true;
    if (this.isOn) changed.add(this);
  }

  /** Nothing loads while the component is off. */
  turn(on: boolean): void {
    this.isOn = on;
    if (!on) changed.delete(this);
    else if (this.isChanged || this.isLost) changed.add(this);
  }

  /** Takes an asset that is there already. */
  hold(asset: T | null): void {
    const before = this.asset;
    if (asset) ResourceManager.sInstance.cacheAsset(asset);
    if (before) ResourceManager.sInstance.uncacheAsset(before);
    this.asset = asset;
  }

  /** Stops what is on its way and lets go. */
  clear(): void {
    changed.delete(this);
    this.isChanged = this.isLost = false;
    this.stop();
    this.hold(null);
  }

  _load(): void {
    this.isChanged = this.isLost = false;
    this.stop();
    const ready = this.path ? this.source.find(this.path) : null;
    if (ready || !this.path || this.isReplacing) this.finish(null, ready);
    if (!ready && this.path) this.loadId = this.source.load(this.path, (error, asset) => this.finish(error, asset));
  }

  private finish(error: Error | null, asset: T | null): void {
    this.loadId = 0;
    this.isLost = retryLater(error, () => this.isLost && this.turn(this.isOn));
    if (!error) this.hold(asset);
    this.onChange(error);
  }

  private stop(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.loadId = 0;
  }
}
