import { RefClass } from '#engine/base/ClassUtils';
import type { Costume } from '../../growth/wardrobe/Costume';
import { WardrobeItem } from '../../growth/wardrobe/WardrobeItem';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroSkinPanelItem: HeroSkinPanelItem;
  }
}

export interface HeroSkinEntry {
  readonly costume: Costume;
  readonly selected: boolean;
  /**
   * Whether the card belongs to the handbook. Skins can't be bought there, so a skin that the player doesn't own has a
   * grey card but a coloured figure.
   */
  readonly isInHandbook?: boolean;
}

/** A skin in the wardrobe of a hero. */
@RefClass
export class HeroSkinPanelItem extends WardrobeItem<HeroSkinEntry | null> {
  protected override readonly chosenScale = 1;
  protected override readonly normalScale = 0.9;

  override dataChanged(): void {
    const { data, look } = this;
    if (!data) return;
    this.showCostumeCard(data.costume, data.selected);
    if (look && data.isInHandbook) look.enabled = false;
  }
}
