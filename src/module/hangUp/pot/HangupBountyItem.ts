import type { BoundValues } from '#component/list/binding';
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import type { HangUpLO } from '#config/tables/stage';
import { RefClass } from '#engine/base/ClassUtils';
import { bossOf, listStageRewards } from './bosses';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HangupBountyItem: HangupBountyItem;
  }
}

/** Maximum number of rewards in a row. Only the best rewards are shown. */
const MAX_REWARDS = 6;

/** One of the later bosses of the campaign, with the rewards for beating it. */
@RefClass
export class HangupBountyItem extends ListItemRenderComponent<HangUpLO> {
  boss(): BoundValues {
    return { data: { type: 4, code: bossOf(this.data).code } };
  }

  lb_stage(): BoundValues {
    return { string: `第${this.data.id}关 ${bossOf(this.data).name}` };
  }

  bounty(): BoundValues {
    return { dataProvider: listStageRewards(this.data).slice(0, MAX_REWARDS) };
  }
}
