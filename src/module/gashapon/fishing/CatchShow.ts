import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { EColorType_Common_Enum as Color } from '#proxy/CommonProto';
import { nameColor } from '../../common/nameColor';
import { type Caught, isNew, isRareNewHero } from '../catches';
import { showNewHeroes } from '../showNewHeroes';
import type { CatchFigure } from './CatchFigure';
import type { CatchPlate } from './CatchPlate';
import { CAST, type FishingRod } from './FishingRod';
import { HeroModelPreloader, modelOf } from './HeroModelPreloader';
import type { Lurker } from './Lurker';
import type { Spray } from './Spray';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CatchShow: CatchShow;
  }
}

/** Seconds that the grass glows before the first catch. */
const GLOW_TIME = 0.7;
/** Seconds per catch: for a single draw, and for one of several. */
const SINGLE_CATCH_TIME = 1.6;
const MULTI_CATCH_TIME = 0.84;
const LEGEND_LIGHT = 0xffb400;
/** Speed factor for the dogs in the grass while the bait is out. */
const EXCITED_SPEED = 4;

/** Colour of the light for a quality. The name colour of legends is too pale for it. */
const lightColorOf = (color: number): number => (color === Color.EColorTypeLegend ? LEGEND_LIGHT : nameColor(color));

function soundOf(result: Caught): AudioConfig {
  if (result.loader.color >= Color.EColorTypeRed) return AudioConfig.Rare;
  return isNew(result) ? AudioConfig.Unlock : AudioConfig.Coin;
}

/** Animation of a draw: pulls one catch after another out of the grass. A tap shows the next one at once. */
@RefClass
export class CatchShow extends BaseComponent {
  tackle: FishingRod | null = null;
  glow: Node | null = null;
  spray: Spray | null = null;
  plate: CatchPlate | null = null;
  /** Used in turn: one leaves while the next one appears. */
  figures: CatchFigure[] = [];
  lurkers: Lurker[] = [];

  private readonly models = new HeroModelPreloader();
  private catches: readonly Caught[] = [];
  /** Index of the catch that is shown; -1 before the first one. */
  private place = -1;
  private bait: 'home' | 'flying' | 'out' = 'home';
  private isGreeted = false;
  /** Whether the animation is waiting for the model of the next catch to load. */
  private isAwaited = false;
  private timer = 0;
  private light: Tween | null = null;
  private onDone: () => void = () => {};

  override onDisable(): void {
    this.rest();
  }

  /** Whether the animation of a draw is running. False if another screen has interrupted it. */
  get isUnderWay(): boolean {
    return this.bait !== 'home' && this.catches.length > 0;
  }

  /** Catches that the player hasn't seen yet. */
  get unseenCatches(): readonly Caught[] {
    return this.catches.slice(this.place + (this.place < 0 || this.isGreeted ? 1 : 0));
  }

  rest(): void {
    this.stopTimer(this.timer);
    this.models.release();
    this.light?.stop();
    if (this.glow) this.glow.opacity = 0;
    this.catches = [];
    this.place = -1;
    this.bait = 'home';
    this.isAwaited = false;
    for (const hidingDog of this.lurkers) hidingDog.hurry = 1;
    for (const figure of this.figures) figure.hide();
    this.plate?.hide();
    this.tackle?.rest();
  }

  cast(): void {
    this.rest();
    this.bait = 'flying';
    this.tackle?.cast();
    for (const hidingDog of this.lurkers) hidingDog.hurry = EXCITED_SPEED;
    this.timer = this.later(CAST, () => {
      this.bait = 'out';
      this.begin();
    });
  }

  play(catches: readonly Caught[], onDone: () => void): void {
    this.catches = catches;
    this.onDone = onDone;
    this.models.load(catches.map(modelOf), () => this.isAwaited && this.next());
    this.begin();
  }

  /** Shows what comes next: the view for a rare new hero, the next catch, or the end. */
  next(): void {
    const { catches, place } = this;
    if (this.bait !== 'out' || catches.length === 0) return;
    this.stopTimer(this.timer);
    const current = catches[place];
    if (current && isRareNewHero(current) && !this.isGreeted) {
      this.isGreeted = true;
      showNewHeroes(this, [current], () => this.next());
    } else if (place === catches.length - 1) this.onDone();
    else {
      // The dogs keep moving through the grass until the model has loaded.
      this.isAwaited = !this.models.has(modelOf(catches[place + 1]));
      if (!this.isAwaited) this.pull();
    }
  }

  /** Makes the grass glow in the colour of the best catch, and then shows the first one. */
  private begin(): void {
    const { catches, glow } = this;
    if (this.bait !== 'out' || catches.length === 0) return;
    this.tackle?.tremble();
    if (glow) {
      const best = Math.max(...catches.map(({ loader }) => loader.color));
      glow.color = lightColorOf(best);
      glow.setScale(1.2, 1);
      this.light = tween(glow).to(GLOW_TIME, { opacity: 255, scaleX: 2.7, scaleY: 2.2 }, { easing: 'outQuad' }).start();
    }
    this.timer = this.later(GLOW_TIME, this.next);
  }

  private pull(): void {
    const { catches, figures, glow } = this;
    this.place++;
    this.isGreeted = false;
    const result = catches[this.place];
    const figure = figures[this.place % figures.length];
    for (const other of figures) if (other !== figure) other.leave();
    const baitHolder = figure.leap(result);
    if (baitHolder) this.tackle?.pull(baitHolder);
    this.spray?.burst();
    this.plate?.show(result);
    if (glow) glow.color = lightColorOf(result.loader.color);
    AudioMgr.Ins.playSound(soundOf(result));
    this.timer = this.later(catches.length > 1 ? MULTI_CATCH_TIME : SINGLE_CATCH_TIME, this.next);
  }
}
