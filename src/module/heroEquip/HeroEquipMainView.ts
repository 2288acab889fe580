/*
 * Drives a page on which the player picks a hero of the formation, sees the gear of that hero and
 * upgrades or resets it. `heroUuid` holds the choice, and nearly all drawing goes through
 * `redraw`, which is called on opening, on a new choice and when heroes, gear or upgrade
 * conditions change. `totalLevel` carries the previous sum of levels from one redraw to the next,
 * so that a rise can be told from a first display. For this reason `redraw` updates it last, and
 * choosing a hero sets it back to 0.
 */
import { HeroColorItem } from '#component/item/HeroColorItem';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { CommonFightCapComponent } from '#component/widget/CommonFightCapComponent';
import { HeroEquipUtils } from '#config/growth/gear/HeroEquipUtils';
import { EquipLO } from '#config/tables/equip';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { heroLoaderOf, heroModelPathOf, heroNameOf } from '../common/hero/heroDisplay';
import { nameColor } from '../common/nameColor';
import { ResourseBarComponent } from '../common/resource/ResourseBarComponent';
import { HeroEquipModule } from '../gear/HeroEquipModule';
import { watchGear } from '../gear/watchGear';
import { GrowthButton } from '../growth/GrowthButton';
import { HeroAttributeChanges } from '../growth/HeroAttributeChanges';
import { showRedDot } from '../growth/showRedDot';
import { EHeroEventType } from '../hero/EHeroEventType';
import { HeroModule } from '../hero/HeroModule';
import { watchUpgradeConditions } from '../hero/watchUpgradeConditions';
import { listPieceSlots, listTreasureSlots } from './gearSlots';
import { canUpgradeEquip, upgradeAllEquips } from './growEquip';
import type { HeroChoice } from './HeroEquipMainViewHeroItem';
import { resetEquips } from './resetEquips';
import './HeroEquipMainViewEquipItem';
import './HeroEquipMainViewHeroItem';

/**
 * Page for the equipment of the formation. Shows one hero at a time, with everything that the hero wears. The hero
 * stands on a shield that recruits hold up.
 */
@RefClass
export class HeroEquipMainView extends BaseView {
  override readonly skinName = 'heroEquip/prefabs/heroEquipMainView';
  private heroUuid = '';
  /**
   * Sum of the levels and ranks of all pieces of equipment that the shown hero wears; 0 until it has been calculated.
   */
  private totalLevel = 0;
  private readonly attributeChanges = new HeroAttributeChanges();

