import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { SkillBaseLO } from '#config/tables/skill';
import { BasePanel } from '#core/view/BasePanel';
import { showSkill } from '../../heroSkill/showSkill';
import { findAwakening } from './awakening';

export interface AwakeSkill {
  readonly heroCode: number;
  /** Number of the awakening that changes the skill. */
  readonly awakeLevel: number;
  /** Rank at which the skill unlocks; undefined if the skill is unlocked already. */
  readonly rank?: number;
}

/** Explains a skill as it is now, and as it will be after its awakening. */
export abstract class AwakeSkillPanel extends BasePanel<AwakeSkill> {
  override updateView({ heroCode, awakeLevel, rank }: AwakeSkill): void {
    const awakening = findAwakening(heroCode, awakeLevel);
    if (!awakening) return;
    showSkill(this, awakening.skillBefore, rank);
    this.label('awakeDesc').string = SkillBaseLO.get(awakening.skillAfter)?.desc ?? '';
    this.component('heroStar', HeroStarComponent).setData(awakening.stars);
  }
}
