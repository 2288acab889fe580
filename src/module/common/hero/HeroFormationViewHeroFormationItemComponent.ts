import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import type { UpgradedHero } from '#config/growth/HeroUtils';
import { PROFESSION_CONFIG } from '#define/Profession';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { HeroDynamicModel } from './HeroDynamicModel';
import { heroLoaderOf, heroModelPathOf, heroNameOf } from './heroDisplay';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroFormationViewHeroFormationItemComponent: HeroFormationViewHeroFormationItemComponent;
  }
}

/** Position in a formation. Without a hero it is free. */
export interface FormationSlot {
  readonly hero?: UpgradedHero;
}

const STAR_GAP = -15;
const ADD_PICTURE = 'hero/ui/formation/bz_img_tianjia';
/** Colour of the star background for heroes whose own colour has no background. */
const FALLBACK_COLOR = 4;
const STAR_BACKGROUNDS: Readonly<Record<number, string>> = { [FALLBACK_COLOR]: 'zi', 5: 'cheng', 6: 'hong' };

/** Maximum width of a name in pixels. Longer ones would overlap their neighbours. */
const MAX_NAME_WIDTH = 160;

/** Shows a position of a formation, with its hero. */
@RefClass
export class HeroFormationViewHeroFormationItemComponent extends BaseItemRenderComponent<FormationSlot> {
  /**
   * Picture that marks a position where a hero can be placed. Missing in layouts where the formation can't be changed.
   */
  base: GameSprite | null = null;
  /** Shown while the position is free. */
  free: Node | null = null;
  infoGroup!: Node;
  heroLevel!: Label;
  heroProfession: GameSprite | null = null;
  /** Row with the profession and the name, in layouts with enough space for both. */
  nameLine: Node | null = null;
  heroName!: Label;
  heroStarNode!: Node;
  heroNode!: Node;
  /** Contains the hero. Moves while the hero is on the way to this position. */
  wayNode!: Node;
  starBg!: GameSprite;
  /** Whether the hero looks to the left. */
  flipX = false;
  modelScale = 0.29;
  private moveTween: Tween | undefined;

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

  /** Hides the hero while it is shown elsewhere. */
  hideModel(): void {
    this.infoGroup.scaleX = 0;
  }

  returnToNormal(): void {
    this.dataChanged();
  }

  /** Does nothing, because a position doesn't change its look for a match. */
  setMatchState(): void {}

  /**
   * Moves the hero to this position with an animation. It starts at the point `x`, `y` relative to the position, and
   * with the scale `startScale`.
   */
  moveFrom(x: number, y: number, startScale = 1): void {
    const { wayNode } = this;
    wayNode.setPosition(x, y);
    wayNode.scale = startScale;
    this.moveTween?.stop();
    this.moveTween = tween(wayNode).to(0.2, { x: 0, y: 0, scale: 1 }, { easing: 'outCubic' }).start();
  }

  override dataChanged(): void {
    const { hero } = this.data;
    // A newer client may have heroes that this one doesn't know.
    const knownHero = hero && heroLoaderOf(hero).isKnown ? hero : undefined;
    this.infoGroup.scaleX = knownHero ? 1 : 0;
    if (this.free) this.free.active = !knownHero;
    if (this.base) this.base.source = knownHero ? '' : ADD_PICTURE;
    this.model.model = knownHero ? heroModelPathOf(knownHero) : '';
    if (knownHero) this.showHero(knownHero);
  }

  private showHero(hero: UpgradedHero): void {
    const { modelScale } = this;
    const { color, profession, initStar } = heroLoaderOf(hero).config;
    this.heroNode.setScale(this.flipX ? -modelScale : modelScale, modelScale);
    this.heroLevel.string = `Lv.${hero.level ?? 1}`;
    this.heroName.string = heroNameOf(hero);
    if (this.nameLine) this.nameLine.scale = Math.min(1, MAX_NAME_WIDTH / this.heroName.node.width);
    if (this.heroProfession) this.heroProfession.source = PROFESSION_CONFIG[profession]?.smallIcon ?? '';
    this.starBg.source = `hero/ui/formation/bz_img_jdt${STAR_BACKGROUNDS[color] ?? STAR_BACKGROUNDS[FALLBACK_COLOR]}`;
    this.heroStarNode.getComponent(HeroStarComponent)!.data = { starLevel: initStar, gap: STAR_GAP };
  }
}
