import type { AttrList } from '#config/tables/attribute';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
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
  readonly showAttrIcon?: boolean;
  /** For every other row of a long list. */
  readonly showBackgroung?: boolean;
}

/** A list of a table, for rows of this kind. */
export const heroAttrs = (attrs: AttrList, valuePrefix?: string): HeroAttr[] =>
  attrs.map(([type, value]) => ({ type, value, valuePrefix }));

/** One attribute: its icon, its name and its value. */
@RefClass
export class HeroAttrItemComponent extends BaseItemRenderComponent<HeroAttr | null> {
  attrName: Label | null = null;
  attrValue: Label | null = null;
  iconSprite: GameSprite | null = null;
  backgroung: GameSprite | null = null;

  override dataChanged(): void {
    const { data, attrName, attrValue, iconSprite, backgroung } = this;
    if (!data) return;
    const { type, value, valuePrefix = '', toFixed, showAttrIcon = true, showBackgroung = true } = data;
    if (attrName) attrName.string = GeneralConfig.getAttrName(type);
    if (attrValue) attrValue.string = valuePrefix + GeneralConfig.getAttrShortStr(type, value, toFixed);
    if (iconSprite) {
      iconSprite.node.active = showAttrIcon;
      iconSprite.source = GeneralConfig.getAttrIcon(type);
    }
    if (backgroung) backgroung.enabled = showBackgroung;
  }
}
