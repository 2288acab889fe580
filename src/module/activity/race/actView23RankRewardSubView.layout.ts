import { label, layout, listSheet, renderedBy, sprite, TEXT_COLORS, tab, tabBar, window } from '#component/kit';
import { rewardRow } from '../../social/rank/rankElements';

const rewardTier = renderedBy(
  rewardRow([
    sprite('img_rank', '', { at: [-226, 3], scale: 0.84 }),
    label('lb_rank', '', { at: [-182, 3], size: [150, 44], style: { size: 30 } }),
  ]),
  'RankRewardDataComponent',
);

const heading = (name: string, text: string, x: number) =>
  label(name, text, { at: [x, 330], style: { size: 25, color: TEXT_COLORS.soft } });

export default layout(
  'activity/prefabs/views/ActView23RankRewardSubView',
  window({ title: '奖励', size: [660, 1000] }, [
    tabBar('tabbar', { at: [0, 420], tab: tab(200) }),
    label('top_title_lb', '', { at: [0, 370], style: { size: 28, color: TEXT_COLORS.stress } }),
    heading('rank_heading', '排行', -206),
    heading('reward_heading', '奖励', 96),
    listSheet('content', { at: [0, -62], size: [600, 740], gap: 6, item: rewardTier }),
    label('act23Lb', '根据最终排名获得奖励（邮件发送）', {
      at: [0, -452],
      style: { size: 23, color: TEXT_COLORS.soft },
    }),
  ]),
);
