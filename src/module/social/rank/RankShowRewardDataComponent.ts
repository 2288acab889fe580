import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { ShowRewardRow } from './RankConfig';
import { rowBackground, showRewards } from './RankRewardDataComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    RankShowRewardDataComponent: RankShowRewardDataComponent;
  }
}

/** List row with a goal and its rewards. */
@RefClass
export class RankShowRewardDataComponent extends ListItemRenderComponent<ShowRewardRow> {
  img_bg() {
    const { isReceive } = this.data;
    return {
      source: isReceive ? ResPathUtils.getCommonTexturePath('panel/card_read') : rowBackground(BACKGROUND_INDEX),
    };
  }

  lb_rank() {
    return { string: String(this.index + 1) };
  }

  lb_desc() {
    return { string: this.data.targetDesc };
  }

  override onUpdateComponentDone(): void {
    showRewards(this.node.find('rewards')!.getComponent(ScrollerListComponent)!, this.data.rewards);
  }
}

/** Index of the background used for all ranks after the top three. */
const BACKGROUND_INDEX = 3;
