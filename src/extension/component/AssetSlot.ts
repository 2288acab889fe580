import type { Asset } from '#engine/assets/Asset';
import { engine } from '#engine/frame/Engine';
import { type LoadCallback, ResourceManager } from '../resource/ResourceManager';

const changed = new Set<AssetSlot>();

/** Loads start here, in the frame, so that several changes of a path in one frame cost one load. */
engine.before.push(() => {
  if (changed.size === 0) return;
  const slots = [...changed];
  changed.clear();
  for (const slot of slots) slot._load();
});

/** The one asset that a component shows, named by path: loaded a frame after the path changed, held while it shows. */
export class AssetSlot<T extends Asset = Asset> {
  asset: T | null = null;
  private path = '';
  private isChanged = false;
  private isOn = false;
  private loadId = 0;

  constructor(
    /** Starts a load and gives its id. */
    private readonly start: (path: string, done: LoadCallback<T>) => number,
    /** Told when a load ended, or when the path was emptied. On an error the asset stays what it was. */
    private readonly onChange: (error: Error | null) => void,
  ) {}

  get isLoading(): boolean {
    return this.loadId > 0 || this.isChanged;
  }

  load(path: string): void {
    this.path = path;
    this.isChanged = true;
    if (this.isOn) changed.add(this);
  }

  /** Nothing loads while the component is off. */
  turn(on: boolean): void {
    this.isOn = on;
    if (!on) changed.delete(this);
    else if (this.isChanged) changed.add(this);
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
    this.isChanged = false;
    this.stop();
    this.hold(null);
  }

  _load(): void {
    this.isChanged = false;
    this.stop();
    if (this.path === '') {
      this.hold(null);
      this.onChange(null);
      return;
    }
    this.loadId = this.start(this.path, (error, asset) => {
      this.loadId = 0;
      if (!error) this.hold(asset);
      this.onChange(error);
    });
  }

  private stop(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.loadId = 0;
  }
}
