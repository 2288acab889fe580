import { ListView } from '#component/list/ListView';
import { RefClass } from '#engine/base/ClassUtils';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { currenciesOf } from './currenciesOf';
import { ShopWindow } from './ShopWindow';
import { shopEntriesOf } from './shopEntriesOf';

/** Shop of the mid-autumn festival, open only during an activity. */
@RefClass
export class MidAutumnStoreView extends ShopWindow {
  override readonly skinName = 'shop/prefabs/view/MidAutumnStoreView';

  protected override showShop(): void {
    const entries = shopEntriesOf(this.shopType);
    this.component('list_items', ListView).dataProvider = entries;
    this.component('resourceBar', ResourseBarComponent).setData({ data: currenciesOf(entries) });
  }
}
