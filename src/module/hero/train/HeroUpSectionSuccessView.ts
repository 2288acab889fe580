/*
 * Turns two records of a hero, before and after the rank gain, into rows of old and new values for
 * the success panel. The maximum level comes first, followed by the base attributes. A skill found
 * for the new record also reveals the skill section.
 */
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { HeroUtils } from '#config/growth/HeroUtils';
import { getHeroActiveSkillBySecLevel } from '#config/growth/heroSkills';
import { RefClass } from '#engine/base/ClassUtils';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { attributesOfHero, BASE_ATTRIBUTES, heroModelPathOf } from '../../common/hero/heroDisplay';
import { GrowthSuccessPanel } from '../../growth/GrowthSuccessPanel';
import { createAttributeChanges } from '../../growth/HeroUpgradeAttrItem';

export interface HeroGrowth {
  readonly oldHero: Hero;
  readonly newHero: Hero;
}

/** Celebrates a hero's new rank. */
@RefClass
export class HeroUpSectionSuccessView extends GrowthSuccessPanel<HeroGrowth> {
  override readonly skinName = 'hero/prefabs/heroUpSectionSuccessView';

  override updateView(growth?: HeroGrowth): void {
    if (!growth) return;
    const { oldHero, newHero } = growth;
    // The maximum level follows from `sectionLevel`, so `oldHero` must still hold the old rank for
    // the row to show a difference.
    const maxLevelOf = ({ code, sectionLevel }: Hero) => HeroUtils.getHeroMaxLevel(code, sectionLevel);
    const newSkill = getHeroActiveSkillBySecLevel(newHero);
    const changes = [
      { name: '等级上限：', leftAttr: maxLevelOf(oldHero), rightAttr: maxLevelOf(newHero) },
      ...createAttributeChanges(attributesOfHero(oldHero), attributesOfHero(newHero), BASE_ATTRIBUTES),
    ];
    this.showUpgrade(heroModelPathOf(newHero), changes, newSkill !== undefined);
    this.node('skills').active = newSkill !== undefined;
    // Also runs without a new skill. The code is then undefined, but the section around the item
    // is hidden.
    this.component('skillItem', SkillItemComponent).setData({ code: newSkill?.code, unlock: true });
  }
}
