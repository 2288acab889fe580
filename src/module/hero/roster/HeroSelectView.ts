import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroModule } from '../HeroModule';
import type { HeroBagEntry } from './HeroBagViewItem';
import { HeroListPanel } from './HeroListPanel';
import { byStrength } from './heroSorting';

export interface HeroChoice {
  readonly onSelect: (hero: Hero) => void;
  /** Returns whether the player can choose a hero. Without this function, the player can choose every hero. */
  readonly filter?: (hero: Hero) => boolean;
}

/** Lets the player choose one of the heroes. */
@RefClass
export class HeroSelectView extends HeroListPanel<HeroChoice> {
  override readonly skinName = 'hero/prefabs/heroSelectView';
  private choice!: HeroChoice;

  override updateView(choice: HeroChoice): void {
    this.choice = choice;
    super.updateView(choice);
  }

  protected override findEntries(): HeroBagEntry[] {
    const { filter = () => true } = this.choice;
    const heroes = HeroModule.Ins.heroList.filter(filter).sort(byStrength);
    return heroes.map((hero) => ({ hero, onClick: () => this.choose(hero) }));
  }

  private choose(hero: Hero): void {
    this.close();
    this.choice.onSelect(hero);
  }
}
