/*
 * Shows the talents passed in as a list, in the order given, until the player confirms; it reads
 * nothing from the canyon module.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { CanyonBuff_Canyon_S2C as CanyonBuff } from '#proxy/CanyonProto';
import './CanyonBuffItem';

/** Shows talents that the player received all at once. */
@RefClass
export class CanyonBuffRewardView extends BaseView<Iterable<CanyonBuff> | undefined> {
  override readonly skinName = 'canyon/prefabs/view/canyon_buff_reward_view';
  override openSound = AudioConfig.Reward;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  override addEvents(): void {
    this.onTap('comfirm_btn', this.close);
  }

  /**
   * Opened without data, the view shows an empty list. `Array.from` accepts any iterable, not just
   * arrays, and wraps each talent for `CanyonBuffItem`.
   */
  override updateView(buffs: Iterable<CanyonBuff> = []): void {
    this.component('buff_list', ScrollerListComponent).dataProvider = Array.from(buffs, (info) => ({ info }));
  }
}
