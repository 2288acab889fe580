import { layout } from '#component/kit';
import { FREE, heroWindow } from '../../hero/train/heroWindowElements';

export default layout('hero/prefabs/teamHeroTrainPanel', heroWindow([], FREE));
