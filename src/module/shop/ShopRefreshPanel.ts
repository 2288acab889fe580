import { RefClass } from '#engine/base/ClassUtils';
import { ShopRefreshView } from './ShopRefreshView';

/** The same for a shop that stands alone. */
@RefClass
export class ShopRefreshPanel extends ShopRefreshView {
  override skinName = 'shop/prefabs/view/ShopRefreshPanelSkin';

  protected override initTabbar(): void {}
}
