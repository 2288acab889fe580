import { label, layout, listSheet, TEXT_COLORS, window } from '#component/kit';
import { talentCell } from './talentElements';

export default layout(
  'canyon/prefabs/view/canyon_buff_list_view',
  window({ title: '天赋增益', size: [700, 980] }, [
    listSheet('buff_list', {
      at: [0, 18],
      size: [648, 834],
      background: 'sheet',
      type: 'grid',
      gap: [2, 4],
      padding: [2, 8],
      item: talentCell('talent'),
      empty: '还没有天赋，每守住三波就能学到一个',
    }),
    label('tip', '友情提示 该属性只在本次挑战生效，下次挑战重置', {
      at: [0, -430],
      size: [620, 40],
      style: { size: 22, color: TEXT_COLORS.soft },
    }),
  ]),
);
