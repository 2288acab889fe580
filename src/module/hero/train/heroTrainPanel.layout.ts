import { layout } from '#component/kit';
import { heroArrows, heroWindow } from './heroWindowParts';

export default layout('hero/prefabs/heroTrainPanel', heroWindow(heroArrows()));
