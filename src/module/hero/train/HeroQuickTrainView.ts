import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { RuneModule, RuneModuleEventType } from '../../gear/RuneModule';
import { autoContinue } from '../../growth/autoContinue';
import { showRedDot } from '../../growth/showRedDot';
import { SummonerModule, SummonerModuleEventType } from '../../summoner/SummonerModule';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import { watchUpgradeConditions } from '../watchUpgradeConditions';
import { HeroWindow } from './HeroWindow';
import { HERO_PAGES, type HeroPageData, HeroQuickTrainSubViewType, listUnlockedPages } from './heroPages';

export { HeroQuickTrainSubViewType };

export interface HeroTraining {
  readonly heroUuid: string;
  /** Page that is shown first. */
  readonly type?: HeroQuickTrainSubViewType;
  /**
   * Uuids of the heroes between which the arrows switch. By default, these are all heroes of the formation, or all
   * other heroes if the shown hero isn't in the formation.
   */
  readonly uuids?: readonly string[];
}

const { UpLevel, Equip, UpStar, Rune } = HeroQuickTrainSubViewType;
const PAGES = [UpLevel, Equip, UpStar, Rune];
/** Pixels that a finger must move to switch to another hero. */
const MIN_SWIPE_DISTANCE = 60;

/** Window in which the player upgrades a hero. */
@RefClass
export class HeroQuickTrainView extends HeroWindow<HeroTraining> {
  override readonly skinName = 'hero/prefabs/heroTrainPanel';
  private uuids: readonly string[] = [];
  /** Heroes whose data were requested. The server updates heroes outside the formation only on request. */
  private readonly requestedHeroes = new Set<string>();

  override addEvents(): void {
    super.addEvents();
    this.onTap('lastOneBtn', () => this.switchBy(-1));
    this.onTap('nextOneBtn', () => this.switchBy(1));
    this.listen(this.node('touchChangeNode'), TouchEvent.Offer, this.onSwipe);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => this.runOnNextFrame(this._updateHeroInfo));
    this.listen(RuneModule.Ins, RuneModuleEventType.RunePutAndDown, this.onRunesWorn);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () => {
      this.requestedHeroes.clear();
      this.runOnNextFrame(this._updateHeroInfo);
    });
    watchUpgradeConditions(this, this.showDots);
  }

  /**
   * Forgets which heroes were requested. Heroes may become stronger while the view is closed, so their data must be
   * requested again.
   */
  override onClose(): void {
    super.onClose();
    this.requestedHeroes.clear();
  }

  override updateView({ heroUuid, type = UpLevel, uuids }: HeroTraining): void {
    const hero = HeroModule.Ins.getHero(heroUuid);
    if (!hero) {
      this.close();
      return;
    }
    this.uuids = uuids ?? listSwitchableHeroes(hero);
    for (const arrow of ['lastOneBtn', 'nextOneBtn']) this.node(arrow).active = this.uuids.length > 1;
    this.showTabs(listUnlockedPages(PAGES), type);
    this.displayHero(hero);
    this.showPage();
  }

  protected override pageDataOf({ uuid = '' }: Hero): HeroPageData {
    return { myHeroUuid: uuid };
  }

  protected override moveHeroForPage(type: HeroQuickTrainSubViewType, seconds?: number): void {
    const isRunePage = type === Rune;
    for (const name of ['lastOneBtn', 'nextOneBtn']) {
      this.node(name).opacity = isRunePage ? 0 : 255;
      this.getButton(name).enabled = !isRunePage;
    }
    super.moveHeroForPage(type, seconds);
  }

  private _updateHeroInfo(): void {
    const previous = this.hero;
    const hero = HeroModule.Ins.getHero(previous?.uuid);
    if (!hero) {
      this.close();
      return;
    }
    this.displayHero(hero);
    if ((hero.level ?? 1) > (previous?.level ?? 1)) this.model.cheer();
  }

  private displayHero(hero: Hero, side = 0): void {
    const { uuid = '', pos } = hero;
    if (!pos && !this.requestedHeroes.has(uuid)) HeroModule.Ins.getLastestHeroInfo([uuid]);
    this.requestedHeroes.add(uuid);
    this.showHero(hero, side);
    this.runOnNextFrame(this.showDots);
  }

  private showDots(): void {
    const { hero } = this;
    if (!hero) return;
    this.updateTabDots(hero);
    const hasRedDot = (other: Hero | undefined) => other && PAGES.some((type) => HERO_PAGES[type].hasRedDot?.(other));
    showRedDot(this.node('nextOneBtn'), this.otherHeroes.some(hasRedDot));
  }

  /** All other heroes, beginning with the one that the right arrow leads to. */
  private get otherHeroes(): readonly (Hero | undefined)[] {
    const { uuids } = this;
    const index = uuids.indexOf(this.hero?.uuid ?? '');
    return [...uuids.slice(index + 1), ...uuids.slice(0, index)].map((uuid) => HeroModule.Ins.getHero(uuid));
  }

  private switchBy(direction: -1 | 1): void {
    this.switchTo(this.otherHeroes.at(direction === 1 ? 0 : -1), direction);
  }

  private switchTo(hero: Hero | undefined, direction: -1 | 1): void {
    if (!hero) return;
    this.displayHero(hero, direction);
    this.showPage();
  }

  /**
   * Once the hero wears the best runes, switches to the next hero of the formation that can wear better ones. The rune
   * page has no arrows for this.
   */
  private onRunesWorn(): void {
    const { hero } = this;
    if (this.page !== Rune || !hero?.pos || RuneModule.Ins.canWearBetterRune(hero.uuid)) return;
    const next = this.otherHeroes.find((other) => other?.pos && RuneModule.Ins.canWearBetterRune(other.uuid));
    if (next) autoContinue(this.node('btn_close'), () => this.switchTo(next, 1));
  }

  private onSwipe(touch: Touch): void {
    const distance = touch.x - touch.startX;
    if (Math.abs(distance) < MIN_SWIPE_DISTANCE || !this.getButton('nextOneBtn').enabled) return;
    touch.capture(this.node('touchChangeNode'));
    this.switchBy(distance < 0 ? 1 : -1);
  }
}

/** Returns the heroes of the formation by position if `hero` is one of them, otherwise all heroes outside it. */
function listSwitchableHeroes(hero: Hero): readonly string[] {
  const heroes = hero.pos ? HeroModule.Ins.getOnPosHerosInfo() : HeroModule.Ins.heroList.filter(({ pos }) => !pos);
  return heroes.map(({ uuid = '' }) => uuid);
}
