import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { entriesOf } from './entriesOf';
import { moneyOf } from './moneyOf';
import { ShopWindow } from './ShopWindow';

/** Shop of the mid-autumn festival, open only during an activity. */
@RefClass
export class MidAutumnStoreView extends ShopWindow {
  override skinName = 'shop/prefabs/view/MidAutumnStoreView';

  protected override showShop(): void {
    const entries = entriesOf(this.shopType);
    this.component('list_items', ListView).dataProvider = entries;
    this.component('resourceBar', ResourseBarComponent).setData({ data: moneyOf(entries) });
  }
}
