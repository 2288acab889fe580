import { layout } from '#component/kit';
import { runeChooser } from './runeChooser';

export default layout(
  'formation/prefabs/battleFormationRuneSelectView',
  runeChooser('放入符文', 'BattleFormationRuneSelectViewItem'),
);
