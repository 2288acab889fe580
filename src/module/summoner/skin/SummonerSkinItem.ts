/*
 * Translates a wardrobe entry into the card that the shared WardrobeItem shows.
 */
import type { SummonerDermaLO } from '#config/tables/summoner';
import { RefClass } from '#engine/base/ClassUtils';
import { WardrobeItem } from '../../growth/wardrobe/WardrobeItem';
import type { SummonerSkinState } from '../SummonerSkinModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    SummonerSkinItem: SummonerSkinItem;
  }
}

/**
 * Holds all that the card depends on. The item looks up nothing itself, so whoever builds the
 * entry must supply the current state and choice.
 */
export interface SummonerSkinEntry {
  readonly itemData: SummonerDermaLO;
  readonly itemState: SummonerSkinState;
  readonly isChoose: boolean;
  readonly isDefault: boolean;
}

/** A skin in the leader's wardrobe. */
@RefClass
export class SummonerSkinItem extends WardrobeItem<SummonerSkinEntry | null> {
  protected override readonly chosenScale = 1.1;
  protected override readonly normalScale = 1;

  override dataChanged(): void {
    // A null entry leaves the card as it was.
    if (!this.data) return;
    // The local names are the property names that showCostumeCard takes, hence isDefault becomes
    // isClassic.
    const { itemData, itemState: state, isChoose, isDefault: isClassic } = this.data;
    const { code, color } = itemData;
    this.showCostumeCard({ code, color, state, isClassic }, isChoose);
  }
}
