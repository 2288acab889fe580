import { layout } from '#component/kit';
import { runeSelectionWindow } from './runeSelectionWindow';

export default layout('rune/prefabs/runeSelectView', runeSelectionWindow('选择符文', 'RuneShowItemComp'));
