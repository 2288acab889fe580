import { RefClass } from '#engine/base/ClassUtils';
import type { PartnerEntry } from '../../hero/putDown/HeroPairPanel';
import { HeroBagViewItem } from '../../hero/roster/HeroBagViewItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleFormationMapChangePanelHeroItem: BattleFormationMapChangePanelHeroItem;
  }
}

export interface PartnerCandidate extends PartnerEntry {
  /** Whether the hero is already the partner of another hero in the battle team. */
  readonly isBusy: boolean;
}

/** Cell for a hero of the main team. */
@RefClass
export class BattleFormationMapChangePanelHeroItem extends HeroBagViewItem<PartnerCandidate> {
  override dataChanged(): void {
    super.dataChanged();
    this.onPosImg!.active = this.data.isBusy;
  }
}
