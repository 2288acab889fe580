import { button, iconButton, layout } from '#component/kit';
import { listPanel } from '../common/list/rowElements';

export default layout(
  'activity/prefabs/views/ActView7010',
  listPanel('惊魂招募', [
    iconButton('btn_reward', '', { at: [-262, 0], size: [88, 88] }),
    button('btn_preview', '下轮预览', { at: [220, 0], size: [180, 66], skin: 'blue' }),
  ]),
);
