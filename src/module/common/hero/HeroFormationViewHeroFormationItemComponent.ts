import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import { HeroUtils, type RaisedHero } from '#config/growth/HeroUtils';
import { PROFESSION_CONFIG } from '#define/Profession';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { HeroDataLoader } from '../../entity/loader/HeroDataLoader';
import { HeroDynamicModel } from './HeroDynamicModel';

declare module '#engine/layout/Parts' {
  interface Parts {
    HeroFormationViewHeroFormationItemComponent: HeroFormationViewHeroFormationItemComponent;
  }
}

/** A place of a formation; without a hero it is free. */
export interface FormationSlot {
  readonly hero?: RaisedHero;
}

const STAR_GAP = -15;
const ADD_MARK = 'hero/ui/formation/bz_img_tianjia';
/** By the colour of the hero; all others look like the lowest. */
const LOWEST = 4;
const GROUNDS: Readonly<Record<number, string>> = { [LOWEST]: 'zi', 5: 'cheng', 6: 'hong' };

/** One place of a formation, with the hero that stands there. */
@RefClass
export class HeroFormationViewHeroFormationItemComponent extends BaseItemRenderComponent<FormationSlot> {
  /** Shows that a hero can come here. Where nobody can change anything, layouts leave it out. */
  base: GameSprite | null = null;
  infoGroup!: Node;
  heroLevel!: Label;
  heroProfession: GameSprite | null = null;
  heroName!: Label;
  heroStarNode!: Node;
  heroNode!: Node;
  /** Holds the hero, and moves while it is still on its way here. */
  wayNode!: Node;
  starBg!: GameSprite;
  /** Lets the hero look to the left. */
  flipX = false;
  modelScale = 0.29;
  private motion: Tween | undefined;

  get model(): HeroDynamicModel {
    return this.heroNode.getComponent(HeroDynamicModel)!;
  }

  override onLoad(): void {
    this.model.qualityLevel = MODEL_QUALITY.LOW;
  }

  setData(slot: FormationSlot): void {
    this.data = slot;
  }

  hasHero(): boolean {
    return this.data?.hero !== undefined;
  }

  /** The hero is elsewhere for the moment. */
  hideModel(): void {
    this.infoGroup.scaleX = 0;
  }

  returnToNormal(): void {
    this.dataChanged();
  }

  /** Places look the same before a match. */
  setMatchState(): void {}

  /** The hero comes from a point beside its own, where it was so many times as large. */
  arrive(x: number, y: number, size = 1): void {
    const { wayNode } = this;
    wayNode.setPosition(x, y);
    wayNode.scale = size;
    this.motion?.stop();
    this.motion = tween(wayNode).to(0.2, { x: 0, y: 0, scale: 1 }, { easing: 'outCubic' }).start();
  }

  override dataChanged(): void {
    const loader = loaderOf(this.data.hero);
    this.infoGroup.scaleX = loader ? 1 : 0;
    if (this.base) this.base.source = loader ? '' : ADD_MARK;
    this.model.model = loader ? ResPathUtils.getCharacterPath(loader.model) : '';
    if (loader) this.showHero(this.data.hero!, loader);
  }

  private showHero({ level = 1, sectionLevel }: RaisedHero, { config, name }: HeroDataLoader): void {
    const { modelScale } = this;
    const { color, profession, initStar } = config;
    this.heroNode.setScale(this.flipX ? -modelScale : modelScale, modelScale);
    this.heroLevel.string = `Lv.${level}`;
    this.heroName.string = name + HeroUtils.getHeroNameSuffix(sectionLevel);
    if (this.heroProfession) this.heroProfession.source = PROFESSION_CONFIG[profession]?.smallIcon ?? '';
    this.starBg.source = `hero/ui/formation/bz_img_jdt${GROUNDS[color] ?? GROUNDS[LOWEST]}`;
    this.heroStarNode.getComponent(HeroStarComponent)!.data = { starLevel: initStar, gap: STAR_GAP };
  }
}

/** A newer client may have heroes that this one doesn't know. */
function loaderOf(hero: RaisedHero | undefined): HeroDataLoader | undefined {
  if (!hero) return undefined;
  const loader = new HeroDataLoader();
  loader.init({ type: Entity.EEntityTypeHero, code: hero.code ?? 0 });
  loader.showAvatar = hero.dermaCode ?? 0;
  return loader.isKnown ? loader : undefined;
}
