/*
 * Renders one row of the attribute list in `HandBookMagicAttrDetailView`. The attribute's type
 * selects the icon and the name, and also the format of both bounds.
 */
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { MagicalPoolLO } from '#config/tables/magical';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';

/**
 * Adds the component's name to the engine's type map, so that typed lookups by this name compile.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HandBookMagicAttrComp: HandBookMagicAttrComp;
  }
}

/** A random attribute of a relic, with its minimum and maximum. */
@RefClass
export class HandBookMagicAttrComp extends BaseItemRenderComponent<MagicalPoolLO> {
  attrIcon: GameSprite | null = null;
  attrName: Label | null = null;
  attrValue: Label | null = null;

  override dataChanged(): void {
    const { type, min, max } = this.data;
    this.attrIcon!.source = GeneralConfig.getAttrIcon(type);
    this.attrName!.string = GeneralConfig.getAttrName(type);
    // If the bounds are formatted as "10" and "20", the text reads "10 (MAX20)".
    this.attrValue!.string =
      `${GeneralConfig.getAttrValueStr(type, min)} (MAX${GeneralConfig.getAttrValueStr(type, max)})`;
  }
}
