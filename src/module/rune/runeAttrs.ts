import type { RuneLO } from '#config/tables/magical';
import { Json } from '#extension/collection/Json';
import type { HeroAttr } from '../common/widget/HeroAttrItemComponent';

/** What a rune gives, for rows of attributes. */
export const attrsOfRune = (rune: RuneLO | undefined): HeroAttr[] =>
  (Json.parseOnce(rune?.attr) ?? []).map(([type, value]) => ({
    type,
    value,
    valuePrefix: '+',
    showAttrIcon: false,
    toFixed: 2,
  }));
