import { layout } from '#component/kit';
import { listPanel } from './rowElements';

export default layout('activity/prefabs/views/ActListPanel', listPanel('今日挑战'));
