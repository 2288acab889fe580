import { layout } from '#component/kit';
import { runeSelectionWindow } from './runeSelectionWindow';

export default layout(
  'formation/prefabs/battleFormationRuneSelectView',
  runeSelectionWindow('放入符文', 'BattleFormationRuneSelectViewItem'),
);
