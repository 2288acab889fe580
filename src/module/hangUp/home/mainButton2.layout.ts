import { layout } from '#component/kit';
import { hubButton } from './hubButton';

/** With the time that is left. */
export default layout('hangup/prefabs/view/mainButton2', hubButton(true));
