import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { RewardList } from '#config/schema/entities';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { splitIntoRows } from '../../common/reward/RewardRow';
import './CanyonMagicalListItem';

export type CanyonMagicalListViewVo = RewardList;

/** Seconds between the appearance of one relic and the next. */
const ITEM_INTERVAL = 0.16;
/** Seconds until the last relic is fully visible. */
const REVEAL_TIME = 1.8;

/** Shows the relics from the boxes of defeated bosses. */
@RefClass
export class CanyonMagicalListView extends BaseView<CanyonMagicalListViewVo> {
  override readonly skinName = 'canyon/prefabs/view/canyon_magical_list_view';
  override openSound = AudioConfig.Reward;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  override addEvents(): void {
    this.onTap('touch', this.close);
  }

  override updateView({ entites }: CanyonMagicalListViewVo): void {
    const items = entites.map(({ entity }, i) => ({ rewardInfo: entity, delay: ITEM_INTERVAL * i }));
    this.component('magical_list', ScrollerListComponent).dataProvider = splitIntoRows(items);
    this.node('block').active = true;
    this.runLater(ITEM_INTERVAL * items.length + REVEAL_TIME, () => {
      this.node('block').active = false;
    });
  }
}
