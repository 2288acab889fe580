import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { RuneLO } from '#config/tables/magical';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { attrsOfRune } from './runeAttrs';

/** The row of a list from which the player chooses a rune: its stone, and what it gives. */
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
