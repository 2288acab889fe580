import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { attributesIn, modelOf } from '../../common/hero/heroLook';
import { GrowthSuccessPanel } from '../../growth/GrowthSuccessPanel';
import { attributeChanges } from '../../growth/HeroUpgradeAttrItem';
import type { HeroGrowth } from '../train/HeroUpSectionSuccessView';

/** A hero has got another star. */
@RefClass
export class HeroUpStarSuccessView extends GrowthSuccessPanel<HeroGrowth> {
  override skinName = 'hero/prefabs/heroUpStarSuccessView';

  override updateView(growth?: HeroGrowth): void {
    if (!growth) return;
    const { oldHero, newHero } = growth;
    this.showGrowth(modelOf(newHero), attributeChanges(attributesIn(oldHero), attributesIn(newHero)));
    this.stars.setData(newHero.starLevel ?? 0);
  }

  /** The new star falls into its place. */
  protected override onReveal(): void {
    const star = this.stars.stars.findLast(({ node }) => node.active)?.node;
    if (!star) return;
    Object.assign(star, { scale: 4, opacity: 0 });
    tween(star).delay(0.25).to(0.3, { scale: 1, opacity: 255 }, { easing: 'inCubic' }).start();
  }

  private get stars(): HeroStarComponent {
    return this.part('heroStarBig', HeroStarComponent);
  }
}
