import { PropertyColorLO } from '#config/tables/item';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeMoney)
export class CurrencyDataLoader extends BaseEntityDataLoader<PropertyColorLO> {
  /** Kinds of experience stand in the same table, after the currencies. */
  protected override findRow() {
    return PropertyColorLO.store.find((row) => row.code === this.code);
  }

  protected override get missingRowText(): string {
    return `货币配置不存在 code: ${this.code}`;
  }
}
