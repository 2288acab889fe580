import { layout, listSheet, window } from '#component/kit';
import { professionFilter } from '../../formation/editor/professionFilter';
import { heroWithLife } from './heroCellElements';

export default layout(
  'canyon/prefabs/view/canyon_bag_view',
  window({ title: '武将库', size: [680, 960], color: 'leather', closeName: 'closeBtn' }, [
    { ...professionFilter(), at: [0, 376] },
    listSheet('content', {
      at: [0, -42],
      size: [612, 752],
      background: 'sheet',
      type: 'grid',
      gap: [20, 6],
      padding: [20, 14],
      item: heroWithLife('CanyonHeroBagViewItem', { touchEnable: true }),
    }),
  ]),
);
