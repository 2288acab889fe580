import { layout, screen } from '#component/kit';
import { activenessPage } from './pageElements';

export default layout('task/prefabs/view/daily_task_view', screen(activenessPage('日活跃')));
