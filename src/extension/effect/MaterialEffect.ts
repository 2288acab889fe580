import { assets } from '#engine/assets/AssetStore';
import { Material } from '#engine/render/Material';
import type { RenderComponent } from '#engine/render/RenderComponent';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';
import { Sprite } from '#engine/sprite/Sprite';
import { TextRenderer } from '#engine/text/TextRenderer';
import { BaseComponent } from '../component/BaseComponent';
import { ResourceManager } from '../resource/ResourceManager';
import { ResPathUtils } from '../resource/ResPathUtils';
import './materials';

/** Draws its node and all below it with other materials while it is on. */
export abstract class MaterialEffect extends BaseComponent {
  protected abstract readonly title: string;
  protected abstract readonly materialNames: readonly [sprite: string, skeleton: string];
  /** Whether texts change like sprites, or stay as they are. */
  protected readonly isForTexts: boolean = false;
  private materials: readonly Material[] = [];
  private readonly changed: RenderComponent[] = [];
  private loadId = 0;

  /** Takes in what has come to the branch since. */
  refresh(): void {
    if (!this.enabledInHierarchy || this.materials.length === 0) return;
    this.restore();
    const [sprite, skeleton] = this.materials;
    const { node } = this;
    for (const part of node.getComponentsInChildren(SkeletonAnimation)) this.change(part, skeleton);
    for (const part of node.getComponentsInChildren(Sprite)) this.change(part, sprite);
    if (this.isForTexts) for (const part of node.getComponentsInChildren(TextRenderer)) this.change(part, sprite);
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
    // What is there already counts in this frame, so that nothing is seen in its own colours first.
    const ready = paths.map((path) => assets.getPath(path, Material));
    if (ready.every((material) => material !== null)) {
      this.take(ready);
      return;
    }
    this.loadId = ResourceManager.sInstance.loadList(paths, Material, (error, materials) => {
      this.loadId = 0;
      if (materials) this.take(materials);
      else this.logError(`加载${this.title}材质失败`, error);
      this.refresh();
    });
  }

  private take(materials: readonly Material[]): void {
    ResourceManager.sInstance.cacheAsset(materials);
    this.materials = materials;
  }

  private change(part: RenderComponent, material: Material): void {
    part.material = material;
    this.changed.push(part);
  }

  private restore(): void {
    // Another effect may have taken some of them over.
    for (const part of this.changed) if (this.materials.includes(part.material)) part.material = Material.normal;
    this.changed.length = 0;
  }
}
