import { layout, screen } from '#component/kit';
import { activenessPage } from './taskPageElements';

export default layout('task/prefabs/view/daily_task_view', screen(activenessPage('日活跃')));
