import { layout } from '#component/kit';
import { toasts } from './popMsgView.layout';

export default layout('resources/prefabs/view/common/popRewardMsgView', toasts());
