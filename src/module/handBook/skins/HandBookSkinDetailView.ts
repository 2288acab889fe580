/*
 * Finds the costumes of one hero from a single skin code: the skin's row gives a `subType`, and
 * the handbook row with the same `subType` gives the hero. `SkinDetailPanel` stores that code
 * before it runs the base setup, so the lookup can rely on it. Ownership is worked out separately
 * for each costume.
 */
import { HeroDermaLO, HeroHandbookLO } from '#config/tables/hero';
import { RefClass } from '#engine/base/ClassUtils';
import { type Costume, CostumeState } from '../../growth/wardrobe/Costume';
import { HeroDermaModule } from '../../hero/derma/HeroDermaModule';
import type { HeroSkinEntry } from '../../hero/derma/HeroSkinPanelItem';
import { listHeroCostumes } from '../../hero/derma/listHeroCostumes';
import { HeroModule } from '../../hero/HeroModule';
import { SkinDetailPanel } from './SkinDetailPanel';
import '../../hero/derma/HeroSkinPanelItem';

/** Shows a skin and all others of the same hero. */
@RefClass
export class HandBookSkinDetailView extends SkinDetailPanel {
  override readonly skinName = 'handBook/prefabs/handBookSkinDetailView';
  protected override readonly modelNode = 'heroDynamicModel';

  protected override listCostumes(): Costume[] {
    const { subType = 0 } = HeroDermaLO.get(this.skinCode) ?? {};
    const hero = HeroHandbookLO.store.find((each) => each.subType === subType);
    return listHeroCostumes(hero?.code, (skin) => {
      // Without a `skin` there is no code to look up, so owning a hero of this `subType` decides
      // instead.
      const isOwned = skin
        ? HeroDermaModule.Ins.getDermaInfoByCode(skin.code) !== undefined
        : HeroModule.Ins.hasHeroBySubType(subType);
      return isOwned ? CostumeState.actived : CostumeState.unActive;
    });
  }

  protected override cardDataOf(costume: Costume, selected: boolean): HeroSkinEntry {
    return { costume, selected, isInHandbook: true };
  }

  protected override descriptionOf(code: number): string {
    // Only a missing text falls back to the avatar table; an empty one is kept.
    return HeroDermaLO.get(code)?.desc ?? super.descriptionOf(code);
  }
}
