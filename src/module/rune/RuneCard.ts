import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { RuneLO } from '#config/tables/magical';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { attrsOfRune } from './runeAttrs';

/** Base of the rows in which the player chooses a rune: picture, level and attributes. */
@RefClass
export abstract class RuneCard<D extends { readonly runeConfig: RuneLO }> extends ListItemRenderComponent<D> {
  runeIcon() {
    return { source: ResPathUtils.getShuzhiPath(this.data.runeConfig.icon) };
  }

  runeLevel() {
    return { string: HERO_RUNE_LEVEL[this.data.runeConfig.level] };
  }

  attrList() {
    return { dataProvider: attrsOfRune(this.data.runeConfig) };
  }
}