  private get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.heroUuid);
  }

  override get strengthChangeNode(): Node | null {
    return this.getElm('strength_place');
  }

  override addEvents(): void {
    const upgradeAllButton = this.component('oneKeyUpLevelBtn', GrowthButton);
    // The callback reads `heroUuid` at the time of the tap, so it acts on the hero shown then and
    // not on the one shown when the listener was added.
    this.onTap('oneKeyUpLevelBtn', () => upgradeAllEquips(this.heroUuid, upgradeAllButton));
    this.onTap('oneKeyRebornBtn', () => this.hero && resetEquips(this, 'oneKeyRebornBtn', this.hero));
    this.onTap('setSkillBtn', () => JumpMgr.Ins.jumpTo('SummonerBattleSkillSetPanel'));
    this.onRowTap('heroes', this.chooseHero);
    // Waits for the next frame, so the redraw runs after the current handling of the update has
    // finished.
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => this.runOnNextFrame(this.redraw));
    watchGear(this, this.redraw);
    watchUpgradeConditions(this, this.redraw);
  }

  /** Shows the first hero whose equipment has a red dot, or else the first hero of the formation. */
  override updateView(): void {
    const heroes = HeroModule.Ins.getOnPosHerosInfo();
    const heroWithDot = heroes.find(({ uuid }) => HeroEquipModule.Ins.isHeroHaveEquipRed(uuid));
    // With an empty formation, `heroes[0]` is undefined and the id becomes '', which makes
    // `redraw` show the empty view.
    this.heroUuid = (heroWithDot ?? heroes[0])?.uuid ?? '';
    // Reset before `redraw`, so that opening the page never counts as an upgrade, even if an
    // earlier sum was lower.
    this.totalLevel = 0;
    this._updateResourceBar();
    this.redraw();
  }

  private chooseHero({ hero }: HeroChoice): void {
    const { uuid = '', code = 0 } = hero ?? {};
    // A row entry without a hero is ignored, and so is the hero already shown: going on would
    // replay the voice and forget `totalLevel`.
    if (!hero || uuid === this.heroUuid) return;
    this.heroUuid = uuid;
    // The sums of two heroes can't be compared. If the old hero had 40 and the new one has 52,
    // keeping 40 would make the new hero cheer without any upgrade.
    this.totalLevel = 0;
    HeroModule.Ins.playHeroVoice(code);
    this.redraw();
  }

  private redraw(): void {
    const heroes = HeroModule.Ins.getOnPosHerosInfo();
    // The chosen hero may have left the formation since the last redraw. The first hero then takes
    // over, or '' if none is left.
    if (!heroes.some(({ uuid }) => uuid === this.heroUuid)) this.heroUuid = heroes[0]?.uuid ?? '';
    const { hero, heroUuid } = this;
    for (const name of ['shown', 'lift', 'page']) this.node(name).active = hero !== undefined;
    this.node('emptyView').active = hero === undefined;
    // Everything below needs a hero. The nodes were switched above, so the empty view is already
    // visible at this point.
    if (!hero) return;
    this.showHero(hero);
    this.attributeChanges.show(hero, this.node('hero_shadow').worldRect());
    // Compares objects, not ids: an entry is marked as selected only if `getHero` returns the very
    // object that is in the formation list.
    const choices = heroes.map((each): HeroChoice => ({ hero: each, selected: each === hero }));
    this.component('heroes', ScrollerListComponent).replaceAll(choices);
    this.component('pieces', ListView).dataProvider = listPieceSlots(heroUuid);
    this.component('treasures', ListView).dataProvider = listTreasureSlots(heroUuid);
    // Colour and red dot follow different tests. The colour needs one piece that passes
    // `canUpgradeEquip`, while the dot asks `isCanOneKeyUpLevel` for the whole hero, so they can
    // differ.
    const canUpgrade = HeroEquipModule.Ins.getEquips(heroUuid).some(canUpgradeEquip);
    this.component('oneKeyUpLevelBtn', GrowthButton).color = canUpgrade ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
    showRedDot(this.node('oneKeyUpLevelBtn'), HeroEquipModule.Ins.isCanOneKeyUpLevel(heroUuid));
    // Must stay after `showHero`, which still needs the old `totalLevel` to recognise the first
    // display of a hero.
    this.updateTotalLevel();
  }

  private showHero(hero: Hero): void {
    const { starLevel = 0, fightCap = 0 } = hero;
    const { color, quality } = heroLoaderOf(hero).config;
    this.component('heroDynamicModel', HeroDynamicModel).model = heroModelPathOf(hero);
    this.component('heroQualityItem', HeroColorItem).quality = quality;
    this.component('heroStars', HeroStarComponent).setData(starLevel);
    this.label('heroName').string = heroNameOf(hero);
    this.label('heroName').color = nameColor(color);
    const strengthDisplay = this.component('heroFight', CommonFightCapComponent);
    // `totalLevel` is 0 only until the first redraw of a hero is complete. In that case `current`
    // is set to the same value as `data`; on later redraws `current` is left alone and just `data`
    // gets the new strength.
    if (!this.totalLevel) strengthDisplay.current = fightCap;
    strengthDisplay.data = fightCap;
  }

  /** Calculates the total level of the hero's equipment. If it has risen, the hero cheers and the shield moves. */
  private updateTotalLevel(): void {
    const pieces = HeroEquipModule.Ins.getEquips(this.heroUuid);
    // A missing level counts as 1 and a missing rank as 0. Pieces with level 10 and rank 1, level
    // 9 and rank 1, and no values at all give 11 + 10 + 1 = 22.
    const totalLevel = pieces.reduce((sum, { level = 1, sectionLevel = 0 }) => sum + level + sectionLevel, 0);
    // The old sum has to be above 0, so the first calculation for a hero doesn't animate. An equal
    // or lower sum, as after taking levels back, is stored silently.
    if (this.totalLevel && totalLevel > this.totalLevel) this.playUpgradeAnimation();
    this.totalLevel = totalLevel;
  }

  private playUpgradeAnimation(): void {
    this.component('heroDynamicModel', HeroDynamicModel).cheer();
    const lift = this.node('lift');
    // Moves to y -12 in 0.07 seconds and settles back at 0, so the node ends where it rests.
    tween(lift).to(0.07, { y: -12 }).to(0.35, { y: 0 }, { easing: 'outBack' }).start();
  }

  /** Shows how much the player has of each currency and item that upgrades cost. */
  private _updateResourceBar(): void {
    const [code = 0] = EquipLO.store.getKeys();
    // The costs of level 2 for the first code in the table decide which resources the bar lists.
    const costs = HeroEquipUtils.getEquipLevelCfgCost(code, 2);
    // Keyed by item, so an item that occurs in several costs gets one entry, with the type of the
    // last. Costs starting [1, 8] and [2, 5] become 8 → 1 and 5 → 2; sorted by item they give [2,
    // 5, true] and [1, 8, true].
    const types = new Map(costs.map(([type, item]) => [item, type]));
    const data = [...types].sort(([a], [b]) => a - b).map(([item, type]) => [type, item, true] as const);
    this.component('resourceBar', ResourseBarComponent).setData({ data });
  }
}
