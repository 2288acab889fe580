import { type Class, ClassUtils } from '../base/ClassUtils';
import { Log } from '../base/Log';
import { assetsOf, Layout } from '../layout/Layout';
import type { Asset } from './Asset';
import { AssetCache } from './AssetCache';
import { Bundle } from './Bundle';
import type { BundleIndex, PackedPicture, VersionMap } from './BundleIndex';
import type { Files } from './Files';
import { BytesAsset, JsonAsset, TextAsset, TextureAsset } from './plain';
import { SpriteFrame } from './SpriteFrame';

export type AssetLoader<T extends Asset> = (bundle: Bundle, path: string, store: AssetStore) => Promise<T>;

const decoder = new TextDecoder();

/** The bundle of loose files that stand beside the others. */
export const externalBundle = 'ext-res';
const usualVersionMap = 'version.json';

/** Loads assets by bundle, path and kind; each is made once and then shared through the cache. */
export class AssetStore {
  readonly cache = new AssetCache();
  /** The list of the loose files, with the stamped name of each. */
  versionMap = usualVersionMap;
  private readonly loaders = new Map<Class<Asset>, AssetLoader<Asset>>();
  private readonly bundles = new Map<string, Promise<Bundle>>();
  private readonly loading = new Map<string, Promise<Asset>>();
  private source: Files | null = null;

  get isLoading(): boolean {
    return this.loading.size > 0;
  }

  get files(): Files {
    if (!this.source) throw new Error('The asset store has no files yet');
    return this.source;
  }

  set files(files: Files) {
    this.source = files;
    this.versionMap = usualVersionMap;
    this.bundles.clear();
    this.cache.clear();
  }

  /** Tells where a full path leads: its first part is the bundle, unless the game has other rules. */
  locate = (path: string): { bundle: string; path: string } => {
    const slash = path.indexOf('/');
    return { bundle: path.slice(0, slash), path: path.slice(slash + 1) };
  };

  /** Teaches the store a kind of asset. */
  register<T extends Asset>(type: Class<T>, loader: AssetLoader<T>): void {
    this.loaders.set(type, loader);
  }

  loadBundle(name: string): Promise<Bundle> {
    let bundle = this.bundles.get(name);
    if (!bundle) {
      bundle = this.readIndex(name).then((index) => new Bundle(name, index, this.files));
      this.bundles.set(name, bundle);
      // A failed bundle may be asked for again.
      bundle.catch(() => this.bundles.delete(name));
    }
    return bundle;
  }

  load<T extends Asset>(bundle: string, path: string, type: Class<T>): Promise<T> {
    return this.share(keyOf(type, `${bundle}/${path}`), async () => {
      const loader = this.loaders.get(type);
      if (!loader) throw new Error(`No loader knows the kind ${type.name}`);
      return (await loader(await this.loadBundle(bundle), path, this)) as T;
    });
  }

  loadPath<T extends Asset>(fullPath: string, type: Class<T>): Promise<T> {
    const { bundle, path } = this.locate(fullPath);
    return this.load(bundle, path, type);
  }

  /** The loaded asset, or nothing. */
  get<T extends Asset>(bundle: string, path: string, type: Class<T>): T | null {
    return this.cache.get<T>(keyOf(type, `${bundle}/${path}`));
  }

  getPath<T extends Asset>(fullPath: string, type: Class<T>): T | null {
    const { bundle, path } = this.locate(fullPath);
    return this.get(bundle, path, type);
  }

  loadRemotePicture(url: string): Promise<SpriteFrame> {
    return this.share(keyOf(SpriteFrame, url), async () => {
      const page = new TextureAsset(await this.files.image(url));
      return wholePicture(this.cache.add(url, page));
    });
  }

  loadRemoteBytes(url: string): Promise<BytesAsset> {
    return this.share(keyOf(BytesAsset, url), async () => new BytesAsset(await this.files.bytes(url)));
  }

  /** Gives the cached asset, joins a load under way, or starts one. */
  async share<T extends Asset>(key: string, make: () => Promise<T>): Promise<T> {
    const ready = this.cache.get<T>(key);
    if (ready) return ready;
    let loading = this.loading.get(key) as Promise<T> | undefined;
    if (!loading) {
      loading = make()
        .then((asset) => this.cache.add(key, asset))
        .finally(() => this.loading.delete(key));
      this.loading.set(key, loading);
    }
    return loading;
  }

  private async readIndex(name: string): Promise<BundleIndex> {
    if (name !== externalBundle) return this.readJson(`${name}/index.json`);
    const usual = () => this.readJson<VersionMap>(`${name}/${usualVersionMap}`);
    const isUsual = this.versionMap === usualVersionMap;
    // A host may name a version that the build has no list for.
    const files = await (isUsual ? usual() : this.readJson<VersionMap>(`${name}/${this.versionMap}`).catch(usual));
    return { pages: [], pictures: {}, layouts: '', files };
  }

  private async readJson<T>(url: string): Promise<T> {
    return JSON.parse(decoder.decode(await this.files.bytes(url)));
  }
}

function keyOf(type: Class<Asset>, path: string): string {
  return `${path}.${ClassUtils.getClassName(type).toLowerCase()}`;
}

export const assets = new AssetStore();

assets.register(JsonAsset, async (bundle, path) => new JsonAsset(await bundle.json(withSuffix(path, '.json'))));
assets.register(TextAsset, async (bundle, path) => new TextAsset(await bundle.text(path)));
assets.register(BytesAsset, async (bundle, path) => new BytesAsset(await bundle.bytes(withSuffix(path, '.bin'))));
assets.register(TextureAsset, async (bundle, path) => new TextureAsset(await bundle.image(withSuffix(path, '.png'))));

assets.register(SpriteFrame, async (bundle, path, store) => {
  const packed = bundle.picture(path);
  if (!packed) return wholePicture(await store.load(bundle.name, path, TextureAsset));
  const file = bundle.page(packed.page);
  const page = await store.share(file, async () => new TextureAsset(await store.files.image(file)));
  const frame = new SpriteFrame(page.source, placeOf(packed));
  frame.uses = [page];
  return frame;
});

assets.register(Layout, async (bundle, path, store) => {
  const tree = await bundle.layout(path);
  const found = new Map<string, Asset>();
  await Promise.all(
    assetsOf(tree).map(async ({ asset, path: full }) => {
      const type = ClassUtils.getClass<Asset>(asset);
      try {
        if (!type) throw new Error(`the kind ${asset} is unknown`);
        found.set(full, await store.loadPath(full, type));
      } catch (error) {
        Log.error(`Layout ${bundle.name}/${path} lacks ${full}:`, error instanceof Error ? error.message : error);
      }
    }),
  );
  const layout = new Layout(tree, (ref) => found.get(ref.path) ?? null, `${bundle.name}/${path}`);
  layout.uses = [...found.values()];
  return layout;
});

function wholePicture(page: TextureAsset): SpriteFrame {
  const frame = new SpriteFrame(page.source, { x: 0, y: 0, width: page.source.width, height: page.source.height });
  frame.uses = [page];
  return frame;
}

function placeOf({ x, y, w, h, trim, border }: PackedPicture) {
  return {
    x,
    y,
    width: w,
    height: h,
    trim: trim && { x: trim[0], y: trim[1], width: trim[2], height: trim[3] },
    border: border && { left: border[0], top: border[1], right: border[2], bottom: border[3] },
  };
}

const withSuffix = (path: string, suffix: string): string => (path.endsWith(suffix) ? path : path + suffix);
