import { layout, scrollerList, window } from '#component/kit';
import { countLine, ticket, timeLine } from './rowParts';

export default layout(
  'activity/prefabs/views/ActListPanel',
  window({ title: '今日挑战', titleName: 'lb_title', size: [696, 640] }, [
    timeLine([0, 234]),
    countLine,
    scrollerList('list', { at: [0, -52], size: [652, 500], item: ticket(0.93), gap: 6 }),
  ]),
);
