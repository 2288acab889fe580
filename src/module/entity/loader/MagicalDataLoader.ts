import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import type { EntityActionType } from '#component/item/entities';
import { MagicalLO } from '#config/tables/magical';
import { JumpMgr } from '#core/jump/JumpMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import type { BaseItemType } from '#define/Quality';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeMagical)
export class MagicalDataLoader extends BaseEntityDataLoader<MagicalLO> {
  protected override findRow() {
    return MagicalLO.get(this.code);
  }

  override getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const { originData, starLevel } = this;
    const look = super.getItemRenderData(itemType);
    if (originData) look.level = this.level;
    if (starLevel) look.starInfo = { starLevel, gap: GeneralConfig.getHeroStarGapForBaseItem(starLevel) };
    return look;
  }

  override showDetails(action: EntityActionType): void {
    if (this.uuid && !this.playerId) JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: this.uuid });
    else super.showDetails(action);
  }

  protected override get detailView(): string {
    return 'HandBookMagicalDetailView';
  }
}
