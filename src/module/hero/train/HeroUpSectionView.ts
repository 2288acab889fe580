/*
 * Previews a hero's next rank by comparing the current record with a copy whose rank is one
 * higher. Only the hero's uuid is stored, and both the update and the tap look up the current
 * record with it. Hero and bag events schedule an update on the next frame, which redraws the
 * panel or closes it once the hero no longer qualifies.
 */
import { ListView } from '#component/list/ListView';
import { SkillItemComponent } from '#component/widget/SkillItemComponent';
import { replaceDisplayedAttributes } from '#config/growth/attributes';
import { HeroUtils } from '#config/growth/HeroUtils';
import { getHeroActiveSkillBySecLevel } from '#config/growth/heroSkills';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { BagModule, BagModuleEventType } from '../../bag/BagModule';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { attributesOfHero, BASE_ATTRIBUTES, heroModelPathOf } from '../../common/hero/heroDisplay';
import { GrowthButton } from '../../growth/GrowthButton';
import { createAttributeChanges } from '../../growth/HeroUpgradeAttrItem';
import { EHeroEventType } from '../EHeroEventType';
import { getNextHeroUpgrade, raiseHeroRank } from '../growHero';
import { HeroModule } from '../HeroModule';

/** Shows what a hero's next rank brings and costs. */
@RefClass
export class HeroUpSectionView extends BasePanel<{ readonly heroUuid: string }> {
  override readonly skinName = 'hero/prefabs/heroUpSectionView';
  private heroUuid = '';

  private get growthButton(): GrowthButton {
    return this.component('upSectionBtn', GrowthButton);
  }

  override initRunData({ heroUuid }: { readonly heroUuid: string }): void {
    this.heroUuid = heroUuid;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('upSectionBtn', this.upSection);
    const update = () => this.runOnNextFrame(this.updateView);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, update);
    // A bag update redraws the panel even though the hero is unchanged, which also refreshes the
    // step shown on the button.
    this.listen(BagModule.Ins, BagModuleEventType.Update, update);
  }

  /** Updates the panel, or closes it if the hero can't get another rank now. */
  override updateView(): void {
    const hero = HeroModule.Ins.getHero(this.heroUuid);
    if (!hero || !HeroUtils.isUpSectionLevel(hero)) {
      // Stays open while the request is running. The hero may get the new rank before the answer arrives, and the
      // answer still needs this view.
      if (this.growthButton.isBusy) this.runOnNextFrame(this.updateView);
      else this.close();
      return;
    }
    const { sectionLevel: rank = 0 } = hero;
    // Only the rank differs in this copy, so the preview keeps the present level. The spread
    // leaves the module's record untouched. A hero without a `sectionLevel` counts as rank 0 and
    // is previewed at rank 1.
    const next = { ...hero, sectionLevel: rank + 1 };
    this.component('heroDynamicModel', HeroDynamicModel).model = heroModelPathOf(hero);
    this.label('lb_rank').string = `+${rank}`;
    this.label('lb_nextRank').string = `+${rank + 1}`;
    const attributes = attributesOfHero(hero);
    // Starts from the displayed attributes and passes in the values calculated for both ranks,
    // because `HeroUtils.getAttributes` is the source that can be asked about a rank the hero
    // doesn't have yet.
    const nextAttributes = replaceDisplayedAttributes(
      attributes,
      HeroUtils.getAttributes(hero),
      HeroUtils.getAttributes(next),
    );
    // Attributes that don't rise are dropped: 100 to 100 disappears, 100 to 120 stays. The maximum
    // level row is outside the filter and is shown regardless.
    this.component('attrs', ListView).dataProvider = [
      {
        name: '等级上限：',
        leftAttr: HeroUtils.getHeroMaxLevel(hero.code, hero.sectionLevel),
        rightAttr: HeroUtils.getHeroMaxLevel(next.code, next.sectionLevel),
      },
      ...createAttributeChanges(attributes, nextAttributes, BASE_ATTRIBUTES).filter(
        ({ leftAttr, rightAttr }) => rightAttr > leftAttr,
      ),
    ];
    // Asks with `next`, so this is the skill that the coming rank brings, not one the hero has
    // already.
    const newSkill = getHeroActiveSkillBySecLevel(next);
    this.node('skills').active = newSkill !== undefined;
    this.component('skillItem', SkillItemComponent).setData({ code: newSkill?.code, unlock: true });
    this.growthButton.showStep(getNextHeroUpgrade(hero), String);
    // Set after `showStep`, so that this text is the last one written to the button.
    this.growthButton.string = '突 破';
  }

  private upSection(): void {
    const hero = HeroModule.Ins.getHero(this.heroUuid);
    if (hero) raiseHeroRank(this, 'upSectionBtn', hero);
  }
}
