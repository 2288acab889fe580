import { Asset } from '../assets/Asset';
import { assets } from '../assets/AssetStore';
import { TextureAsset } from '../assets/basicAssets';
import { RefClass } from '../base/ClassUtils';
import { Texture } from '../render/pixi';
import type { Skin } from './draw/attachments';
import { FrameCache } from './draw/FrameCache';
import { SkeletonAppearance } from './draw/SkeletonAppearance';
import { SkeletonDrawer } from './draw/SkeletonDrawer';
import type { Animation } from './pose/Animation';
import type { Bone } from './pose/rig';
import { Atlas } from './read/Atlas';
import { readSkeleton } from './read/readSkeleton';
import type { Skeleton } from './Skeleton';

/** Data shared by all characters with the same skeleton: bones, slots, pictures and animations. */
@RefClass
export class SkeletonData extends Asset {
  readonly skeleton: Skeleton;
  /** One texture for each page of the atlas. */
  readonly textures: readonly Texture[];
  readonly drawer: SkeletonDrawer;
  private readonly frameCaches = new Map<Skin | null, Map<Animation, FrameCache>>();

  /**
   * Throws an error if the files are invalid. A skeleton that has been created can always be drawn.
   * @param name Name of the skeleton in error messages.
   * @param pages Pages of the atlas, in the order of the atlas file.
   */
  constructor(
    readonly name: string,
    json: unknown,
    atlas: Atlas,
    pages: readonly TextureAsset[],
  ) {
    super();
    this.skeleton = readSkeleton(name, json, atlas);
    if (pages.length !== atlas.pages.length) throw new Error(`skeleton ${name} lacks pages of its atlas`);
    this.drawer = new SkeletonDrawer(this.skeleton);
    this.textures = pages.map(({ source }) => new Texture({ source }));
    this.dependencies = pages;
  }

  get bones(): readonly Bone[] {
    return this.skeleton.bones;
  }

  get skins(): readonly Skin[] {
    return this.skeleton.skins;
  }

  get animations(): ReadonlyMap<string, Animation> {
    return this.skeleton.animations;
  }

  findSkin(name: string): Skin | null {
    return this.skins.find((skin) => skin.name === name) ?? null;
  }

  /**
   * Returns the shared frames of an animation, for characters that have this skin and no slot settings of their own.
   */
  frameCacheFor(animation: Animation, skin: Skin | null): FrameCache {
    let skinCaches = this.frameCaches.get(skin);
    if (!skinCaches) {
      skinCaches = new Map();
      this.frameCaches.set(skin, skinCaches);
    }
    let cache = skinCaches.get(animation);
    if (!cache) {
      cache = new FrameCache(animation, new SkeletonAppearance(this.skeleton, skin), this.drawer);
      skinCaches.set(animation, cache);
    }
    return cache;
  }

  override release(): void {
    for (const texture of this.textures) texture.destroy();
  }
}

/**
 * `path` is the path of the JSON file and the atlas without their extensions. The atlas pages are in the same folder.
 */
assets.register(SkeletonData, async (bundle, path, store) => {
  const [json, text] = await Promise.all([bundle.json(`${path}.json`), bundle.text(`${path}.atlas`)]);
  const atlas = new Atlas(path, text);
  const folder = path.slice(0, path.lastIndexOf('/') + 1);
  const pages = atlas.pages.map(({ name }) => store.load(bundle.name, folder + name, TextureAsset));
  return new SkeletonData(path, json, atlas, await Promise.all(pages));
});
