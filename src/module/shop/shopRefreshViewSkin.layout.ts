import { cornerTitle, hangingTabs, layout } from '#component/kit';
import { refreshWindow } from './refreshWindow';

export default layout(
  'shop/prefabs/view/ShopRefreshViewSkin',
  refreshWindow([hangingTabs('tabbar', 224), cornerTitle('黑市')]),
);
