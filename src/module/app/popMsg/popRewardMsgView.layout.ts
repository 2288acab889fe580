import { layout } from '#component/kit';
import { messageScreen } from './popMsgView.layout';

export default layout('resources/prefabs/view/common/popRewardMsgView', messageScreen());
