import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { HeroArtifactLO } from '#config/tables/toy';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { BaseItemType } from '#define/Quality';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

/** A toy that heroes carry. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeHeroArtifact)
export class HeroArtifactDataLoader extends BaseEntityDataLoader<HeroArtifactLO> {
  protected override findRow() {
    return HeroArtifactLO.get(this.code);
  }

  override get hasBadge(): boolean {
    return true;
  }

  override get greetingView(): string {
    return 'toyGetView';
  }

  override getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const look = super.getItemRenderData(itemType);
    look.starPos = itemType === BaseItemType.Plus ? { x: -65, y: -54, z: 0 } : { x: -50, y: -40, z: 0 };
    if (this.originData) look.num = this.originData.num;
    const starLevel = this.config.sectionLevel;
    look.starInfo = { starLevel, gap: GeneralConfig.getHeroStarGapForBaseItem(starLevel) };
    return look;
  }

  protected override get detailView(): string {
    return this.originData ? 'ToyDetailView' : 'ItemDetailView';
  }
}
