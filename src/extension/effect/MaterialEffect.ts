/*
 * Changes how a subtree is drawn by making itself its node's `materialOverride` and having the
 * renderers update. `attach` does this even before the two materials have loaded; until then
 * `materialFor` returns null, and the override is set again when they arrive. `detach` passes the
 * node on to another enabled effect or clears the override, and `dispose` gives the materials up.
 * Subclasses only supply names and the choice for texts.
 */
import { assets } from '#engine/assets/AssetStore';
import { Material, type MaterialOverride } from '#engine/render/Material';
import { RenderComponent } from '#engine/render/RenderComponent';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';
import { Sprite } from '#engine/sprite/Sprite';
import { TextRenderer } from '#engine/text/TextRenderer';
import { BaseComponent } from '../component/BaseComponent';
import { ResourceManager } from '../resource/ResourceManager';
import { ResPathUtils } from '../resource/ResPathUtils';
import './materials';

/**
 * Draws its node and all nodes below it with other materials while it is enabled. This includes nodes that are added
 * later.
 */
export abstract class MaterialEffect extends BaseComponent implements MaterialOverride {
  protected abstract readonly effectName: string;
  protected abstract readonly materialNames: readonly [sprite: string, skeleton: string];
  /** Whether texts are drawn with the material for sprites. Otherwise texts stay unchanged. */
  protected readonly appliesToTexts: boolean = false;
  private materials: readonly Material[] = [];
  private loadId = 0;

  materialFor(renderer: RenderComponent): Material | null {
    const [sprite = null, skeleton = null] = this.materials;
    if (renderer instanceof SkeletonAnimation) return skeleton;
    return renderer instanceof Sprite || (this.appliesToTexts && renderer instanceof TextRenderer) ? sprite : null;
  }

  protected override attach(): void {
    // `loadId` isn't 0 during a load, so enabling the effect again doesn't start a second one.
    // After a failure it is 0, and the next enabling tries again.
    if (this.materials.length === 0 && !this.loadId) this.loadMaterials();
    this.setOverride(this);
  }

  protected override detach(): void {
    super.detach();
    // Another effect has taken over the node, and its override must stay.
    if (this.node.materialOverride !== this) return;
    // If several effects are still enabled, the last in component order wins, not the last one
    // enabled.
    const isEnabledEffect = (other: object) => other instanceof MaterialEffect && other.enabledInHierarchy;
    this.setOverride((this.node.components.findLast(isEnabledEffect) as MaterialEffect | undefined) ?? null);
  }

  protected override dispose(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    ResourceManager.sInstance.uncacheAsset(this.materials);
  }

  private setOverride(override: MaterialOverride | null): void {
    this.node.materialOverride = override;
    for (const renderer of this.node.getComponentsInChildren(RenderComponent)) renderer.updateMaterial();
  }

  private loadMaterials(): void {
    const paths = this.materialNames.map((name) => ResPathUtils.getMaterialPath(name));
    // Materials that are already loaded are applied at once, so that the original colours aren't visible for a moment.
    const loadedMaterials = paths.map((path) => assets.getPath(path, Material));
    if (loadedMaterials.every((material) => material !== null)) {
      this.setMaterials(loadedMaterials);
      return;
    }
    this.loadId = ResourceManager.sInstance.loadList(paths, Material, (error, materials) => {
      this.loadId = 0;
      if (materials) this.setMaterials(materials);
      else this.logError(`加载${this.effectName}材质失败`, error);
      // The effect may have been disabled or displaced during the load. Then the materials are
      // only kept for later.
      if (this.node.materialOverride === this) this.setOverride(this);
    });
  }

  private setMaterials(materials: readonly Material[]): void {
    ResourceManager.sInstance.cacheAsset(materials);
    this.materials = materials;
  }
}
