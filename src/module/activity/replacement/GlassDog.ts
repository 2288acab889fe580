import { RuneType } from '#config/growth/gear/runes';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';
import { BODY_PIECES, type DogPiece, HEAD_PIECES, HEAD_POSITION } from './dogPieces';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GlassDog: GlassDog;
  }
}

/** Hue of each rune colour, in degrees. */
const RUNE_HUES: Readonly<Record<number, number>> = { [RuneType.Red]: 6, [RuneType.Green]: 100, [RuneType.Blue]: 208 };

/** Values of `fillProgress`: no colour, colour only in the tail, and colour up to the nose. */
const [EMPTY, TAIL_FILLED, FULL] = [-0.2, 0.16, 1.2];

/** Mixes the colours of two runes along the shorter way around the colour wheel. `ratio` is 0 to 1. */
function mixRuneColors(from: number, to: number, ratio: number, lightness = 0.56): number {
  const hueShift = ((RUNE_HUES[to] - RUNE_HUES[from] + 540) % 360) - 180;
  // If both runes have the same colour, the hue still changes between them: it deviates and returns.
  const hue = RUNE_HUES[from] + hueShift * ratio + (hueShift === 0 ? 46 * Math.sin(Math.PI * ratio) : 0);
  const channel = (shift: number) => {
    const hueStep = (shift + hue / 30 + 12) % 12;
    return Math.round(255 * (lightness - 0.34 * Math.max(-1, Math.min(hueStep - 3, 9 - hueStep, 1))));
  };
  return (channel(0) << 16) | (channel(8) << 8) | channel(4);
}

/** A balloon dog made of glass: a rune melts in the tail, and the new one comes out at the nose. */
@RefClass
export class GlassDog extends BaseComponent {
  head: Node | null = null;
  face: GameSprite | null = null;
  sweat: Node | null = null;
  /** Node of the old rune. */
  origin: Node | null = null;
  /** Node of the new rune, which lands on the `cushion`. */
  target: Node | null = null;
  cushion: Node | null = null;
  drops: Node | null = null;
  /** Colour in the tail, shown from the moment in which the rune begins to melt. */
  melt: Node | null = null;
  private pieces: readonly (DogPiece & { readonly node: Node; readonly liquid: GameSprite })[] = [];
  private filledTo = EMPTY;
  private flowTween: Tween | null = null;
  private breathTween: Tween | null = null;

  /** How far the colour has run through the dog: 0 is the tail, 1 the nose. */
  get fillProgress(): number {
    return this.filledTo;
  }
  set fillProgress(fillProgress: number) {
    this.filledTo = fillProgress;
    this.updateColors();
  }

  override onLoad(): void {
    this.pieces = [...BODY_PIECES, ...HEAD_PIECES].map((piece) => {
      const node = this.node.find(piece.name)!;
      return { ...piece, node, liquid: node.find(`${piece.name}_liquid`)!.getComponent(GameSprite)! };
    });
  }

  override onEnable(): void {
    const { head, sweat } = this;
    const breath = tween(head!)
      .to(1.1, { angle: 1.6 }, { easing: 'inOutSine' })
      .to(1.1, { angle: -1 }, { easing: 'inOutSine' });
    const drip = tween(sweat!)
      .set({ y: 0, scale: 0.2, opacity: 255 })
      .to(1.2, { scale: 1 }, { easing: 'outQuad' })
      .delay(0.5)
      .to(0.4, { y: -60, opacity: 0 }, { easing: 'inQuad' })
      .delay(0.6);
    this.breathTween = tween<GlassDog>(this)
      .parallel(tween(head!).repeatForever(breath), tween(sweat!).repeatForever(drip))
      .start();
  }

  override onDisable(): void {
    this.breathTween?.stop();
    this.flowTween?.stop();
  }

  /** Shows the dog at rest, with the colours of the chosen runes. */
  show(from?: number, to?: number): void {
    this.resetPose();
    if (from) {
      for (const { liquid, colorMix } of this.pieces) liquid.node.color = mixRuneColors(from, to ?? from, colorMix);
      this.melt!.color = mixRuneColors(from, from, 0, 0.66);
    }
    const fillProgress = from ? (to ? FULL : TAIL_FILLED) : EMPTY;
    this.flowTween = tween<GlassDog>(this).to(0.5, { fillProgress }, { easing: 'outQuad' }).start();
  }

