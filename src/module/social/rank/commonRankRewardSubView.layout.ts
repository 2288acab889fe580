import { rewardPageLayout } from './rewardPage';

export default rewardPageLayout('rank/prefabs/view/commonRankRewardSubView');
