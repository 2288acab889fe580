import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ContainedReward: ContainedReward;
  }
}

/** List row of a thing in a box, with its name. */
@RefClass
export class ContainedReward extends ListItemRenderComponent<EntityRecord> {
  contained(): BoundValues {
    return { data: this.data };
  }

  lb_contained(): BoundValues {
    return { string: EntityDataLoader.Ins.getDataLoader(this.data)?.name ?? '' };
  }
}
