import { HeroColorItem } from '#component/item/HeroColorItem';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CommonFightCapComponent } from '#component/widget/CommonFightCapComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BasePanel } from '#core/view/BasePanel';
import { PROFESSION_CONFIG } from '#define/Profession';
import { ClassUtils } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Point } from '#engine/scene/BaseNode';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import type { View } from '#extension/view/View';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { heroLoaderOf, heroModelPathOf, heroNameOf } from '../../common/hero/heroDisplay';
import { nameColor } from '../../common/nameColor';
import { showTabRedDots } from '../../growth/showRedDot';
import { HeroModule } from '../HeroModule';
import { HERO_PAGES, type HeroPageData, type HeroQuickTrainSubViewType } from './heroPages';
import './HeroUpLevelSubView';

/** Seconds in which the hero moves to its position above the next page. */
const MOVE_SECONDS = 0.2;
/** y position of the corner with the name, on the shortest supported screen. */
const CORNER_Y = 388;

/** Window with a hero and pages about it. The hero belongs to the player, to a battle team or to another player. */
export abstract class HeroWindow<D> extends BasePanel<D> {
  protected hero: Hero | undefined;
  /** Pixels by which the pages are moved down to leave more space for the hero. Must match the layout. */
  protected readonly pageShift: number = 0;
  /** Position of the hero's name on pages that don't use the corners of the window. */
  private cornerNamePosition: Point = { x: 0, y: 0 };

  protected get model(): HeroDynamicModel {
    return this.component('heroDynamicModel', HeroDynamicModel);
  }

  private get tabs(): TabBarComponent {
    return this.component('tabbar', TabBarComponent);
  }

  protected get page(): HeroQuickTrainSubViewType {
    return this.tabs.currentIndex;
  }

