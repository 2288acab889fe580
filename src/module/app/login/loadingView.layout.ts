import { layout, screen } from '#component/kit';
import { healthNotice, loadingBar, morning } from './scene';

export default layout('login/prefabs/view/login/loadingView', screen([...morning(), healthNotice(), loadingBar(520)]));
