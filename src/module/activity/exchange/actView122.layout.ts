import { layout } from '#component/kit';
import { exchangePage } from './stallPage';

export default layout('activity/prefabs/views/ActView122', exchangePage('sweets'));
