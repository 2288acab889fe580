import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { attributesOfHero, heroModelPathOf } from '../../common/hero/heroDisplay';
import { GrowthSuccessPanel } from '../../growth/GrowthSuccessPanel';
import { createAttributeChanges } from '../../growth/HeroUpgradeAttrItem';
import { playNewStar } from '../../growth/playNewStar';
import type { HeroGrowth } from '../train/HeroUpSectionSuccessView';

/** Celebrates a hero's new star. */
@RefClass
export class HeroUpStarSuccessView extends GrowthSuccessPanel<HeroGrowth> {
  override readonly skinName = 'hero/prefabs/heroUpStarSuccessView';
  override openSound = AudioConfig.StarUp;

  override updateView(growth?: HeroGrowth): void {
    if (!growth) return;
    const { oldHero, newHero } = growth;
    this.showUpgrade(
      heroModelPathOf(newHero),
      createAttributeChanges(attributesOfHero(oldHero), attributesOfHero(newHero)),
    );
    this.stars.setData(newHero.starLevel ?? 0);
  }

  protected override onContentRevealed(): void {
    playNewStar(this.stars);
  }

  private get stars(): HeroStarComponent {
    return this.component('heroStarBig', HeroStarComponent);
  }
}
