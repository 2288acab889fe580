import { label, layout, node, renderedBy, rewardList, TEXT_COLORS } from '#component/kit';
import { columnHeading, dreamScene, rewardRow, rewardRowList } from './rankElements';

const target = renderedBy(
  rewardRow([
    label('lb_rank', '', { at: [-250, 3], size: [44, 40], style: { size: 26, color: TEXT_COLORS.soft } }),
    label('lb_desc', '', { at: [-148, 3], size: [150, 60], style: { size: 26 } }),
  ]),
  'RankShowRewardDataComponent',
);

export default layout(
  'rank/prefabs/view/commonRankShowRewardView',
  node('root', { size: [636, 1040] }, [
    ...dreamScene([
      label('top_title_lb', '', { at: [0, 62], size: [400, 44], style: { size: 31, color: TEXT_COLORS.stress } }),
      rewardList('best', { at: [0, -18], gap: 12, cellScale: 0.86 }),
    ]),
    ...rewardRowList([columnHeading('title_01', '', -180), columnHeading('title_02', '', 106)], target),
  ]),
);
