/*
 * Shows one hero's level, attributes and skills, and offers the next upgrade. `updateView` picks
 * the hero record, compares it with the one shown before, and either sets the numbers at once or
 * lets them count up. The numbers travel as a single array, level first and then the values in the
 * order of `BASE_ATTRIBUTES`, so the code that builds the array and `writeNumbers` must agree on
 * that order. The stored `hero` is shared by the tap handlers, the button state and the number
 * writer. The button state can also refresh alone, when the upgrade conditions change.
 */
import { ListView } from '#component/list/ListView';
import type { HeroAttr } from '#component/widget/HeroAttrItemComponent';
import { HeroUtils } from '#config/growth/HeroUtils';
import { skillsOf } from '#config/growth/heroSkills';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopAttrMgr } from '#core/tip/PopAttrMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { ProgressBar } from '#engine/form/ProgressBar';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { BASE_ATTRIBUTES } from '../../common/hero/heroDisplay';
import { AnimatedNumbers } from '../../growth/AnimatedNumbers';
import { GrowthButton } from '../../growth/GrowthButton';
import { showRedDot } from '../../growth/showRedDot';
import { getHeroSkinCfgsByCode, HeroDermaModule } from '../derma/HeroDermaModule';
import { EHeroEventType } from '../EHeroEventType';
import { getNextHeroUpgrade, growHero } from '../growHero';
import { HeroModule } from '../HeroModule';
import type { SkillAwakeItem } from '../star/HeroSkillAwakeComp';
import { watchUpgradeConditions } from '../watchUpgradeConditions';
import { canUpgradeHero, type HeroPageData } from './heroPages';
import '#component/widget/HeroAttrItemComponent';
import '../star/HeroSkillAwakeComp';

/** Page on which a hero gains levels. */
@RefClass
export class HeroUpLevelSubView extends BaseView<HeroPageData> {
  override readonly skinName = 'hero/prefabs/heroUpLevelSubView';
  private data: HeroPageData = { myHeroUuid: '' };
  /**
   * Record that was last shown. It is undefined until the first update and again after closing.
   */
  private hero: Hero | undefined;
  /** Animates the shown numbers: first the level, then the attributes in their order. */
  private readonly numberAnimation = new AnimatedNumbers((numbers) => this.writeNumbers(numbers));

  private get growthButton(): GrowthButton {
    return this.component('upLevelBtn', GrowthButton);
  }

  /** Whether the hero is the player's own. Heroes of other players can't be upgraded. */
  private get isOwn(): boolean {
    // A hero passed together with a `teamId` counts as own here, but `_updateUpLevelBtnState`
    // still withholds the upgrade from it.
    return !this.data.hero || this.data.teamId !== undefined;
  }

  override initRunData(data: HeroPageData): void {
    this.data = data;
  }

