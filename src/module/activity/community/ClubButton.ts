import { SDKMgr } from '#core/sdk/SDKMgr';
import { touchableCenter } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';

/**
 * Native button of the host platform, which opens the game's club there. It is placed over one of the game's own
 * buttons. Since it is drawn above everything, it is hidden while a window covers the game's button.
 */
export class ClubButton {
  private isShown = false;
  private lastPosition = '';

  /** Places the native button over `button`. Hides it if `button` is null or covered by something else. */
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
