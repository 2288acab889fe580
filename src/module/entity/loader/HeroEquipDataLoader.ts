/*
 * Finds the row of a piece of equipment by its code and rank, and chooses the view that a tap
 * opens. A piece with `originData` gets its own detail view; otherwise the base class decides,
 * using `detailViewName`.
 */
import { EntityActionType } from '#component/item/entities';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import type { EquipUpsectionCostsLO } from '#config/tables/equip';
import { JumpMgr } from '#core/jump/JumpMgr';
import type { Rect } from '#engine/scene/BaseNode';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

/** A piece of equipment. Its name and look depend on its rank. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeEquip)
export class HeroEquipDataLoader extends BaseEntityDataLoader<EquipUpsectionCostsLO> {
  protected override findRow() {
    // Without `originData`, as for a reward, the piece counts as rank 0.
    return HeroEquipUtils.getEquipSectionCostCfg(this.code, this.originData?.sectionLevel ?? 0);
  }

  override showDetails(action: EntityActionType, posInfo?: Rect): void {
    const equip = this.originData;
    // Both conditions are needed: the view receives the piece itself, and a brief tap must still
    // reach the base class.
    if (equip && action === EntityActionType.Detial) JumpMgr.Ins.jumpTo('HeroEquipDetailView', { equip, posInfo });
    else super.showDetails(action, posInfo);
  }

  protected override get detailViewName(): string {
    return 'ItemDetailView';
  }
}
