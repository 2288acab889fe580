import { rewardPage } from './rewardPage';

export default rewardPage('rank/prefabs/view/commonRankRewardSubView');
