import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { RefClass } from '#engine/base/ClassUtils';
import type { Buyer } from '#rules/activities/groupBuying';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView342PlayerHeadComponent: ActView342PlayerHeadComponent;
  }
}

/** Avatar of a player who has bought. */
@RefClass
export class ActView342PlayerHeadComponent extends ListItemRenderComponent<{ readonly baseInfo: Buyer }> {
  head() {
    return { source: getAvatarSource(this.data.baseInfo.avatar) };
  }
}
