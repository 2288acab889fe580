import type { SkeletonData } from '#engine/skeleton/SkeletonData';
import { type AssetSlot, preloadAsset } from '#extension/component/AssetSlot';
import { skeletonSourceOf } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const portraitSource = skeletonSourceOf(MODEL_QUALITY.HIGH);

/** Characters in portrait quality. They are loaded when a fight begins, long before the first skill is announced. */
export class Portraits {
  private readonly slots = new Map<string, AssetSlot<SkeletonData>>();

  /** Keeps the portraits of these models loaded, and releases all others. */
  keep(models: ReadonlySet<string>): void {
    for (const [model, slot] of this.slots) {
      if (models.has(model)) continue;
      slot.clear();
      this.slots.delete(model);
    }
    for (const model of models) {
      if (!model || this.slots.has(model)) continue;
      this.slots.set(model, preloadAsset(portraitSource, ResPathUtils.getCharacterPath(model)));
    }
  }
}
