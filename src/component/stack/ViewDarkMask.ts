/*
 * Shows and hides a full-screen mask through its `active` property, and passes touches on its node
 * to listeners, with the mask itself as argument. Turning it on activates the node, which starts
 * the fade-in. Turning it off starts the fade-out and deactivates the node only when `FADE_TIME`
 * has passed, so the node stays active a little longer than the property says.
 */
import { PanelMask } from '#core/view/PanelMask';
import { TouchEvent } from '#engine/input/Touch';
import { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BtnEventType } from '#extension/component/GameButton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';

const FADE_TIME = 0.15;

/** A dark mask that covers the whole screen and doesn't belong to a view. It emits touch events like a button. */
export class ViewDarkMask extends Listener<Events<BtnEventType, Record<BtnEventType, [mask: ViewDarkMask]>>> {
  readonly node = new Node('dark_mask');
  private readonly mask: PanelMask;
  private fadeOutTween: Tween | null = null;

  constructor(alpha = 0.66) {
    super();
    const { node } = this;
    node.active = false;
    this.mask = node.addComponent(PanelMask, { alpha, duration: FADE_TIME });
    node.on(TouchEvent.Start, () => this.dispatchEvent(BtnEventType.OnTouchStart, this));
    node.on(TouchEvent.End, () => this.dispatchEvent(BtnEventType.OnTouchEnd, this));
    node.on(TouchEvent.Tap, () => this.dispatchEvent(BtnEventType.OnTouchTap, this));
  }

  private isOn = false;

  get active(): boolean {
    return this.isOn;
  }

  set active(on: boolean) {
    // Setting the same value again must not restart a fade that is running.
    if (this.isOn === on) return;
    this.isOn = on;
    if (on) this.enable();
    else this.disable();
  }

  private enable(): void {
    // A fade-out that is still waiting would otherwise deactivate the node shortly after it was
    // shown again.
    this.fadeOutTween?.stop();
    // Deactivates the node and activates it again, because this restarts the fade-in.
    this.node.active = false;
    this.node.active = true;
  }

  private disable(): void {
    const { node } = this;
    this.mask.fadeOut(FADE_TIME);
    this.fadeOutTween = tween(node)
      .delay(FADE_TIME)
      .call(() => {
        node.active = false;
      })
      .start();
  }
}
