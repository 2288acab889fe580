/*
 * Finds the row of a kind of experience; type and code must both match, because currencies in the
 * same table can have equal codes.
 */
import { PropertyColorLO } from '#config/tables/item';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeExp)
export class ExpDataLoader extends BaseEntityDataLoader<PropertyColorLO> {
  protected override findRow() {
    return PropertyColorLO.store.find((row) => row.type === this.type && row.code === this.code);
  }
}
