import type { SkeletonData } from '#engine/skeleton/SkeletonData';
import { loadSkeleton } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import type { Caught } from '../catches';

/** Path of a hero's model; empty for a catch that isn't a hero. */
export const modelOf = ({
  isHero,
  loader,
}: Pick<Caught, 'isHero'> & { readonly loader: BaseEntityDataLoader }): string =>
  isHero ? ResPathUtils.getCharacterPath(loader.model) : '';

/** Preloads the models of a draw, so that the rod never pulls up an empty hook. */
export class HeroModelPreloader {
  private readonly held: SkeletonData[] = [];
  private readonly loads: number[] = [];
  /** Paths of the models that have loaded or failed. */
  private readonly known = new Set(['']);

  /** `onModelDone` is called after each model, even if it has failed to load. */
  load(paths: Iterable<string>, onModelDone: () => void): void {
    for (const path of new Set(paths)) {
      if (this.known.has(path)) continue;
      const onLoadEnd = (_: Error | null, model: SkeletonData | null) => {
        if (model) {
          ResourceManager.sInstance.cacheAsset(model);
          this.held.push(model);
        }
        this.known.add(path);
        onModelDone();
      };
      this.loads.push(loadSkeleton(path, MODEL_QUALITY.HIGH, onLoadEnd));
    }
  }

  has(path: string): boolean {
    return this.known.has(path);
  }

  release(): void {
    for (const loadId of this.loads.splice(0)) ResourceManager.sInstance.stopLoad(loadId);
    ResourceManager.sInstance.uncacheAsset(this.held.splice(0));
    this.known.clear();
    this.known.add('');
  }
}
