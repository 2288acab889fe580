/*
 * Fills the shared fight screen with versus widgets, under the path in `BattleFrame.skinName`.
 */
import { layout } from '#component/kit';
import { versusWidgets } from '../widgets/widgetLayouts';
import { battleScreen } from './battleScreen';

export default layout('battle/prefabs/view/battle_view', battleScreen(versusWidgets()));
