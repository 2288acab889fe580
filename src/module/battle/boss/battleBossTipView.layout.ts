/*
 * Lays out the warning scene, whose animation the view chooses when opened.
 */
import { layout } from '#component/kit';
import { bossScene, warningAnimation } from './bossScene';

export default layout('battle/prefabs/view/battle_boss_tip_view', bossScene([warningAnimation('alarm')]));
