import { layout } from '#component/kit';
import { stallPage } from './stallPage';

export default layout('activity/prefabs/views/ActView122', stallPage('sweets'));
