/*
 * Prepares a magical for display and chooses the view that a tap opens. Level and stars are added
 * to the render data of the base class only where they say something. The player's own piece opens
 * its own panel, and the rest goes through the base class with `detailViewName`.
 */
import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { EntityActionType } from '#component/item/entities';
import { MagicalLO } from '#config/tables/magical';
import { JumpMgr } from '#core/jump/JumpMgr';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import type { BaseItemType } from '#define/Quality';
import type { Rect } from '#engine/scene/BaseNode';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeMagical)
export class MagicalDataLoader extends BaseEntityDataLoader<MagicalLO> {
  protected override findRow() {
    return MagicalLO.get(this.code);
  }

  override get hasQualityBadge(): boolean {
    return true;
  }

  override getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const { level, starLevel } = this;
    const renderData = super.getItemRenderData(itemType);
    // Level 1 isn't shown.
    if (level > 1) renderData.level = level;
    // With 0 stars, `starInfo` stays as the base class left it.
    if (starLevel) renderData.starInfo = { starLevel, gap: GeneralConfig.getHeroStarGapForBaseItem(starLevel) };
    return renderData;
  }

  override showDetails(action: EntityActionType, openerRect?: Rect): void {
    // The piece is the player's own if it has an ID but no `playerId`. A brief tap on it still
    // goes to the base class.
    const isOwn = this.uuid && !this.playerId && action === EntityActionType.Detial;
    if (isOwn) JumpMgr.Ins.jumpTo('MagicalDetailPanel', { myMagicalUuid: this.uuid, showGoWearBtn: true });
    else super.showDetails(action, openerRect);
  }

  protected override get detailViewName(): string {
    return 'HandBookMagicalDetailView';
  }
}
