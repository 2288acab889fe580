import { layout } from '#component/kit';
import { FREE, heroWindow } from '../../hero/train/heroWindowElements';

export default layout('resources/prefabs/view/common/commonHeroInfoDetailView', heroWindow([], FREE));
