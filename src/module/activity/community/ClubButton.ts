import { SDKMgr } from '#core/sdk/SDKMgr';
import { touchPoint } from '#engine/input/hitTest';
import type { Node } from '#engine/scene/Node';

/**
 * The host's own button, which opens its game club. It lies over one of ours, and over the whole game: so it shows only while a
 * tap there would reach ours.
 */
export class ClubButton {
  private isShown = false;
  private corner = '';

  /** Puts it where it belongs now; nothing for a page without one. */
  follow(button: Node | null): void {
    const isFree = button !== null && touchPoint(button) !== null;
    if (isFree) this.place(button);
    if (isFree === this.isShown) return;
    this.isShown = isFree;
    SDKMgr.Ins.sdk.cmd({ type: 'updateGameClubButton', visible: isFree });
  }

  /** The window has closed. */
  leave(): void {
    this.follow(null);
    this.corner = '';
  }

  /** The host gets its upper left corner, in the world. */
  private place(button: Node): void {
    const { x, y } = button.toWorld(-button.width / 2, button.height / 2);
    const corner = `${x} ${y}`;
    if (corner === this.corner) return;
    this.corner = corner;
    this.isShown = true;
    SDKMgr.Ins.sdk.cmd({ type: 'initGameClubButton', x, y });
  }
}
