import type { AttrList } from '#config/tables/attribute';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';

declare module '#engine/layout/Parts' {
  interface Parts {
    HeroAttrItemComponent: HeroAttrItemComponent;
  }
}

export interface HeroAttr {
  readonly type: number;
  readonly value: number;
  /** Such as "+". */
  readonly valuePrefix?: string;
  /** Decimals of shares. */
  readonly toFixed?: number;
  /** Large values in their short form. */
  readonly isShort?: boolean;
  readonly showAttrIcon?: boolean;
  /** For every other row of a long list. */
  readonly showBackgroung?: boolean;
}

/** One attribute: its icon, its name and its value. */
/** A list of a table, for rows of this kind. */
export const heroAttrs = (attrs: AttrList, valuePrefix?: string): HeroAttr[] =>
  attrs.map(([type, value]) => ({ type, value, valuePrefix }));

@RefClass
export class HeroAttrItemComponent extends BaseItemRenderComponent<HeroAttr | null> {
  attrName: Label | null = null;
  attrValue: Label | null = null;
  iconSprite: GameSprite | null = null;
  backgroung: GameSprite | null = null;

  override dataChanged(): void {
    const { data, attrName, attrValue, iconSprite, backgroung } = this;
    if (!data) return;
    const { type, value, valuePrefix = '', toFixed, isShort, showAttrIcon = true, showBackgroung = true } = data;
    if (attrName) attrName.string = GeneralConfig.getAttrName(type);
    if (attrValue) {
      const text = isShort
        ? NumberFormatUtils.formatNumStyle1(GeneralConfig.getAttrValue(type, value)) + GeneralConfig.getAttrSuffix(type)
        : GeneralConfig.getAttrValueStr(type, value, toFixed);
      attrValue.string = valuePrefix + text;
    }
    if (iconSprite) {
      iconSprite.node.active = showAttrIcon;
      iconSprite.source = GeneralConfig.getAttrIcon(type);
    }
    if (backgroung) backgroung.enabled = showBackgroung;
  }
}
