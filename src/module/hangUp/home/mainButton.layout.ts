import { layout } from '#component/kit';
import { hubButton } from './hubButton';

export default layout('hangup/prefabs/view/mainButton', hubButton(false));
