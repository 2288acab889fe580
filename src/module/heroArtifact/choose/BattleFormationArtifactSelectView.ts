import { RefClass } from '#engine/base/ClassUtils';
import { ToyChooser } from './ToyChooser';
import './BattleFormationArtifactSelectViewItem';

/** Chooses the toy that a hero has in a battle team. */
@RefClass
export class BattleFormationArtifactSelectView extends ToyChooser {
  override skinName = 'formation/prefabs/battleFormationArtifactSelectView';
}
