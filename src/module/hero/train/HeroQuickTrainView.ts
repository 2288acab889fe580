import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { RuneModule, RuneModuleEventType } from '../../gear/RuneModule';
import { leadOn } from '../../growth/leadOn';
import { showDot } from '../../growth/showDot';
import { SummonerModule, SummonerModuleEventType } from '../../summoner/SummonerModule';
import { EHeroEventType } from '../EHeroEventType';
import { followMeans } from '../followMeans';
import { HeroModule } from '../HeroModule';
import { HeroWindow } from './HeroWindow';
import { HERO_PAGES, type HeroPageData, HeroQuickTrainSubViewType, openPages } from './heroPages';

export { HeroQuickTrainSubViewType };

export interface HeroTraining {
  readonly heroUuid: string;
  /** The first page. */
  readonly type?: HeroQuickTrainSubViewType;
  /** Those whom the arrows lead to; without them the formation, or all who don't fight. */
  readonly uuids?: readonly string[];
}

const { UpLevel, Equip, UpStar, Rune } = HeroQuickTrainSubViewType;
const PAGES = [UpLevel, Equip, UpStar, Rune];
/** How far a finger moves until another hero comes. */
const SWIPE = 60;

/** Where the player raises a hero. */
@RefClass
export class HeroQuickTrainView extends HeroWindow<HeroTraining> {
  override skinName = 'hero/prefabs/heroTrainPanel';
  private uuids: readonly string[] = [];
  /** Those whom the server has been asked about: it tells of those who don't fight only then. */
  private readonly asked = new Set<string>();

  override addEvents(): void {
    super.addEvents();
    this.onTap('lastOneBtn', () => this.stepBy(-1));
    this.onTap('nextOneBtn', () => this.stepBy(1));
    this.listen(this.getElm('touchChangeNode')!, TouchEvent.Offer, this.onSwipe);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, () => this.nextFrame(this._updateHeroInfo));
    this.listen(RuneModule.Ins, RuneModuleEventType.RunePutAndDown, this.onRunesWorn);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () => {
      this.asked.clear();
      this.nextFrame(this._updateHeroInfo);
    });
    followMeans(this, this.showDots);
  }

  /** Until he is looked at again, all kinds of things may make him stronger. */
  override onClose(): void {
    super.onClose();
    this.asked.clear();
  }

  override updateView({ heroUuid, type = UpLevel, uuids }: HeroTraining): void {
    const hero = HeroModule.Ins.getHero(heroUuid);
    if (!hero) {
      this.close();
      return;
    }
    this.uuids = uuids ?? comradesOf(hero);
    for (const arrow of ['lastOneBtn', 'nextOneBtn']) this.getElm(arrow)!.active = this.uuids.length > 1;
    this.showTabs(openPages(PAGES), type);
    this.showOne(hero);
    this.showPage();
  }

  protected override pageDataOf({ uuid = '' }: Hero): HeroPageData {
    return { myHeroUuid: uuid };
  }

  protected override takeStand(type: HeroQuickTrainSubViewType, seconds?: number): void {
    const isAlone = type === Rune;
    for (const name of ['lastOneBtn', 'nextOneBtn']) {
      this.getElm(name)!.opacity = isAlone ? 0 : 255;
      this.button(name).enabled = !isAlone;
    }
    super.takeStand(type, seconds);
  }

  private _updateHeroInfo(): void {
    const old = this.hero;
    const hero = HeroModule.Ins.getHero(old?.uuid);
    if (!hero) {
      this.close();
      return;
    }
    this.showOne(hero);
    if ((hero.level ?? 1) > (old?.level ?? 1)) this.model.cheer();
  }

  private showOne(hero: Hero, side = 0): void {
    const { uuid = '', pos } = hero;
    if (!pos && !this.asked.has(uuid)) HeroModule.Ins.getLastestHeroInfo([uuid]);
    this.asked.add(uuid);
    this.showHero(hero, side);
    this.nextFrame(this.showDots);
  }

  private showDots(): void {
    const { hero } = this;
    if (!hero) return;
    this.lightTabs(hero);
    const waits = (other: Hero | undefined) => other && PAGES.some((type) => HERO_PAGES[type].isLit?.(other));
    showDot(this.getElm('nextOneBtn')!, this.others.some(waits));
  }

  /** All others, beginning with the one on the right. */
  private get others(): readonly (Hero | undefined)[] {
    const { uuids } = this;
    const place = uuids.indexOf(this.hero?.uuid ?? '');
    return [...uuids.slice(place + 1), ...uuids.slice(0, place)].map((uuid) => HeroModule.Ins.getHero(uuid));
  }

  private stepBy(way: -1 | 1): void {
    this.goTo(this.others.at(way === 1 ? 0 : -1), way);
  }

  private goTo(hero: Hero | undefined, way: -1 | 1): void {
    if (!hero) return;
    this.showOne(hero, way);
    this.showPage();
  }

  /** The page of runes has no arrows: a fighter who wears the best there is makes way for the next one who could wear more. */
  private onRunesWorn(): void {
    const { hero } = this;
    if (this.page !== Rune || !hero?.pos || RuneModule.Ins.canWearBetter(hero.uuid)) return;
    const next = this.others.find((other) => other?.pos && RuneModule.Ins.canWearBetter(other.uuid));
    if (next) leadOn(this.getElm('btn_close')!, () => this.goTo(next, 1));
  }

  private onSwipe(touch: Touch): void {
    const distance = touch.x - touch.startX;
    if (Math.abs(distance) < SWIPE || !this.button('nextOneBtn').enabled) return;
    touch.capture(this.getElm('touchChangeNode')!);
    this.stepBy(distance < 0 ? 1 : -1);
  }
}

/** Those who stand where the hero does: in the formation by their places, or beside it. */
function comradesOf(hero: Hero): readonly string[] {
  const comrades = hero.pos ? HeroModule.Ins.getOnPosHerosInfo() : HeroModule.Ins.heroList.filter(({ pos }) => !pos);
  return comrades.map(({ uuid = '' }) => uuid);
}
