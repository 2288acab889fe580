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
  /** Text before the value, such as "+". */
  readonly valuePrefix?: string;
  /** Number of decimals, for values in percent. */
  readonly toFixed?: number;
  readonly showAttrIcon?: boolean;
  /** Whether the row has a background. Long lists set it for every other row. */
  readonly showBackgroung?: boolean;
}

/** Converts a list of attributes to the data for `HeroAttrItemComponent`. */
export const toHeroAttrs = (attrs: AttrList, valuePrefix?: string): HeroAttr[] =>
  attrs.map(([type, value]) => ({ type, value, valuePrefix }));

/** Icon, name and value of one attribute. */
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
