import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { HERO_COLOR_2_FRAME } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import type { MathLabel } from '#extension/component/MathLabel';
import type { Hero_GameDef_S2C as Hero } from '#proxy/GameDefProto';
import { heroLoaderOf } from '../common/hero/heroDisplay';
import { HeroEquipModule } from '../gear/HeroEquipModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroEquipMainViewHeroItem: HeroEquipMainViewHeroItem;
  }
}

export interface HeroChoice {
  readonly hero?: Hero;
  readonly selected: boolean;
}

/** Horizontal offset of a hero in the row, and of the chosen hero. */
const OFFSET_X = [0, 30] as const;
/** Scale of a hero in the row, and of the chosen hero. */
const SCALE = [0.8, 1] as const;
/** Brightness of a hero in the row, and of the chosen hero, from 0 to 0xff. */
const BRIGHTNESS = [0x8b, 0xff] as const;

/** A hero in a row of heroes. The chosen one moves out of the row. */
@RefClass
export class HeroEquipMainViewHeroItem extends BaseItemRenderComponent<HeroChoice> {
  /** The node that moves and grows when the hero is chosen. */
  body: Node | null = null;
  /** The node that is darker while the hero isn't chosen. */
  picture: Node | null = null;
  itemBg: GameSprite | null = null;
  heroIcon: GameSprite | null = null;
  selectImg: GameSprite | null = null;
  redNode: Node | null = null;
  heroLevel: MathLabel | null = null;

  private shownHero: Hero | undefined;
  /** Progress of the animation, from 0 (in the row) to 1 (chosen). */
  private readonly selectionProgress = { steps: 0 };
  private targetProgress = 0;
  private selectionTween: Tween | null = null;

  override onLoad(): void {
    this._initState();
  }

  override dataChanged(): void {
    const { hero, selected } = this.data;
    if (hero !== this.shownHero) this.showPortrait(hero);
    this.selectImg!.node.active = selected;
    this._doTween();
    this.updateRed();
  }

  updateRed(): void {
    this.redNode!.active = HeroEquipModule.Ins.isHeroHaveEquipRed(this.data.hero?.uuid);
  }

  private showPortrait(hero: Hero | undefined): void {
    this.shownHero = hero;
    const loader = hero && heroLoaderOf(hero);
    this.itemBg!.replace(HERO_COLOR_2_FRAME[loader?.color ?? 0]);
    this.heroIcon!.replace(loader?.icon ?? '');
    this.heroLevel!.node.active = hero !== undefined;
    this.heroLevel!.value = hero?.level ?? 1;
  }

  private _initState(): void {
    this.selectionProgress.steps = 0;
    this.applySelectionProgress();
  }

  private _doTween(): void {
    const steps = Number(this.data.selected);
    if (steps === this.targetProgress) return;
    this.targetProgress = steps;
    this.selectionTween?.stop();
    this.selectionTween = tween(this.selectionProgress)
      .to(0.2, { steps }, { easing: 'outCubic', onUpdate: () => this.applySelectionProgress() })
      .ownedBy(this)
      .start();
  }

  private applySelectionProgress(): void {
    const interpolate = ([from, to]: readonly [number, number]) => from + (to - from) * this.selectionProgress.steps;
    const { body, picture } = this;
    body!.x = interpolate(OFFSET_X);
    body!.scale = interpolate(SCALE);
    picture!.color = Math.round(interpolate(BRIGHTNESS)) * 0x010101;
  }
}
