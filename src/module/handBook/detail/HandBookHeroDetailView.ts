/*
 * Fills the hero panel of the handbook from table rows alone. `updateView` stores the hero's code,
 * draws the fixed parts through `showHero`, lists the skills and resets the level tabs. Switching
 * a tab runs only `showAttributes`, which reads the stored code again and recalculates the level,
 * the attributes and the strength.
 */
import { HeroColorItem } from '#component/item/HeroColorItem';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CommonFightCapComponent } from '#component/widget/CommonFightCapComponent';
import { skillsOf } from '#config/growth/heroSkills';
import type { EntityRecord } from '#config/schema/entities';
import { HeroLO, HeroUpgradeCostsLO } from '#config/tables/hero';
import { AvatarLO } from '#config/tables/item';
import { BasePanel } from '#core/view/BasePanel';
import { PROFESSION_CONFIG } from '#define/Profession';
import { getHeroBgByColor } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { nameColor } from '../../common/nameColor';
import { HeroModule } from '../../hero/HeroModule';
import type { SkillAwakeItem } from '../../hero/star/HeroSkillAwakeComp';
import { estimateStrength, getAttributesAtLevel } from './heroAttributes';
import '#component/widget/HeroAttrItemComponent';
import '../../hero/star/HeroSkillAwakeComp';

/** Level for which the hero's attributes are shown: the first or the highest. */
export enum HeroDisplayType {
  /**
   * These values are also the tab indexes, so the callback of the tab bar can pass its argument
   * straight to `showAttributes`.
   */
  First = 1,
  Top = 2,
}

export interface HeroDetailData {
  readonly data: Pick<EntityRecord, 'code'>;
}

/** Shows a hero with the values of the tables, not one that the player owns. */
@RefClass
export class HandBookHeroDetailView extends BasePanel<HeroDetailData> {
  override readonly skinName = 'handBook/prefabs/handBookHeroDetailView';
  private code = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.component('levels', TabBarComponent).onItemSelectCallback = (type) => this.showAttributes(type);
  }

  /**
   * The code has to be stored first, since `showAttributes` takes the hero from the field and not
   * from a parameter. For a code without a table row, the content is hidden and nothing else is
   * filled.
   */
  override updateView({ data: { code } }: HeroDetailData): void {
    this.code = code;
    const row = HeroLO.get(code);
    this.node('shown').active = row !== undefined;
    if (!row) return;
    this.showHero(row);
    // Skills in slot 0 are left out. For the others the slot number also serves as the awake
    // level: the skill in slot 2 is shown with awake level 2.
    this.component('skills', ListView).dataProvider = skillsOf({ code })
      .filter(({ slot }) => slot > 0)
      .map(
        ({ code: skill, slot }): SkillAwakeItem => ({
          code: skill,
          heroCode: code,
          skillAwakeLevel: slot,
          isHandBook: true,
        }),
      );
    const levels = this.component('levels', TabBarComponent);
    // Returns to the first level, because the panel may have been left on the highest level for
    // another hero.
    levels.currentIndex = HeroDisplayType.First;
    levels.setData([
      { index: HeroDisplayType.First, text: '初始' },
      { index: HeroDisplayType.Top, text: '满级' },
    ]);
    this.showAttributes(HeroDisplayType.First);
  }

  /**
   * Plays the voice for the code that `updateView` stored, so it depends on that call having come
   * first.
   */
  override show(): void {
    HeroModule.Ins.playHeroVoice(this.code);
  }

  private showHero({ code, color, quality, initStar, profession, avatarCode }: HeroLO): void {
    // A profession without an entry of its own falls back to entry 0.
    const { name, icon } = PROFESSION_CONFIG[profession] ?? PROFESSION_CONFIG[0];
    this.component('heroDynamicModel', HeroDynamicModel).code = code;
    this.component('heroQualityItem', HeroColorItem).quality = quality;
    this.component('heroStarBig', HeroStarComponent).setData(initStar);
    // Node colours are numbers, so the leading "#" is cut off and the rest is read as hexadecimal:
    // "#5D5D5D" would become 6118749.
    this.node('poster_ground').color = Number.parseInt(getHeroBgByColor(color).slice(1), 16);
    this.label('heroName').string = AvatarLO.get(avatarCode)?.name ?? '';
    this.label('heroName').color = nameColor(color);
    this.sprite('professionIcon').source = icon;
    this.label('professionName').string = name;
  }

  private showAttributes(type: HeroDisplayType): void {
    const row = HeroLO.get(this.code);
    if (!row) return;
    // The highest level is that of the last row in the upgrade table, which therefore has to be
    // sorted by level. An empty table gives level 1.
    const level = type === HeroDisplayType.Top ? (HeroUpgradeCostsLO.store.getValues().at(-1)?.level ?? 1) : 1;
    const attributes = getAttributesAtLevel(row, level);
    this.label('lb_level').string = `Lv.${level}`;
    // Rows with an odd index get a background, so the stripes begin at the second row.
    this.component('attrs', ListView).dataProvider = attributes.map(([type, value], i) => ({
      type,
      value,
      toFixed: 0,
      showBackgroung: i % 2 === 1,
    }));
    // Uses the attributes just listed, so the strength changes along with the tab.
    this.component('heroFight', CommonFightCapComponent).current = estimateStrength(attributes);
  }
}
