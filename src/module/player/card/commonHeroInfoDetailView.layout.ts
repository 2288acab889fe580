import { layout } from '#component/kit';
import { heroWindow } from '../../hero/train/heroWindowParts';

export default layout('resources/prefabs/view/common/commonHeroInfoDetailView', heroWindow());
