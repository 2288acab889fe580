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

/** A hero that somebody has, or one that there is. */
export type HeroVo = Pick<Hero, 'uuid' | 'code'>;

export interface HeroCard {
  readonly vo: HeroVo;
}

/** Fills the card of a hero. */
@RefClass
export class HeroDataComponent<D extends HeroCard = HeroCard> extends ListItemRenderComponent<D> {
  /** For a cell within the card. */
  vo() {
    return { data: this.data.vo };
  }

  /** Names are texts here. */
  heroNameImg() {
    return { string: '' };
  }

  /** The skill as it is from birth. */
  getZeroLevelSkillCodeByName(name: (typeof SKILL_CODE)[0 | 1 | 2 | 3 | 4]): number | undefined {
    return HeroLO.get(this.data.vo.code ?? 0)?.[name];
  }
}
