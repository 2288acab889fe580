import { layout } from '#component/kit';
import { listPanel } from './rowParts';

export default layout('activity/prefabs/views/ActListPanel', listPanel('今日挑战'));