  override addEvents(): void {
    this.onTap('upLevelBtn', () => this.hero && growHero(this.hero, this.growthButton));
    this.onTap('skinBtn', () => JumpMgr.Ins.jumpTo('HeroSkinPanel', { heroUuid: this.hero?.uuid }));
    this.onTap('heroAllAttrBtn', () => this.hero && JumpMgr.Ins.jumpTo('HeroAttrDetailView', { hero: this.hero }));
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => this.runOnNextFrame(this.updateView));
    watchUpgradeConditions(this, this._updateUpLevelBtnState);
  }

  override updateView(): void {
    const { hero: previous, data } = this;
    const hero = data.hero ?? HeroModule.Ins.getHero(data.myHeroUuid);
    // The comparison is by reference, so a changed hero is only redrawn if it arrives as a new
    // object.
    if (!hero || hero === previous) return;
    // Must be assigned before the numbers are handed over, because `writeNumbers` takes the
    // maximum level from `this.hero`.
    this.hero = hero;
    const numbers = [hero.level ?? 1, ...BASE_ATTRIBUTES.map((type) => hero.attr?.getValue(type) ?? 0)];
    // Numbers count up only between two records of the same hero. Counting from one hero's values
    // to another's would look like growth.
    if (previous && previous.uuid === hero.uuid) this.showGrowth(previous, hero, numbers);
    else this.numberAnimation.set(numbers);
    this.showSkills(hero);
    this._updateUpLevelBtnState();
  }

  override onClose(): void {
    this.numberAnimation.stop();
    // Without this, reopening with the same record would return early in `updateView`, and a newer
    // record would be animated as growth.
    this.hero = undefined;
  }

  /** Returns the number of awakenings that the hero has had, despite the method's name. */
  _isAwakeView(): number {
    return this.hero?.awakeLevel ?? 0;
  }

  _updateUpLevelBtnState(): void {
    const { hero, isOwn, growthButton } = this;
    if (!hero) return;
    // Stricter than `isOwn`: a hero shown for a team gets no upgrade button, yet can still show
    // the maximum level tip.
    const canUpgrade = isOwn && this.data.teamId === undefined;
    const step = getNextHeroUpgrade(hero);
    const hasSkins =
      canUpgrade && JumpMgr.Ins.hasTarget('HeroSkinPanel') && getHeroSkinCfgsByCode(hero.code).length > 0;
    const hasDetails = JumpMgr.Ins.hasTarget('HeroAttrDetailView');
    growthButton.node.active = canUpgrade && step.kind !== 'none';
    this.node('maxLevelTips').active = isOwn && step.kind === 'none';
    this.node('skinBtn').active = hasSkins;
    this.node('heroAllAttrBtn').active = hasDetails;
    this.node('more').active = hasSkins || hasDetails;
    // The button and the wardrobe are already hidden at this point, so their text and red dots
    // aren't needed.
    if (!canUpgrade) return;
    growthButton.showStep(step, (levels) => `升${levels}级`);
    showRedDot(growthButton.node, canUpgradeHero(hero));
    showRedDot(this.node('skinBtn'), HeroDermaModule.Ins.isHeroCanActiveSkin(hero.code));
  }

  /**
   * Lets the numbers count up to their new values. Shows the gained attributes over the skills, so that the numbers
   * stay visible.
   */
  private showGrowth(previous: Hero, hero: Hero, numbers: readonly number[]): void {
    this.numberAnimation.animateTo(numbers);
    // Attributes can change without a level gain. From level 10 to level 10 the numbers still
    // animate, but no gains pop up.
    if ((hero.level ?? 1) <= (previous.level ?? 1)) return;
    PopAttrMgr.Ins.show(previous.attr ?? [], hero.attr ?? [], this.node('skill_line').worldRect());
  }

  private showSkills(hero: Hero): void {
    // The slot number is passed on as `skillAwakeLevel`, next to the hero's own awakening count.
    // Skills in slot 0 are left out.
    const skills = skillsOf(hero).filter(({ slot }) => slot > 0);
    this.component('heroSkills', ListView).dataProvider = skills.map(
      ({ code, slot: skillAwakeLevel, rank, isOpen: unlock }): SkillAwakeItem => ({
        code,
        rank,
        unlock,
        heroCode: hero.code,
        skillAwakeLevel,
        heroCurAwakedLevel: this._isAwakeView(),
      }),
    );
  }

  /**
   * Receives fractional values while the animation runs. Texts are rounded, but the bar uses the
   * exact level and so moves smoothly: level 10.4 of 20 gives "Lv.10", "10/20" and a progress of
   * 0.52.
   */
  private writeNumbers([level, ...values]: readonly number[]): void {
    const { code, sectionLevel } = this.hero ?? {};
    const maxLevel = HeroUtils.getHeroMaxLevel(code, sectionLevel);
    this.label('lb_level').string = `Lv.${Math.round(level)}`;
    this.label('lb_cap').string = `${Math.round(level)}/${maxLevel}`;
    this.component('levelBar', ProgressBar).progress = level / maxLevel;
    const rows = BASE_ATTRIBUTES.map((type, i): HeroAttr => ({ type, value: Math.round(values[i]) }));
    const list = this.component('heroAttrs', ListView);
    // The first call fills the list. Later calls update the rows in place, which works because the
    // number and order of rows are fixed by `BASE_ATTRIBUTES`.
    if (list.dataProvider.length === 0) list.dataProvider = rows;
    else for (const [i, row] of rows.entries()) list.updateOneItem(i, row);
  }
}
