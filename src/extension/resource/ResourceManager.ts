import type { Asset } from '#engine/assets/Asset';
import { assets } from '#engine/assets/AssetStore';
import type { BytesAsset } from '#engine/assets/basicAssets';
import { SpriteFrame } from '#engine/assets/SpriteFrame';
import { type Class, RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { Prefab } from '#engine/layout/Prefab';
import { singleton } from '../base/singleton';
import type { Events } from '../event/withEvents';
import { BaseProfiler } from '../pool/BaseProfiler';
import { LoadPriorityType, ResourceLoader } from './ResourceLoader';
import { cutSuffix, isExtRes, isRemote, type ParsedPath, parseResPath } from './resPath';

export enum ResourceEventType {
  /** A load failed. */
  ResLoadError,
}

export type LoadCallback<T> = (error: Error | null, asset: T | null) => void;

export class AssetUtils {
  static getBytes(asset: BytesAsset): Uint8Array {
    return asset.bytes;
  }
}

/**
 * Loads assets by path. Requests for the same path share the asset, but each request has its own id, with which it can
 * be cancelled. Unused assets are freed after a while.
 */
@RefClass
export class ResourceManager extends BaseProfiler {
  declare readonly events: Events<
    ResourceEventType,
    { [ResourceEventType.ResLoadError]: [title: string, detail: string] }
  >;

  static get sInstance(): ResourceManager {
    return singleton(ResourceManager);
  }

  private readonly loader = new ResourceLoader();
  /**
   * Loads assets from other servers. It has its own limit for simultaneous loads, because those servers may never
   * answer.
   */
  private readonly remoteLoader = new ResourceLoader();
  private readonly pendingIds = new Set<number>();
  private unusedKeepTime = 3000;
  private cleanupTimer = 0;
  private lastId = 0;

  constructor() {
    super();
    Object.assign(globalThis, { _a_r: () => this });
  }

  get maxRequestCountSimultaneously(): number {
    return this.loader.maxRequestCountSimultaneously;
  }

  set maxRequestCountSimultaneously(count: number) {
    this.loader.maxRequestCountSimultaneously = count;
  }

  /** Number of loads that have neither ended nor been cancelled. */
  get pendingCount(): number {
    return this.pendingIds.size;
  }

  init(keepSeconds: number, checkSeconds: number): void {
    this.unusedKeepTime = keepSeconds * 1000;
    if (this.cleanupTimer) clock.cancel(this.cleanupTimer);
    this.cleanupTimer = clock.every(checkSeconds * 1000, () => assets.removeUnused(this.unusedKeepTime));
  }

  load<T extends Asset>(path: string, type: Class<T>, callback: LoadCallback<T>): number {
    const isUrgent = (type as Class) === Prefab || this.getLoaded(path, type) !== null;
    const priority = isUrgent ? LoadPriorityType.View : LoadPriorityType.Other;
    return this.request(path, () => this.loadAsset(path, type), callback, priority);
  }

  /** Returns the asset if it is already loaded, otherwise null. */
  getLoaded<T extends Asset>(path: string, type: Class<T>): T | null {
    if (isRemotePicture(path, type)) return assets.getRemotePicture(path) as T | null;
    return assets.getPath(path, type);
  }

  loadSpriteFrame(path: string, callback: LoadCallback<SpriteFrame>): number {
    return this.load(path, SpriteFrame, callback);
  }

  /** Loads several assets, and passes them to the callback in the order of the paths. */
  loadList<T extends Asset>(paths: readonly string[], type: Class<T>, callback: LoadCallback<T[]>): number {
    return this.request(paths.join(), () => Promise.all(paths.map((path) => this.loadAsset(path, type))), callback);
  }

  /** Loads an asset that is assembled from several files. `assemble` runs once for all requests with the same key. */
  loadAssembledAsset<T extends Asset>(key: string, assemble: () => Promise<T>, callback: LoadCallback<T>): number {
    return this.request(key, () => assets.loadOnce(key, assemble), callback);
  }

  /** `ext` is the type of the file: ".png" for pictures, anything else for bytes. */
  loadRemote(address: string, options: { ext: '.png' }, callback: LoadCallback<SpriteFrame>): number;
  loadRemote(address: string, options: { ext: '.bin' }, callback: LoadCallback<BytesAsset>): number;
  loadRemote(address: string, { ext }: { ext: string }, callback: LoadCallback<never>): number {
    const load = () => (ext === '.png' ? assets.loadRemotePicture(address) : assets.loadRemoteBytes(address));
    return this.request<SpriteFrame | BytesAsset>(address, load, callback as LoadCallback<Asset>);
  }

  loadBundle(name: string, callback: (error: Error | null) => void): number {
    return this.request(name, () => assets.loadBundle(name), callback);
  }

  /** Cancels a load: its callback will not be called. */
  stopLoad(id: number | null | undefined): void {
    if (!id || !this.pendingIds.delete(id)) return;
    this.loader.cancel(id);
    this.remoteLoader.cancel(id);
  }

  cacheAsset(asset: Asset | readonly Asset[]): void {
    for (const each of [asset].flat()) assets.cache.addRef(each as Asset);
  }

  uncacheAsset(asset: Asset | readonly Asset[]): void {
    for (const each of [asset].flat()) assets.cache.releaseRef(each as Asset);
  }

  /** Adds an asset that was built at run time to the cache, which then manages it like a loaded one. */
  addDynamicAsset(asset: Asset): void {
    assets.cache.add(asset.uuid, asset);
  }

  isExtRes(path: string): boolean {
    return isExtRes(path);
  }

  parseResPath(path: string | null | undefined): ParsedPath {
    return parseResPath(path);
  }

  cutSuffix(path: string): string {
    return cutSuffix(path);
  }

  private loadAsset<T extends Asset>(path: string, type: Class<T>): Promise<T> {
    if (isRemotePicture(path, type)) return assets.loadRemotePicture(path) as Promise<never>;
    return assets.loadPath(path, type);
  }

  private request<R>(
    source: string,
    load: () => Promise<R>,
    callback: (error: Error | null, result: R | null) => void,
    priority = LoadPriorityType.Other,
  ): number {
    const id = ++this.lastId;
    this.pendingIds.add(id);
    const loader = isRemote(source) ? this.remoteLoader : this.loader;
    loader.add({
      id,
      priority,
      run: async () => {
        const outcome = await load().then(
          (result) => ({ result, error: null }),
          (reason) => ({ result: null, error: reason instanceof Error ? reason : new Error(String(reason)) }),
        );
        if (!this.pendingIds.delete(id)) return;
        if (outcome.error) this.dispatchEvent(ResourceEventType.ResLoadError, source, outcome.error.message);
        try {
          callback(outcome.error, outcome.result);
        } catch (error) {
          this.logError(`The callback for ${source} failed:`, error);
        }
      },
    });
    return id;
  }
}

const isRemotePicture = (path: string, type: Class): boolean => isRemote(path) && type === SpriteFrame;
