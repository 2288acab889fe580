import { layout } from '#component/kit';
import { refreshWindow } from './refreshWindow';

export default layout('shop/prefabs/view/ShopRefreshPanelSkin', refreshWindow([]));
