import { layout, node, scrollerList, sprite } from '#component/kit';
import { ROW_SIZE, rankRow, seat } from './rankElements';

export default layout(
  'rank/prefabs/view/commonRankSubView',
  node('root', { size: [636, 1040] }, [
    seat(1, 'sofa', [0, 124], { size: 318, feetY: 62, scale: 0.5, plateY: -60 }),
    seat(2, 'armchair', [-214, 94], { size: 228, feetY: 44, scale: 0.4, plateY: -54 }),
    seat(3, 'basket', [214, 94], { size: 138, feetY: 36, scale: 0.4, plateY: -54 }),
    sprite('rug', 'rank/ui/rank/rug', { at: [0, -237] }),
    scrollerList('content', {
      at: [0, -237],
      size: [ROW_SIZE[0], 318],
      gap: 8,
      padding: [0, 4],
      empty: '地毯上还有位子',
      item: rankRow('entry', 'panel/card'),
    }),
    rankRow('selfRank', 'rank/ui/rank/own', { isOwn: true, at: [0, -466], size: [604, 92] }),
  ]),
);
