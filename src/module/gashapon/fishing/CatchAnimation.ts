import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { EColorType_Common_Enum as Color } from '#proxy/CommonProto';
import { nameColor } from '../../common/nameColor';
import { type CatchResult, isNewHero, isRareNewHero } from '../catchResults';
import { showNewHeroes } from '../showNewHeroes';
import type { CatchFigure } from './CatchFigure';
import type { CatchPlate } from './CatchPlate';
import { CAST_TIME, type FishingRod } from './FishingRod';
import type { GrassSpray } from './GrassSpray';
import { HeroModelPreloader, modelPathOf } from './HeroModelPreloader';
import type { HidingDog } from './HidingDog';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CatchAnimation: CatchAnimation;
  }
}

/** Seconds that the grass glows before the first catch. */
const GLOW_TIME = 0.7;
/** Seconds for showing the catch of a single draw. */
const SINGLE_CATCH_TIME = 1.6;
/** Seconds for showing each catch if there are several. */
const MULTI_CATCH_TIME = 0.84;
const LEGEND_LIGHT = 0xffb400;
/** Speed factor for the dogs in the grass while the bait is out. */
const EXCITED_SPEED = 4;

/**
 * Returns the colour of the light for a quality. Legends don't use their name colour, because it is too pale for a
 * light.
 */
const lightColorOf = (color: number): number => (color === Color.EColorTypeLegend ? LEGEND_LIGHT : nameColor(color));

function soundOf(result: CatchResult): AudioConfig {
  if (result.loader.color >= Color.EColorTypeRed) return AudioConfig.Rare;
  return isNewHero(result) ? AudioConfig.Unlock : AudioConfig.Coin;
}

/** Animation of a draw: pulls one catch after another out of the grass. A tap shows the next one at once. */
@RefClass
export class CatchAnimation extends BaseComponent {
  fishingRod: FishingRod | null = null;
  glow: Node | null = null;
  grassSpray: GrassSpray | null = null;
  catchPlate: CatchPlate | null = null;
  /** Figures that show the catches in turn: one flies away while the next one appears. */
  figures: CatchFigure[] = [];
  hidingDogs: HidingDog[] = [];

  private readonly modelPreloader = new HeroModelPreloader();
  private catches: readonly CatchResult[] = [];
  /** Index of the catch that is shown; -1 before the first one. */
  private catchIndex = -1;
  private baitState: 'home' | 'flying' | 'out' = 'home';
  private isCatchPresented = false;
  /** Whether the animation is waiting for the model of the next catch to load. */
  private isWaitingForModel = false;
  private timer = 0;
  private glowTween: Tween | null = null;
  private onDone: () => void = () => {};

  override onDisable(): void {
    this.resetScene();
  }

  /** Whether the animation of a draw is running. False if another screen has interrupted it. */
  get isShowing(): boolean {
    return this.baitState !== 'home' && this.catches.length > 0;
  }

  /** Catches that the player hasn't seen yet. */
  get unseenCatches(): readonly CatchResult[] {
    return this.catches.slice(this.catchIndex + (this.catchIndex < 0 || this.isCatchPresented ? 1 : 0));
  }

  resetScene(): void {
    this.stopTimer(this.timer);
    this.modelPreloader.release();
    this.glowTween?.stop();
    if (this.glow) this.glow.opacity = 0;
    this.catches = [];
    this.catchIndex = -1;
    this.baitState = 'home';
    this.isWaitingForModel = false;
    for (const hidingDog of this.hidingDogs) hidingDog.speedFactor = 1;
    for (const figure of this.figures) figure.hide();
    this.catchPlate?.hide();
    this.fishingRod?.resetRod();
  }

  castRod(): void {
    this.resetScene();
    this.baitState = 'flying';
    this.fishingRod?.throwBait();
    for (const hidingDog of this.hidingDogs) hidingDog.speedFactor = EXCITED_SPEED;
    this.timer = this.runLater(CAST_TIME, () => {
      this.baitState = 'out';
      this.startGlow();
    });
  }

  playCatches(catches: readonly CatchResult[], onDone: () => void): void {
    this.catches = catches;
    this.onDone = onDone;
    this.modelPreloader.load(catches.map(modelPathOf), () => this.isWaitingForModel && this.showNextStep());
    this.startGlow();
  }

  /** Shows what comes next: the view for a rare new hero, the next catch, or the end. */
  showNextStep(): void {
    const { catches, catchIndex } = this;
    if (this.baitState !== 'out' || catches.length === 0) return;
    this.stopTimer(this.timer);
    const currentCatch = catches[catchIndex];
    if (currentCatch && isRareNewHero(currentCatch) && !this.isCatchPresented) {
      this.isCatchPresented = true;
      showNewHeroes(this, [currentCatch], () => this.showNextStep());
    } else if (catchIndex === catches.length - 1) this.onDone();
    else {
      // The dogs keep moving through the grass until the model has loaded.
      this.isWaitingForModel = !this.modelPreloader.has(modelPathOf(catches[catchIndex + 1]));
      if (!this.isWaitingForModel) this.pullNextCatch();
    }
  }

  /** Makes the grass glow in the colour of the best catch, and then shows the first one. */
  private startGlow(): void {
    const { catches, glow } = this;
    if (this.baitState !== 'out' || catches.length === 0) return;
    this.fishingRod?.tremble();
    if (glow) {
      const bestQuality = Math.max(...catches.map(({ loader }) => loader.color));
      glow.color = lightColorOf(bestQuality);
      glow.setScale(1.2, 1);
      this.glowTween = tween(glow)
        .to(GLOW_TIME, { opacity: 255, scaleX: 2.7, scaleY: 2.2 }, { easing: 'outQuad' })
        .start();
    }
    this.timer = this.runLater(GLOW_TIME, this.showNextStep);
  }

  private pullNextCatch(): void {
    const { catches, figures, glow } = this;
    this.catchIndex++;
    this.isCatchPresented = false;
    const result = catches[this.catchIndex];
    const figure = figures[this.catchIndex % figures.length];
    for (const other of figures) if (other !== figure) other.flyAway();
    const baitHolder = figure.jumpOut(result);
    if (baitHolder) this.fishingRod?.pullOut(baitHolder);
    this.grassSpray?.burst();
    this.catchPlate?.show(result);
    if (glow) glow.color = lightColorOf(result.loader.color);
    AudioMgr.Ins.playSound(soundOf(result));
    this.timer = this.runLater(catches.length > 1 ? MULTI_CATCH_TIME : SINGLE_CATCH_TIME, this.showNextStep);
  }
}
