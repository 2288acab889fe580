import { RefClass } from '#engine/base/ClassUtils';
import { EAttrType_Battle_Enum as Attr } from '#proxy/BattleProto';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { heroModelPathOf } from '../../common/hero/heroDisplay';
import { AttributePanel } from '../../growth/AttributePanel';

export interface HeroAttrDetails {
  readonly hero: Hero;
}

/** Shows all attributes of a hero. */
@RefClass
export class HeroAttrDetailView extends AttributePanel<HeroAttrDetails> {
  override readonly skinName = 'hero/prefabs/heroAttrDetailView';

  override updateView({ hero }: HeroAttrDetails): void {
    const attrs = [...(hero.attr ?? [])].sort(([a], [b]) => a - b);
    this.component('heroDynamicModel', HeroDynamicModel).model = heroModelPathOf(hero);
    this.showAttributes(
      'basic',
      attrs.filter(([type]) => type <= Attr.Anger),
    );
    this.showAttributes(
      'special',
      attrs.filter(([type]) => type > Attr.Anger),
    );
  }
}
