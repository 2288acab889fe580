import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { isInFront } from '#engine/input/hitTest';
import { Component } from '#engine/scene/Component';
import { Graphics } from '#engine/shape/Graphics';
import { type Tween, tween } from '#engine/tween/Tween';

const MASK_COLOR = 0x1a0e1c;

/** All active masks, from front to back. */
const masks: PanelMask[] = [];

/**
 * Darkens the whole screen behind a panel. If several panels are open, their masks don't add up: the screen is only as
 * dark as the darkest mask.
 */
@RefClass
export class PanelMask extends Component {
  /** Opacity of the mask, 0 to 1. */
  alpha = 0.66;
  /** Seconds until the mask has faded in. */
  duration = 0.15;
  /** Progress of the fade, from 0 (invisible) to 1. */
  fadeProgress = 0;
  private fadeTween: Tween | null = null;

  static override readonly requires = [Graphics];

  fadeOut(seconds: number): void {
    this.fade(seconds, 0);
  }

  override onEnable(): void {
    const { width, height } = engine.viewport;
    // Makes the mask twice as large as the screen, so that it covers the whole screen wherever its panel is.
    this.node.setSize(width * 2, height * 2);
    const graphics = this.getComponent(Graphics)!;
    graphics.clear();
    graphics.rect(-width, -height, width * 2, height * 2, MASK_COLOR);
    this.fadeProgress = this.node.opacity = 0;
    masks.push(this);
    this.fade(this.duration, 1);
  }

  override lateUpdate(): void {
    if (this === masks[0]) updateOpacities();
  }

  override onDisable(): void {
    this.fadeTween?.stop();
    masks.splice(masks.indexOf(this), 1);
  }

  private fade(seconds: number, targetProgress: number): void {
    this.fadeTween?.stop();
    this.fadeTween = tween(this as PanelMask)
      .to(seconds, { fadeProgress: targetProgress })
      .start();
  }
}

const compareFrontToBack = (a: PanelMask, b: PanelMask): number => (isInFront(a.node, b.node) ? -1 : 1);

/** Sets the opacity of each mask, so that all masks together are only as dark as the darkest one. */
function updateOpacities(): void {
  masks.sort(compareFrontToBack);
  let darkness = 0;
  for (const { alpha, fadeProgress, node } of masks) {
    const targetDarkness = Math.max(darkness, alpha * fadeProgress);
    node.opacity = darkness < 1 ? (255 * (targetDarkness - darkness)) / (1 - darkness) : 0;
    darkness = targetDarkness;
  }
}
