/*
 * Builds the screen of a guild boss fight from the shared battle screen and the widgets for
 * bosses.
 */
import { layout } from '#component/kit';
import { battleScreen } from '../../../battle/frame/battleScreen';
import { bossWidgets } from '../../../battle/widgets/widgetLayouts';

export default layout('guild/prefabs/view/guildTranscriptBattleView', battleScreen(bossWidgets()));
