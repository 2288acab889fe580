/*
 * Lays out the loading view as a 720 by 1280 root holding scenery, the health notice and the
 * loading bar.
 */
import { everywhere, pinned } from '#component/kit/basics';
import { layout, node } from '#engine/layout/kit';
import { healthNotice, loadingBar, morning } from './scene';

export default layout(
  'login/prefabs/view/login/loadingView',
  pinned(node('root', { size: [720, 1280] }, [...morning(), healthNotice(), loadingBar(520)]), everywhere),
);
