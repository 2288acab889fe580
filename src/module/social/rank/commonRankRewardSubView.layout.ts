import { rewardPageLayout } from './rewardPageLayout';

export default rewardPageLayout('rank/prefabs/view/commonRankRewardSubView');
