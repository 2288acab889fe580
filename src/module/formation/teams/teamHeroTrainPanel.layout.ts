import { layout } from '#component/kit';
import { heroWindow, READ_ONLY_PAGE_SHIFT } from '../../hero/train/heroWindowElements';

export default layout('hero/prefabs/teamHeroTrainPanel', heroWindow([], READ_ONLY_PAGE_SHIFT));
