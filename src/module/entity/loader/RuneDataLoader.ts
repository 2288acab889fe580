/*
 * Prepares a rune for display from its table row alone: the description is built from the
 * attributes, and the colour and the level badge follow from the row's level.
 */
import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { RuneLO } from '#config/tables/magical';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import type { BaseItemType } from '#define/Quality';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseEntityDataLoader, RegisterEntityLoader } from '../BaseEntityDataLoader';

@RegisterEntityLoader(EEntityType_Common_Enum.EEntityTypeRune)
export class RuneDataLoader extends BaseEntityDataLoader<RuneLO> {
  protected override findRow() {
    return RuneLO.get(this.code);
  }

  /** The attributes that the rune gives its hero. */
  override get desc(): string {
    const attributes = Json.parse(this.config.attr) ?? [];
    // Each entry of `attr` is a pair of attribute type and value, and becomes one part of the
    // text. If parsing gives nothing, the text has no parts.
    return attributes.map(([type, value]) => GeneralConfig.getAttrBonusStr(type, value)).join('，');
  }

  /** Level 1 has the colour of the green quality, and each further level the next colour. */
  override get color(): number {
    // Level 1 gives colour 2, and level 3 gives colour 4.
    return this.config.level + 1;
  }

  protected override get detailViewName(): string {
    return 'RuneDetailView';
  }

  override getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const renderData = super.getItemRenderData(itemType);
    // Goes into `runeLevel` and not into `level`, which heroes and magicals use.
    renderData.runeLevel = this.config.level;
    return renderData;
  }
}
