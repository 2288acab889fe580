import { RefClass } from '#engine/base/ClassUtils';
import { type Costume, CostumeState } from '../../growth/wardrobe/Costume';
import { createCostumeEntry, getSummonerCostumes } from '../../summoner/skin/getSummonerCostumes';
import type { SummonerSkinEntry } from '../../summoner/skin/SummonerSkinItem';
import { SkinDetailPanel } from './SkinDetailPanel';
import '../../summoner/skin/SummonerSkinItem';

/** Shows the skins of the player's leader. */
@RefClass
export class HandBookSummonerSkinDetailView extends SkinDetailPanel {
  override readonly skinName = 'handBook/prefabs/handBookSummonerSkinDetailView';
  protected override readonly modelNode = 'model';

  protected override listCostumes(): Costume[] {
    const { canActive, unActive } = CostumeState;
    // Shows affordable skins like all others that the player doesn't own, because skins can't be bought here.
    return getSummonerCostumes().map((each) => (each.state === canActive ? { ...each, state: unActive } : each));
  }

  protected override cardDataOf(costume: Costume, isChosen: boolean): SummonerSkinEntry {
    return createCostumeEntry(costume, isChosen);
  }

  /** Hides the quality, because the cards already show it. */
  protected override showQuality(): void {
    this.node('quality').active = false;
  }
}
