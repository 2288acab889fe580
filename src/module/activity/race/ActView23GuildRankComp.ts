import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { Contribution } from '#rules/activities/race';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView23GuildRankComp: ActView23GuildRankComp;
  }
}

/** A guild member and the metres flown. */
@RefClass
export class ActView23GuildRankComp extends ListItemRenderComponent<Contribution> {
  name_23() {
    return { string: this.data.name };
  }

  num_23() {
    return { string: `${this.data.num}米` };
  }
}
