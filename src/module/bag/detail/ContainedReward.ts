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

/** List row that shows one of the things in a box. */
@RefClass
export class ContainedReward extends ListItemRenderComponent<EntityRecord> {
  contained(): BoundValues {
    return { data: this.data };
  }

  lb_contained(): BoundValues {
    return { string: EntityDataLoader.Ins.getDataLoader(this.data)?.name ?? '' };
  }
}
