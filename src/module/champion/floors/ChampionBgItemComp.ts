import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChampionBgItemComp: ChampionBgItemComp;
  }
}

/** Background tile behind the towers: landscape at the foot, clouds above. */
@RefClass
export class ChampionBgItemComp extends ListItemRenderComponent<{ readonly index: number }> {
  bottom() {
    return { active: this.data.index === 0 };
  }

  top() {
    return { active: this.data.index > 0 };
  }
}
