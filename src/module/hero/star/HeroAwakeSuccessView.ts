import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { attributesOfHero, heroModelPathOf } from '../../common/hero/heroDisplay';
import { GrowthSuccessPanel } from '../../growth/GrowthSuccessPanel';
import { createAttributeChanges } from '../../growth/HeroUpgradeAttrItem';
import type { HeroGrowth } from '../train/HeroUpSectionSuccessView';
import { findAwakening } from './awakening';
import { HeroSkillAwakeComp } from './HeroSkillAwakeComp';

/** Celebrates the awakening of one of a hero's skills. */
@RefClass
export class HeroAwakeSuccessView extends GrowthSuccessPanel<HeroGrowth> {
  override readonly skinName = 'hero/prefabs/heroAwakeSuccessView';
  override openSound = AudioConfig.StarUp;

  override updateView(growth?: HeroGrowth): void {
    if (!growth) return;
    const { oldHero, newHero } = growth;
    const { code, awakeLevel = 0 } = newHero;
    this.showUpgrade(
      heroModelPathOf(newHero),
      createAttributeChanges(attributesOfHero(oldHero), attributesOfHero(newHero)),
      true,
    );
    this.component('skillItem', HeroSkillAwakeComp).setData({
      code: findAwakening(code, awakeLevel)?.skillAfter,
      unlock: true,
      showSkillType: false,
      heroCurAwakedLevel: awakeLevel,
      skillAwakeLevel: awakeLevel,
      isShowAwakeLb: true,
    });
  }
}
