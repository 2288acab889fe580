import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { WayLO, WayType } from '#config/tables/module';
import { HeroArtifactLO } from '#config/tables/toy';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BaseItemType } from '#define/Quality';
import { EEntityType_Common_Enum, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';
import { entityStores } from '../entityStores';

/** A toy that heroes carry. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeHeroArtifact)
export class HeroArtifactDataLoader extends BaseEntityDataLoader<HeroArtifactLO> {
  protected override findRow() {
    return HeroArtifactLO.get(this.code);
  }

  override get hasQualityBadge(): boolean {
    return true;
  }

  /**
   * Name of the view that presents the toy. Empty unless the toy is the first of its kind, because one draw may bring
   * ten toys.
   */
  override get introductionView(): string {
    return entityStores.get(this.type)?.isNewKind?.(this.code) ? 'toyGetView' : '';
  }

  /** All toys come from the toy machine. */
  override get sources(): readonly WayLO[] {
    return WayLO.store.getValues().filter(({ type, moduleId }) => type === WayType.Get && moduleId === Module.ToyMaker);
  }

  override getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const renderData = super.getItemRenderData(itemType);
    renderData.starPos = itemType === BaseItemType.Plus ? { x: -65, y: -54, z: 0 } : { x: -50, y: -40, z: 0 };
    if (this.originData) renderData.num = this.originData.num ?? 1;
    const starLevel = this.config.sectionLevel;
    renderData.starInfo = { starLevel, gap: GeneralConfig.getHeroStarGapForBaseItem(starLevel) };
    return renderData;
  }

  protected override get detailViewName(): string {
    return 'ToyDetailView';
  }

  protected override get detailData(): object {
    return { toyInfo: this.originData };
  }
}
