import { Material } from '#engine/render/Material';
import type { RenderComponent } from '#engine/render/RenderComponent';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';
import { Sprite } from '#engine/sprite/Sprite';
import { BaseComponent } from '../component/BaseComponent';
import { ResourceManager } from '../resource/ResourceManager';
import { ResPathUtils } from '../resource/ResPathUtils';
import './materials';

/** Draws the sprites and skeletons of its node, and of all below it, with another material while it is on. */
export abstract class MaterialEffect extends BaseComponent {
  protected abstract readonly title: string;
  protected abstract readonly materialNames: readonly [sprite: string, skeleton: string];
  private materials: readonly Material[] = [];
  private changed: RenderComponent[] = [];
  private loadId = 0;

  /** Takes in what has come to the branch since. */
  refresh(): void {
    if (!this.enabledInHierarchy || this.materials.length === 0) return;
    this.restore();
    const [sprite, skeleton] = this.materials;
    this.changed = [
      ...this.node.getComponentsInChildren(Sprite),
      ...this.node.getComponentsInChildren(SkeletonAnimation),
    ];
    for (const part of this.changed) part.material = part instanceof Sprite ? sprite : skeleton;
  }

  protected override attach(): void {
    if (this.materials.length === 0 && !this.loadId) this.load();
    this.refresh();
  }

  protected override detach(): void {
    super.detach();
    this.restore();
  }

  protected override dispose(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    ResourceManager.sInstance.uncacheAsset(this.materials);
  }

  private load(): void {
    const paths = this.materialNames.map((name) => ResPathUtils.getMaterialPath(name));
    this.loadId = ResourceManager.sInstance.loadList(paths, Material, (error, materials) => {
      this.loadId = 0;
      if (!materials) {
        this.logError(`加载${this.title}材质失败`, error);
        return;
      }
      ResourceManager.sInstance.cacheAsset(materials);
      this.materials = materials;
      this.refresh();
    });
  }

  private restore(): void {
    // Another effect may have taken some of them over.
    for (const part of this.changed) if (this.materials.includes(part.material)) part.material = Material.normal;
    this.changed = [];
  }
}
