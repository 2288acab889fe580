import { layout } from '#component/kit';
import { heroWindow } from '../../hero/train/heroWindowParts';

export default layout('hero/prefabs/teamHeroTrainPanel', heroWindow());
