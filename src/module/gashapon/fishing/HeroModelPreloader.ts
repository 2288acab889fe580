import type { SkeletonData } from '#engine/skeleton/SkeletonData';
import { loadSkeleton } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';
import type { CatchResult } from '../catchResults';

/** Path of a hero's model; empty for a catch that isn't a hero. */
export const modelPathOf = ({
  isHero,
  loader,
}: Pick<CatchResult, 'isHero'> & { readonly loader: BaseEntityDataLoader }): string =>
  isHero ? ResPathUtils.getCharacterPath(loader.model) : '';

/** Preloads the models of a draw, so that the rod never pulls up an empty hook. */
export class HeroModelPreloader {
  private readonly cachedModels: SkeletonData[] = [];
  private readonly loadIds: number[] = [];
  /** Paths of the models that have loaded or failed. */
  private readonly finishedPaths = new Set(['']);

  /** Loads the models with these paths. Calls `onModelDone` after each model, even if the model has failed to load. */
  load(paths: Iterable<string>, onModelDone: () => void): void {
    for (const path of new Set(paths)) {
      if (this.finishedPaths.has(path)) continue;
      const onLoadEnd = (_: Error | null, model: SkeletonData | null) => {
        if (model) {
          ResourceManager.sInstance.cacheAsset(model);
          this.cachedModels.push(model);
        }
        this.finishedPaths.add(path);
        onModelDone();
      };
      this.loadIds.push(loadSkeleton(path, MODEL_QUALITY.HIGH, onLoadEnd));
    }
  }

  has(path: string): boolean {
    return this.finishedPaths.has(path);
  }

  release(): void {
    for (const loadId of this.loadIds.splice(0)) ResourceManager.sInstance.stopLoad(loadId);
    ResourceManager.sInstance.uncacheAsset(this.cachedModels.splice(0));
    this.finishedPaths.clear();
    this.finishedPaths.add('');
  }
}
