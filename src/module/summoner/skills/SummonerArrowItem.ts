import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerArrowItem: SummonerArrowItem;
  }
}

/** Arrow between two skill slots. It is pale if no skill follows. */
@RefClass
export class SummonerArrowItem extends ListItemRenderComponent<boolean> {
  arrowImg() {
    return { opacity: this.data ? 255 : 110 };
  }
}
