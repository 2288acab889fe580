import { PropertyColorLO } from '#config/tables/item';
import { WayLO } from '#config/tables/module';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeMoney)
export class CurrencyDataLoader extends BaseEntityDataLoader<PropertyColorLO> {
  /** Returns the first row with this code, because later rows with the same code are kinds of experience. */
  protected override findRow() {
    return PropertyColorLO.store.find((row) => row.code === this.code);
  }

  override get sources(): readonly WayLO[] {
    const modules = Json.parse(this.config.modules) ?? [];
    return WayLO.store.getValues().filter(({ moduleId }) => modules.includes(moduleId));
  }

  protected override get missingRowText(): string {
    return `货币配置不存在 code: ${this.code}`;
  }
}
