import { RefClass } from '#engine/base/ClassUtils';
import { type Costume, CostumeState } from '../../growth/wardrobe/Costume';
import { createCostumeEntry, getSummonerCostumes } from '../../summoner/skin/getSummonerCostumes';
import type { SummonerSkinEntry } from '../../summoner/skin/SummonerSkinItem';
import { SkinDetailPanel } from './SkinDetailPanel';
import '../../summoner/skin/SummonerSkinItem';

/** Shows the skins of the player's leader. */
@RefClass
export class HandBookSummonerSkinDetailView extends SkinDetailPanel {
  override skinName = 'handBook/prefabs/handBookSummonerSkinDetailView';
  protected override readonly modelNode = 'model';

  protected override listCostumes(): Costume[] {
    const { canActive, unActive } = CostumeState;
    // Skins can't be bought here, so none is marked as affordable.
    return getSummonerCostumes().map((each) => (each.state === canActive ? { ...each, state: unActive } : each));
  }

  protected override cardDataOf(costume: Costume, isChosen: boolean): SummonerSkinEntry {
    return createCostumeEntry(costume, isChosen);
  }

  /** The cards already show the quality. */
  protected override showQuality(): void {
    this.getElm('quality')!.active = false;
  }
}
