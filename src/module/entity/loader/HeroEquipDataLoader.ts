import { EquipUpsectionCostsLO } from '#config/tables/equip';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

/** A piece of equipment. It has another name and look in each section. */
@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeEquip)
export class HeroEquipDataLoader extends BaseEntityDataLoader<EquipUpsectionCostsLO> {
  protected override findRow() {
    const section = this.originData?.sectionLevel ?? 0;
    return EquipUpsectionCostsLO.store.find((row) => row.code === this.code && row.level === section);
  }

  protected override get detailView(): string {
    return this.originData ? 'HeroEquipDetailView' : 'ItemDetailView';
  }
}
