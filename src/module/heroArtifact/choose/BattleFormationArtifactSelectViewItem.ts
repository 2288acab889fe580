import { RefClass } from '#engine/base/ClassUtils';
import { ToyItemComp } from './ToyItemComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleFormationArtifactSelectViewItem: BattleFormationArtifactSelectViewItem;
  }
}

/** A toy to choose for a battle team. */
@RefClass
export class BattleFormationArtifactSelectViewItem extends ToyItemComp {}
