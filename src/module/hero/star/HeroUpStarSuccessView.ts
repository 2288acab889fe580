import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { attributesOfHero, modelOf } from '../../common/hero/heroLook';
import { dropStar } from '../../growth/dropStar';
import { GrowthSuccessPanel } from '../../growth/GrowthSuccessPanel';
import { attributeChanges } from '../../growth/HeroUpgradeAttrItem';
import type { HeroGrowth } from '../train/HeroUpSectionSuccessView';

/** Celebrates a hero's new star. */
@RefClass
export class HeroUpStarSuccessView extends GrowthSuccessPanel<HeroGrowth> {
  override skinName = 'hero/prefabs/heroUpStarSuccessView';
  override openSound = AudioConfig.StarUp;

  override updateView(growth?: HeroGrowth): void {
    if (!growth) return;
    const { oldHero, newHero } = growth;
    this.showGrowth(modelOf(newHero), attributeChanges(attributesOfHero(oldHero), attributesOfHero(newHero)));
    this.stars.setData(newHero.starLevel ?? 0);
  }

  protected override onReveal(): void {
    dropStar(this.stars);
  }

  private get stars(): HeroStarComponent {
    return this.component('heroStarBig', HeroStarComponent);
  }
}
