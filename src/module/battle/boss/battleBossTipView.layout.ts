import { layout } from '#component/kit';
import { alarm, bossScene } from './bossScene';

export default layout('battle/prefabs/view/battle_boss_tip_view', bossScene([alarm('alarm')]));
