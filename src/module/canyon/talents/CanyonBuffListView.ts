/*
 * Fills a scrolling list from the module's `buffList` and rebuilds it on each `BuffUpdate`, so the
 * panel stays current while it is open.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { CanyonEventType, CanyonModule } from '../CanyonModule';
import './CanyonBuffItem';

/** Lists the talents of this run, the newest first. */
@RefClass
export class CanyonBuffListView extends BasePanel {
  override readonly skinName = 'canyon/prefabs/view/canyon_buff_list_view';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(CanyonModule.Ins, CanyonEventType.BuffUpdate, this.updateView);
  }

  override updateView(): void {
    const talents = CanyonModule.Ins.buffList.map((info) => ({ info }));
    // `reverse` works in place, but on the new array from `map`, so the module's own order is
    // untouched.
    this.component('buff_list', ScrollerListComponent).dataProvider = talents.reverse();
  }
}
