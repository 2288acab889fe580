import { layout } from '#component/kit';
import { listPage } from './listPage';

export default layout('activity/prefabs/views/ActListSubView', listPage());
