import { layout, screen } from '#component/kit';
import { activenessPage } from './taskPageElements';

export default layout('task/prefabs/view/weekly_task_view', screen(activenessPage('周活跃')));
