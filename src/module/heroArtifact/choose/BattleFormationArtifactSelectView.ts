import { RefClass } from '#engine/base/ClassUtils';
import { ToyChooser } from './ToyChooser';
import './BattleFormationArtifactSelectViewItem';

/** Lets the player choose a hero's toy in a battle team. */
@RefClass
export class BattleFormationArtifactSelectView extends ToyChooser {
  override readonly skinName = 'formation/prefabs/battleFormationArtifactSelectView';
}
