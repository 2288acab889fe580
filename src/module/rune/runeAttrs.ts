import type { HeroAttr } from '#component/widget/HeroAttrItemComponent';
import type { RuneLO } from '#config/tables/magical';
import { Json } from '#extension/collection/Json';

/** Returns a rune's attributes for the rows of an attribute list. */
export const attrsOfRune = (rune: RuneLO | undefined): HeroAttr[] =>
  (Json.parseOnce(rune?.attr) ?? []).map(([type, value]) => ({
    type,
    value,
    valuePrefix: '+',
    showAttrIcon: false,
    toFixed: 2,
  }));
