import { layout } from '#component/kit';
import { runeChooser } from './runeChooser';

export default layout('rune/prefabs/runeSelectView', runeChooser('选择符文', 'RuneShowItemComp'));
