import { layout } from '#component/kit';
import { hubButton } from './hubButton';

/** Hub button with a countdown. */
export default layout('hangup/prefabs/view/mainButton2', hubButton(true));
