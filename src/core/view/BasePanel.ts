import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Rect } from '#engine/scene/BaseNode';
import { Node } from '#engine/scene/Node';
import { VIEW_TYPE } from '#extension/view/View';
import { GeneralConfig } from '../utils/GeneralConfig';
import { BaseView } from './BaseView';
import { PanelMask } from './PanelMask';

/** A window over a mask that darkens what lies behind and keeps touches from it. */
@RefClass
export class BasePanel<D = unknown> extends BaseView<D> {
  override readonly viewType = VIEW_TYPE.Panel;
  override openSound = AudioConfig.Open;
  /** Whether a tap beside the window closes it. Beside one that fills the screen there is nothing. */
  isClickMaskerToClose = true;
  /** Opacity of the mask, 0 to 1. */
  darkAlpha = 0.66;
  /** Seconds in which the mask appears. */
  maskDuration = 0.15;
  private mask: Node | null = null;

  override get movingParts(): readonly Node[] {
    return this.root?.children.filter((child) => child !== this.mask) ?? [];
  }

  override get backdrop(): PanelMask | null {
    return this.mask?.getComponent(PanelMask) ?? null;
  }

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    if (isWindow) this.mask = this.makeMask(root);
  }

  /** Shows a frame beside what was tapped. It is as high as its texts, so its place is known only when they stand. */
  protected placeBeside(opener: Rect, frame: Node): void {
    frame.opacity = 0;
    this.afterLayout(() => {
      GeneralConfig.setItemDetailViewPos(opener, frame);
      frame.opacity = 255;
    });
  }

  private makeMask(root: Node): Node {
    const mask = new Node('mask');
    mask.addComponent(PanelMask, { alpha: this.darkAlpha, duration: this.maskDuration });
    // Were it a tap that the mask listens to, the mouse would promise something all over the screen.
    mask.on(TouchEvent.End, ({ isTap }: Touch) => {
      if (isTap && this.isClickMaskerToClose && !this.isOpaque) this.close();
    });
    root.insertChild(mask, 0);
    return mask;
  }
}
