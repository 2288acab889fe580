import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChampionBgItemComp: ChampionBgItemComp;
  }
}

/** What lies behind the towers: the land at their foot, and nothing but clouds above it. */
@RefClass
export class ChampionBgItemComp extends ListItemRenderComponent<{ readonly index: number }> {
  bottom() {
    return { active: this.data.index === 0 };
  }

  top() {
    return { active: this.data.index > 0 };
  }
}
