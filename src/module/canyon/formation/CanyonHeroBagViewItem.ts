import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { CanyonFormationHeroItemItem } from './CanyonFormationHeroItemItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanyonHeroBagViewItem: CanyonHeroBagViewItem;
  }
}

/** The same hero, about whom a tap tells more. */
@RefClass
export class CanyonHeroBagViewItem extends CanyonFormationHeroItemItem {
  override onTouch(): void {
    JumpMgr.Ins.jumpTo('CommonHeroInfoDetailView', { hero: this.data.hero });
  }
}
