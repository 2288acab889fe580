import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { ServerGroup } from '#core/agent/servers';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LoginAreaItem: LoginAreaItem;
  }
}

export interface AreaEntry {
  group: ServerGroup;
  isSelect: boolean;
}

/** List row of a group of servers. */
@RefClass
export class LoginAreaItem extends ListItemRenderComponent<AreaEntry> {
  lb_area() {
    return { string: this.data.group.name };
  }

  chosen() {
    return { active: this.data.isSelect };
  }
}
