import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { shopEntriesOf } from './entriesOf';
import { currenciesOf } from './moneyOf';
import { ShopWindow } from './ShopWindow';

/** Shop of the mid-autumn festival, open only during an activity. */
@RefClass
export class MidAutumnStoreView extends ShopWindow {
  override skinName = 'shop/prefabs/view/MidAutumnStoreView';

  protected override showShop(): void {
    const entries = shopEntriesOf(this.shopType);
    this.component('list_items', ListView).dataProvider = entries;
    this.component('resourceBar', ResourseBarComponent).setData({ data: currenciesOf(entries) });
  }
}