  /**
   * Returns the animation of a replacement: the rune melts, its colour runs through the dog, and the dog sneezes the
   * new rune onto the cushion.
   */
  playReplacement(): Tween {
    const { head, face, origin, target } = this;
    const melt = tween(origin!)
      .to(0.12, { scaleX: 1.12, scaleY: 0.86 })
      .to(0.36, { y: -110, scaleX: 0.5, scaleY: 0.7 }, { easing: 'inQuad' })
      .set({ opacity: 0 });
    const { x } = HEAD_POSITION;
    const swell = tween(head!).to(0.42, { scale: 1.22, x: x - 28 }, { easing: 'outBack' });
    const shiver = tween(head!).to(0.04, { angle: 2.4 }).to(0.04, { angle: -2.4 });
    return tween<GlassDog>(this)
      .call(() => {
        this.resetPose();
        this.breathTween?.stop();
        this.sweat!.opacity = 0;
      })
      .parallel(
        melt,
        tween(target!).to(0.16, { scale: 0 }, { easing: 'inQuad' }),
        tween<GlassDog>(this).to(0.3, { fillProgress: EMPTY }, { easing: 'inQuad' }),
      )
      .set({ fillProgress: 0 })
      .to(1, { fillProgress: 1 })
      .call(() => void face!.replace(faceOf('full')))
      .parallel(swell, tween<GlassDog>(this).to(0.3, { fillProgress: FULL }))
      .repeat(4, shiver)
      .call(() => {
        face!.replace(faceOf('sneeze'));
        AudioMgr.Ins.playSound(AudioConfig.Sneeze);
        this.sprayDrops();
      })
      .parallel(
        tween(head!)
          .to(0.08, { scale: 0.94, x, angle: -13 }, { easing: 'outQuad' })
          .to(0.4, { scale: 1, angle: 0 }, { easing: 'outBack' }),
        this.landRune(),
      )
      .call(() => void face!.replace(faceOf('worried')))
      .delay(0.25);
  }

  /** Shows the final state of a replacement without its animation. */
  showResult(): void {
    this.resetPose();
    this.origin!.opacity = 0;
    this.fillProgress = FULL;
  }

  /** Animation of the new rune, from the nose onto the cushion. */
  private landRune(): Tween {
    const { target, cushion } = this;
    return tween(target!)
      .set({ x: 46, y: 186, scale: 0.2 })
      .parallel(
        tween(target!).to(0.34, { scale: 1 }, { easing: 'outQuad' }),
        tween(target!).to(0.34, { x: 0 }, { easing: 'outQuad' }),
        tween(target!).to(0.12, { y: 214 }, { easing: 'outQuad' }).to(0.22, { y: -8 }, { easing: 'inQuad' }),
      )
      .parallel(
        tween(cushion!).to(0.07, { scaleX: 1.1, scaleY: 0.8 }).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' }),
        tween(target!).to(0.1, { y: 22 }, { easing: 'outQuad' }).to(0.12, { y: 0 }, { easing: 'inQuad' }),
      );
  }

  private sprayDrops(): void {
    this.drops!.children.forEach((drop, i) => {
      tween(drop)
        .set({ x: 0, y: 0, scale: 0.7, opacity: 255 })
        .by(0.3, { x: 22 + 14 * i, y: 50 - 34 * i }, { easing: 'outQuad' })
        .by(0.3, { x: 8, y: -70, opacity: -255 }, { easing: 'inQuad' })
        .start();
    });
  }

  private resetPose(): void {
    this.flowTween?.stop();
    this.breathTween?.start();
    this.face!.replace(faceOf('worried'));
    for (const rune of [this.origin!, this.target!]) Object.assign(rune, { x: 0, y: 0, scale: 1, opacity: 255 });
    Object.assign(this.head!, { ...HEAD_POSITION, scale: 1, angle: 0 });
    Object.assign(this.cushion!, { scale: 1 });
  }

  /** Fills the pieces up to `fillProgress`. A piece bulges while it is being filled. */
  private updateColors(): void {
    for (const { node, liquid, fillDirection, fillSpan } of this.pieces) {
      const [from, until] = fillSpan;
      const ratio = Math.max(0, Math.min(1, (this.filledTo - from) / (until - from)));
      liquid.fillRange = fillDirection === 'down' ? -ratio : ratio;
      node.scale = 1 + 0.12 * Math.sin(Math.PI * ratio);
    }
  }
}

const faceOf = (mood: string): string => `activity/ui/338/face_${mood}`;