  private get pages(): ViewStackComponent {
    return this.component('subViewContent', ViewStackComponent);
  }

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    const { x, y } = this.node('name_ground');
    this.cornerNamePosition = { x, y };
    this.tabs.onItemSelectCallback = (type) => this._openSubView(type);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(engine.events, EngineEvent.Resize, () => this.moveHeroForPage(this.page));
  }

  /**
   * Forgets the hero, so that the hero speaks again when the window is next opened, even if the window shows the same
   * hero.
   */
  override onClose(): void {
    this.hero = undefined;
  }

  protected abstract pageDataOf(hero: Hero): HeroPageData;

  /** Shows a tab for each of the pages whose view exists. */
  protected showTabs(types: readonly HeroQuickTrainSubViewType[], initialPage: HeroQuickTrainSubViewType): void {
    const availablePages = types.filter((type) => JumpMgr.Ins.hasTarget(HERO_PAGES[type].viewName));
    this.tabs.currentIndex = availablePages.includes(initialPage) ? initialPage : availablePages[0];
    this.tabs.setData(
      availablePages.map((index) => ({ index, text: HERO_PAGES[index].text, icon: HERO_PAGES[index].icon })),
    );
  }

  protected updateTabDots(hero: Hero): void {
    showTabRedDots(this.tabs, (type: HeroQuickTrainSubViewType) => HERO_PAGES[type].hasRedDot?.(hero) === true);
  }

  /** Hides the hero and the pages until `showHero` is called. */
  protected hideHero(): void {
    this.hero = undefined;
    for (const name of ['shown', 'subViewContent']) this.node(name).active = false;
  }

  /**
   * Shows a hero above the pages. `side` is the side from which the hero moves in: -1 is left, 1 is right, and 0 shows
   * the hero without movement.
   */
  protected showHero(hero: Hero, side = 0): void {
    const previous = this.hero;
    if (hero === previous) return;
    this.hero = hero;
    for (const name of ['shown', 'subViewContent']) this.node(name).active = true;
    this.showHeroInfo(hero);
    const { uuid, code = 0, fightCap = 0 } = hero;
    const strengthDisplay = this.component('heroFight', CommonFightCapComponent);
    const isOtherHero = uuid !== previous?.uuid;
    if (isOtherHero) strengthDisplay.current = fightCap;
    strengthDisplay.data = fightCap;
    if (!isOtherHero) return;
    HeroModule.Ins.playHeroVoice(code);
    if (side) this.slideIn(side);
  }

  /** Opens the chosen page, or updates it. */
  protected showPage(): void {
    this._openSubView(this.page);
  }

  protected _openSubView(type: HeroQuickTrainSubViewType): void {
    const view = ClassUtils.getClass<View>(HERO_PAGES[type].viewName);
    if (!view || !this.hero) return;
    // Whether no page is open yet. The first page opens without a transition, so the hero is moved at once.
    const isFirst = !this.pages.getCurView();
    if (isFirst) this.moveHeroForPage(type);
    this.pages.open(view, this.pageDataOf(this.hero), () => this.moveHeroForPage(type, isFirst ? 0 : MOVE_SECONDS));
  }

  /** Moves the hero, its stars and its strength to their positions for a page. */
  protected moveHeroForPage(type: HeroQuickTrainSubViewType, seconds = 0): void {
    const { text, placement } = HERO_PAGES[type];
    // Scale factor of the hero on tall screens. It is 1 on pages that show things around the hero.
    const tallScreenScale = placement.nameY === undefined ? 1 + engine.extraHeight / 1100 : 1;
    const pageShift = placement.hasOwnBackground ? 0 : this.pageShift;
    this.label('title').string = text;
    if (placement.hasOwnBackground && seconds > 0) this.runLater(seconds, this.updateBackground);
    else this.node('ground').active = !placement.hasOwnBackground;
    const moveNode = (name: string, target: { y: number; scale?: number }) => {
      const node = this.node(name);
      if (seconds > 0) tween(node).to(seconds, target, { easing: 'outCubic' }).start();
      else Object.assign(node, target);
    };
    const feetY = placement.feetY - pageShift - this.node('touchChangeNode').y;
    moveNode('heroDynamicModel', { y: feetY, scale: placement.scale * tallScreenScale * (1 + pageShift / 600) });
    moveNode('heroStarBig', { y: placement.starsY - pageShift });
    moveNode('heroFight', { y: placement.strengthY - pageShift });
    moveNode('subViewContent', { y: -pageShift });
    this.positionName(placement.nameY);
  }

  /**
   * Shows or hides the window's background after a page has moved in. Pages with their own background don't need it.
   */
  private updateBackground(): void {
    this.node('ground').active = !HERO_PAGES[this.page].placement.hasOwnBackground;
  }

  /** Places the hero's name in the corner of the window, or above the hero's head if the page uses the corners. */
  private positionName(nameY: number | undefined): void {
    const isCorner = nameY === undefined;
    const corner = this.node('corner');
    corner.y = CORNER_Y + (isCorner ? engine.extraHeight : 0);
    const name = this.node('name_ground');
    name.setAnchor(isCorner ? 0 : 0.5, 0.5);
    name.setPosition(isCorner ? this.cornerNamePosition.x : 0, isCorner ? this.cornerNamePosition.y : nameY - CORNER_Y);
    this.node('profession').active = isCorner;
    this.node('onFormationGroup').opacity = isCorner ? 255 : 0;
    this.node('touchChangeNode').width = isCorner ? 636 : 0;
  }

  private showHeroInfo(hero: Hero): void {
    const { starLevel = 0, pos } = hero;
    const { color, profession, quality } = heroLoaderOf(hero).config;
    const { name, icon } = PROFESSION_CONFIG[profession] ?? PROFESSION_CONFIG[0];
    this.model.model = heroModelPathOf(hero);
    this.component('heroQualityItem', HeroColorItem).quality = quality;
    this.component('heroStarBig', HeroStarComponent).setData(starLevel);
    this.label('heroName').string = heroNameOf(hero);
    this.label('heroName').color = nameColor(color);
    this.sprite('professionIcon').source = icon;
    this.label('professionName').string = name;
    this.node('onFormationGroup').active = Boolean(pos);
  }

  private slideIn(side: number): void {
    const { node } = this.model;
    node.x = side * 90;
    tween(node).to(0.22, { x: 0 }, { easing: 'outCubic' }).start();
  }
}
