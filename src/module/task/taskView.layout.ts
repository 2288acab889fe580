import {
  component,
  cornerTitle,
  fillParent,
  hangingTabs,
  iconButton,
  layout,
  node,
  pinned,
  screen,
  sprite,
} from '#component/kit';
import { ui } from './pages/pageElements';

export default layout(
  'task/prefabs/view/taskView',
  screen([
    pinned(sprite('background', ui('desk'), { size: [720, 1280] }), fillParent),
    pinned(node('gp_content', { size: [720, 1280], components: [component('ViewStackComponent')] }), fillParent),
    hangingTabs('bottomTabbar', 224),
    cornerTitle('任务'),
    pinned(iconButton('backBtn', 'btn/close'), { top: 10, right: 10, isInSafeArea: true }),
  ]),
);
