import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { EntityRecord } from '#config/schema/entities';
import { RefClass } from '#engine/base/ClassUtils';
import { EntityDataLoader } from '../../entity/EntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ActView340RewardPanelComponent: ActView340RewardPanelComponent;
  }
}

export interface FoundTreasure {
  readonly entity: EntityRecord;
  readonly num: number;
  readonly max: number;
}

/** A treasure, and how often it was found. */
@RefClass
export class ActView340RewardPanelComponent extends ListItemRenderComponent<FoundTreasure> {
  base_item() {
    return { data: this.data.entity };
  }

  lb_name() {
    return { string: EntityDataLoader.Ins.getDataLoader(this.data.entity)?.name ?? '' };
  }

  lb_count() {
    return { string: `${this.data.num}/${this.data.max}` };
  }
}
