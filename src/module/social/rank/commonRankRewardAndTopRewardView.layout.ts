import { frame, label, rewardList, TEXT_COLORS } from '#component/kit';
import { rewardPageLayout } from './rewardPageLayout';

export default rewardPageLayout('rank/prefabs/view/commonRankRewardAndTopRewardView', [
  frame('top_reward', 'pill/cocoa', { at: [0, 46], size: [500, 72] }, [
    label('top_reward_heading', '每次挑战奖励', { at: [-140, 1], style: { size: 24, color: TEXT_COLORS.lightSoft } }),
    rewardList('top_reward_list', { at: [110, 2], gap: 8, cellScale: 0.52, room: 260 }),
  ]),
]);
