import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { type Touch, TouchEvent } from '#engine/input/Touch';
import type { Rect } from '#engine/scene/BaseNode';
import { Node } from '#engine/scene/Node';
import { VIEW_TYPE } from '#extension/view/View';
import { GeneralConfig } from '../utils/GeneralConfig';
import { BaseView } from './BaseView';
import { PanelMask } from './PanelMask';

/** A window over a mask, which darkens the views behind it and blocks touches on them. */
@RefClass
export class BasePanel<D = unknown> extends BaseView<D> {
  override readonly viewType = VIEW_TYPE.Panel;
  override openSound = AudioConfig.Open;
  /** Whether a tap outside the window closes it. Ignored for windows that fill the screen. */
  isClickMaskerToClose = true;
  /** Opacity of the mask, 0 to 1. */
  darkAlpha = 0.66;
  /** Seconds until the mask has faded in. */
  maskDuration = 0.15;
  private mask: Node | null = null;

  override get animatedNodes(): readonly Node[] {
    return this.root?.children.filter((child) => child !== this.mask) ?? [];
  }

  override get backdrop(): PanelMask | null {
    return this.mask?.getComponent(PanelMask) ?? null;
  }

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    if (isWindow) this.mask = this.makeMask(root);
  }

  /**
   * Shows a pop-up beside the tapped node. The pop-up is hidden until its layout is done, because its height depends on
   * its texts.
   */
  protected placeBeside(opener: Rect, frame: Node): void {
    frame.opacity = 0;
    this.runAfterLayout(() => {
      GeneralConfig.setItemDetailViewPos(opener, frame);
      frame.opacity = 255;
    });
  }

  private makeMask(root: Node): Node {
    const mask = new Node('mask');
    mask.addComponent(PanelMask, { alpha: this.darkAlpha, duration: this.maskDuration });
    // Listens for `End` instead of a tap, because a tap listener would change the mouse cursor on the whole screen.
    mask.on(TouchEvent.End, ({ canBeTap }: Touch) => {
      if (canBeTap && this.isClickMaskerToClose && !this.isOpaque) this.close();
    });
    root.insertChild(mask, 0);
    return mask;
  }
}
