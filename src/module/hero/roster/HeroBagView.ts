/*
 * Builds a list with the shards that can be combined, followed by the heroes sorted with
 * byStrength. findEntries reads both from the current bag and roster, and each entry carries its
 * own tap handler: shards open the item use, heroes jump to their training view.
 */
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { BagModule, BagModuleEventType } from '../../bag/BagModule';
import type { ItemVo } from '../../bag/ItemVo';
import { openItemUse } from '../../bag/openItemUse';
import { HeroModule } from '../HeroModule';
import { canCombineHero } from '../heroDots';
import type { HeroBagEntry } from './HeroBagViewItem';
import { HeroListPanel } from './HeroListPanel';
import { byStrength } from './heroSorting';

/** Lists all heroes of the player. Heroes that can be combined from shards come first. */
@RefClass
export class HeroBagView extends HeroListPanel {
  override readonly skinName = 'hero/prefabs/heroBagView';

  override addEvents(): void {
    super.addEvents();
    // Shards come from the bag, so a change there can add or remove entries.
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.updateSoon);
  }

  protected override findEntries(): HeroBagEntry[] {
    const shards = BagModule.Ins.allItems.filter(canCombineHero);
    const heroes = HeroModule.Ins.heroList.sort(byStrength);
    // The training view gets the heroes in the order of this list, without the shards.
    const uuids = heroes.map(({ uuid }) => uuid);
    return [
      ...shards.map((each: ItemVo) => ({ shards: each, hasNews: () => true, onClick: () => openItemUse(each) })),
      ...heroes.map((hero) => ({
        hero,
        hasNews: () => HeroModule.Ins.isHeroCanGrow(hero),
        onClick: () => JumpMgr.Ins.jumpTo('HeroQuickTrainView', { heroUuid: hero.uuid, uuids }),
      })),
    ];
  }
}
