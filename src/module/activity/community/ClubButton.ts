import { SDKMgr } from '#core/sdk/SDKMgr';
import { touchableCenter } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';

/**
 * The host's native button that opens its game club. It is placed over one of the game's buttons and is always on top,
 * so it is only shown while a tap would reach the game's button.
 */
export class ClubButton {
  private isShown = false;
  private lastPosition = '';

  /** Moves the native button over `button`, or hides it if there is none or something covers it. */
  coverButton(button: Node | null): void {
    const isTappable = button !== null && touchableCenter(button) !== null;
    if (isTappable) this.sendPosition(button);
    if (isTappable === this.isShown) return;
    this.isShown = isTappable;
    SDKMgr.Ins.sdk.cmd({ type: 'updateGameClubButton', visible: isTappable });
  }

  /** Hides the native button when the window closes. */
  hide(): void {
    this.coverButton(null);
    this.lastPosition = '';
  }

  /** Sends the upper left corner of the button to the host, in world coordinates. */
  private sendPosition(button: Node): void {
    const { x, y } = button.toWorld(-button.width / 2, button.height / 2);
    const position = `${x} ${y}`;
    if (position === this.lastPosition) return;
    this.lastPosition = position;
    this.isShown = true;
    SDKMgr.Ins.sdk.cmd({ type: 'initGameClubButton', x, y });
  }
}
