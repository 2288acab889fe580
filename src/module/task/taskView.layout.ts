import {
  cornerTitle,
  everywhere,
  hangingTabs,
  iconButton,
  layout,
  node,
  part,
  pinned,
  screen,
  sprite,
} from '#component/kit';
import { ui } from './pages/pageParts';

export default layout(
  'task/prefabs/view/taskView',
  screen([
    pinned(sprite('background', ui('desk'), { size: [720, 1280] }), everywhere),
    pinned(node('gp_content', { size: [720, 1280], parts: [part('ViewStackComponent')] }), everywhere),
    hangingTabs('bottomTabbar', 224),
    cornerTitle('任务'),
    pinned(iconButton('backBtn', 'btn/close'), { top: 10, right: 10, isSafe: true }),
  ]),
);
