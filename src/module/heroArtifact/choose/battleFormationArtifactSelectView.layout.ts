/*
 * Builds the battle formation's toy window from the shared chooser, with its own cell component.
 */
import { toyChooser } from './toyChooserElements';

export default toyChooser(
  'formation/prefabs/battleFormationArtifactSelectView',
  'BattleFormationArtifactSelectViewItem',
);
