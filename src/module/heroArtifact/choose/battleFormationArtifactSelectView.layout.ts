import { toyChooser } from './toyChooserParts';

export default toyChooser(
  'formation/prefabs/battleFormationArtifactSelectView',
  'BattleFormationArtifactSelectViewItem',
);
