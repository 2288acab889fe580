import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { HeroLO } from '#config/tables/hero';
import type { SKILL_CODE } from '#define/Hero';
import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroDataComponent: HeroDataComponent;
  }
}

/** A hero. It has a `uuid` if a player owns it. */
export type HeroVo = Pick<Hero, 'uuid' | 'code'>;

export interface HeroCard {
  readonly vo: HeroVo;
}

/** Renders the card of a hero. */
@RefClass
export class HeroDataComponent<D extends HeroCard = HeroCard> extends ListItemRenderComponent<D> {
  /** Data for the card's node `vo`, which shows the hero. */
  vo() {
    return { data: this.data.vo };
  }

  /** Empty, because cards show names as text, not as a picture. */
  heroNameImg() {
    return { string: '' };
  }

  /** Returns the code of the hero's original skill, without any upgrade. */
  getZeroLevelSkillCodeByName(name: (typeof SKILL_CODE)[0 | 1 | 2 | 3 | 4]): number | undefined {
    return HeroLO.get(this.data.vo.code ?? 0)?.[name];
  }
}
