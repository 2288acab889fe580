import type { SkeletonData } from '#engine/skeleton/SkeletonData';
import { loadSkeleton } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import type { Caught } from '../catches';

/** The path of a hero's model; '' for what is no hero. */
export const modelOf = ({
  isHero,
  loader,
}: Pick<Caught, 'isHero'> & { readonly loader: BaseEntityDataLoader }): string =>
  isHero ? ResPathUtils.getCharacterPath(loader.model) : '';

/** Fetches those who hang on the hook, so that nobody hauls up an empty one. */
export class ModelsAhead {
  private readonly held: SkeletonData[] = [];
  private readonly loads: number[] = [];
  /** Those who are here, and those who can't come. */
  private readonly known = new Set(['']);

  /** `onCome` follows for each of them, also when its model can't be had. */
  load(paths: Iterable<string>, onCome: () => void): void {
    for (const path of new Set(paths)) {
      if (this.known.has(path)) continue;
      const done = (_: Error | null, model: SkeletonData | null) => {
        if (model) {
          ResourceManager.sInstance.cacheAsset(model);
          this.held.push(model);
        }
        this.known.add(path);
        onCome();
      };
      this.loads.push(loadSkeleton(path, MODEL_QUALITY.HIGH, done));
    }
  }

  has(path: string): boolean {
    return this.known.has(path);
  }

  release(): void {
    for (const load of this.loads.splice(0)) ResourceManager.sInstance.stopLoad(load);
    ResourceManager.sInstance.uncacheAsset(this.held.splice(0));
    this.known.clear();
    this.known.add('');
  }
}
