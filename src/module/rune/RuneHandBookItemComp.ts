import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { RuneLO, RuneSuitLO } from '#config/tables/magical';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import { Json } from '#extension/collection/Json';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { attrsOfRune } from './runeAttrs';
import { RUNE_STYLES } from './runeStyles';
import { getSuitSkill } from './showSuit';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RuneHandBookItemComp: RuneHandBookItemComp;
  }
}

export type HandBookEntry =
  { readonly itemType: 0; readonly skillData: RuneSuitLO } | { readonly itemType: 1; readonly runeData: RuneLO };

/** Row of the handbook with a suit or a rune. */
@RefClass
export class RuneHandBookItemComp extends ListItemRenderComponent<HandBookEntry> {
  private get rune(): RuneLO | undefined {
    return this.data.itemType === 1 ? this.data.runeData : undefined;
  }

  private get suit(): RuneSuitLO | undefined {
    return this.data.itemType === 0 ? this.data.skillData : undefined;
  }

  itemName() {
    return { string: this.rune?.name ?? getSuitSkill(this.suit)?.name ?? '' };
  }

  runeGroup() {
    return { active: this.rune !== undefined };
  }

  suitGroup() {
    return { active: this.suit !== undefined };
  }

  runeIcon() {
    return { source: this.rune && ResPathUtils.getShuzhiPath(this.rune.icon) };
  }

  runeLevel() {
    return { string: HERO_RUNE_LEVEL[this.rune?.level ?? 0] ?? '' };
  }

  attrList() {
    return { dataProvider: attrsOfRune(this.rune) };
  }

  suitIcon() {
    return { source: this.requirement && RUNE_STYLES[this.requirement.type].filter };
  }

  suitPicture() {
    return { source: this.requirement && RUNE_STYLES[this.requirement.type].suit };
  }

  suitDesc() {
    return { string: getSuitSkill(this.suit)?.desc ?? '' };
  }

  suitNeed() {
    const { requirement, suit } = this;
    return {
      string: requirement
        ? `${requirement.num}枚${HERO_RUNE_LEVEL[suit!.level]}级以上${RUNE_STYLES[requirement.type].name}符文`
        : '',
    };
  }

  private get requirement() {
    const [type, num] = Json.parseOnce(this.suit?.suit)?.[0] ?? [];
    return type && num ? { type: type as keyof typeof RUNE_STYLES, num } : undefined;
  }
}
