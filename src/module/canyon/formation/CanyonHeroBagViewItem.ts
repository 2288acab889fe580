import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { CanyonFormationHeroItemItem } from './CanyonFormationHeroItemItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonHeroBagViewItem: CanyonHeroBagViewItem;
  }
}

/** Hero cell that opens the hero's details when tapped. */
@RefClass
export class CanyonHeroBagViewItem extends CanyonFormationHeroItemItem {
  override onTouch(): void {
    JumpMgr.Ins.jumpTo('CommonHeroInfoDetailView', { hero: this.data.hero });
  }
}
