import { layout } from '#component/kit';
import { heroWindow, READ_ONLY_PAGE_SHIFT } from '../../hero/train/heroWindowElements';

export default layout('resources/prefabs/view/common/commonHeroInfoDetailView', heroWindow([], READ_ONLY_PAGE_SHIFT));
