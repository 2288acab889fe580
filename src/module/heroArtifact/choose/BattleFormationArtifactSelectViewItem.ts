import { RefClass } from '#engine/base/ClassUtils';
import { ToyItemComp } from './ToyItemComp';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleFormationArtifactSelectViewItem: BattleFormationArtifactSelectViewItem;
  }
}

/** List row with a toy for a battle team. */
@RefClass
export class BattleFormationArtifactSelectViewItem extends ToyItemComp {}
