import { bottomTabs, cornerTitle, layout } from '#component/kit';
import { refreshWindow } from './refreshWindow';

export default layout(
  'shop/prefabs/view/ShopRefreshViewSkin',
  refreshWindow([bottomTabs('tabbar', 224), cornerTitle('黑市')]),
);
