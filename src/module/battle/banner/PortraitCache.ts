import type { SkeletonData } from '#engine/skeleton/SkeletonData';
import { type AssetSlot, preloadAsset } from '#extension/component/AssetSlot';
import { skeletonSourceOf } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const portraitSource = skeletonSourceOf(MODEL_QUALITY.HIGH);

/**
 * Loads high-quality characters for the portraits of the skill banner. Loading begins with the fight, so that the
 * portraits are ready for the first skill.
 */
export class PortraitCache {
  private readonly slotsByModel = new Map<string, AssetSlot<SkeletonData>>();

  /** Keeps the portraits of these models loaded, and releases all others. */
  keepOnly(models: ReadonlySet<string>): void {
    for (const [model, slot] of this.slotsByModel) {
      if (models.has(model)) continue;
      slot.clear();
      this.slotsByModel.delete(model);
    }
    for (const model of models) {
      if (!model || this.slotsByModel.has(model)) continue;
      this.slotsByModel.set(model, preloadAsset(portraitSource, ResPathUtils.getCharacterPath(model)));
    }
  }
}
