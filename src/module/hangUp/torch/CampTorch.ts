import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { ListEvent } from '#component/list/ListEvent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { GameSprite } from '#extension/component/GameSprite';
import { nameColor } from '../../common/nameColor';
import { getTorchPicturePath, type Torch } from './torches';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CampTorch: CampTorch;
  }
}

export interface CampTorchEntry extends Torch {
  /**
   * Position relative to the chosen torch, which stands in the middle: 0 is the chosen torch, negative numbers are to
   * its left.
   */
  readonly offset: number;
  /** Whether the player owns a torch of this kind, or one is burning in the fight. */
  readonly isAvailable: boolean;
}

/** Pixels between two torches. */
const TORCH_DISTANCE = 220;
const CHOSEN_SCALE = 1.02;
/** Scale of the torches that aren't chosen. The chosen one is 1.6 times as large. */
const NORMAL_SCALE = CHOSEN_SCALE / 1.6;
const CHOSEN_PLATE_SCALE = 1.14;
/** Opacity of the flame of a torch that the player doesn't have, from 0 to 255. */
const UNAVAILABLE_OPACITY = 100;
const FLICKER_SECONDS = 0.42;

/** A torch in the camp. */
@RefClass
export class CampTorch extends BaseItemRenderComponent<CampTorchEntry> {
  torch: Node | null = null;
  /** Grows for a moment when the torch is lit. The flame inside flickers all the time. */
  fire: Node | null = null;
  flame: GameSprite | null = null;
  handle: GameSprite | null = null;
  tongue: Node | null = null;
  plate: Node | null = null;
  ring: Node | null = null;
  lb_name: Label | null = null;
  lb_num: Label | null = null;
  private offset: number | null = null;
  private moveTween: Tween | null = null;

  override onEnable(): void {
    this.startFlickering();
  }

  override onDisable(): void {
    this.offset = null;
  }

  override dataChanged(): void {
    const { id, info, offset, isAvailable } = this.data;
    const isChosen = offset === 0;
    this.flame?.replace(getTorchPicturePath('flame', id));
    this.handle?.replace(getTorchPicturePath('handle', id));
    if (this.flame) this.flame.node.opacity = isAvailable ? 255 : UNAVAILABLE_OPACITY;
    if (this.tongue) this.tongue.active = isChosen && isAvailable;
    if (this.ring) this.ring.active = isChosen;
    if (this.lb_name) {
      this.lb_name.string = info.name;
      this.lb_name.color = nameColor(info.color);
    }
    if (this.lb_num) this.lb_num.string = `x${NumberFormatUtils.formatNumStyle1(info.hasNum)}`;
    this.moveTo(offset);
  }

  override onTouch(): void {
    this.node.emit(ListEvent.ListItemTouched, this.index);
  }

  /** Plays the animation of a torch that has just been lit. */
  playLitAnimation(): void {
    if (!this.fire) return;
    this.fire.scale = 0.4;
    tween(this.fire)
      .to(0.28, { scale: 1.42 }, { easing: 'outBack' })
      .delay(0.1)
      .to(0.5, { scale: 1 }, { easing: 'inOutSine' })
      .start();
  }

  private moveTo(offset: number): void {
    const { node, torch, plate, offset: lastOffset } = this;
    if (!torch || !plate || offset === lastOffset) return;
    this.offset = offset;
    const x = offset * TORCH_DISTANCE;
    const scale = offset === 0 ? CHOSEN_SCALE : NORMAL_SCALE;
    const plateScale = offset === 0 ? CHOSEN_PLATE_SCALE : 1;
    this.moveTween?.stop();
    if (lastOffset === null) {
      node.x = x;
      torch.scale = scale;
      plate.scale = plateScale;
      return;
    }
    const easing = 'outBack';
    const scaleTween = tween(torch).to(0.26, { scale }, { easing });
    const plateTween = tween(plate).to(0.2, { scale: plateScale });
    // Whether the torch moves by more than one place. Such a torch appears at its new place at once, instead of
    // crossing the others.
    const isFar = Math.abs(offset - lastOffset) > 1;
    if (isFar) {
      node.x = x;
      torch.scale = 0.2;
    }
    this.moveTween = tween(node)
      .parallel(scaleTween, plateTween, tween(node).to(isFar ? 0 : 0.24, { x }, { easing: 'outCubic' }))
      .start();
  }

  private startFlickering(): void {
    const flame = this.flame?.node;
    if (!flame) return;
    const flickerTween = tween(flame)
      .repeatForever(
        tween(flame)
          .to(FLICKER_SECONDS, { scaleX: 0.97, scaleY: 1.05 }, { easing: 'inOutSine' })
          .to(FLICKER_SECONDS, { scaleX: 1.02, scaleY: 0.98 }, { easing: 'inOutSine' }),
      )
      .start();
    this.addCleanup(() => flickerTween.stop());
  }
}
