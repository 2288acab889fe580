import { clock } from '#engine/frame/Clock';
import { pointer } from '#engine/input/Pointer';
import { Component } from '#engine/scene/Component';
import { Node } from '#engine/scene/Node';
import { Graphics } from '#engine/shape/Graphics';
import { SocketMgr } from '#extension/socket/SocketMgr';
import { UILayerType } from '#extension/view/layers';
import { GameMgr } from '../game/GameMgr';
import { UIMgr } from '../manager/UIMgr';

/** Milliseconds from a tap until the waiting indicator, a paw, appears. Players don't notice shorter waits. */
const SHOW_DELAY = 300;
/** Maximum milliseconds from a tap to the start of the loading or request that it causes. */
const MAX_REQUEST_DELAY = 100;
/** Milliseconds after which a view that is still loading gets a loading screen. */
const LOADING_SCREEN_DELAY = 5000;
/** Distance of the paw above the finger, in pixels. */
const PAW_OFFSET = 70;
const [pawColor, backgroundColor] = [0xfff6dc, 0x3a1c12];

/**
 * Shows a paw above the last tap while the view that the player opened is loading, or while the server hasn't answered
 * yet.
 */
export class TapFeedback extends Component {
  static override readonly requires = [Graphics];

  private tapTime = pointer.lastTap.at;
  /** Number of views and requests that were already loading before the tap. They are ignored. */
  private ignoredCount = 0;
  private isWaiting = false;
  /**
   * Loading screen for the current wait. It isn't opened a second time during the same wait, because the player may
   * have closed it. `isThere` is false until the loading screen itself has loaded.
   */
  private loadingScreen: { isThere: boolean; end: () => void } | undefined;

  static create(): void {
    const node = new Node('tapEcho');
    node.addComponent(TapFeedback);
    UIMgr.Ins.getLayer(UILayerType.Loading).addChild(node);
  }

  override onLoad(): void {
    this.node.renderable = false;
    const paw = this.getComponent(Graphics)!;
    paw.circle(0, 0, 34, backgroundColor, 190).ellipse(0, -7, 12, 9, pawColor);
    for (const [x, y] of [
      [-15, 4],
      [-6, 13],
      [6, 13],
      [15, 4],
    ]) {
      paw.ellipse(x, y, 4.5, 6, pawColor);
    }
  }

  override update(): void {
    const loadingScreenCount = this.loadingScreen && !this.loadingScreen.isThere ? 1 : 0;
    const pendingCount = UIMgr.Ins.loadingCount - loadingScreenCount + SocketMgr.Ins.waitingRequestCount;
    const { lastTap } = pointer;
    const timeSinceTap = clock.now() - lastTap.at;
    if (lastTap.at !== this.tapTime) {
      this.tapTime = lastTap.at;
      this.node.setPosition(lastTap.x, lastTap.y + PAW_OFFSET);
      this.isWaiting = true;
    }
    if (this.isWaiting && pendingCount <= this.ignoredCount && timeSinceTap > MAX_REQUEST_DELAY) this.isWaiting = false;
    if (!this.isWaiting) {
      this.ignoredCount = pendingCount;
      this.loadingScreen?.end();
      this.loadingScreen = undefined;
    } else if (timeSinceTap >= LOADING_SCREEN_DELAY && !this.loadingScreen && UIMgr.Ins.loadingCount > 0)
      this.openLoadingScreen();
    this.node.renderable = this.isWaiting && timeSinceTap >= SHOW_DELAY;
    this.node.opacity = 190 + 65 * Math.sin(timeSinceTap / 120);
  }

  private openLoadingScreen(): void {
    // The login screen needs no loading screen, because it has its own progress bar.
    if (!GameMgr.Ins.inGame || UIMgr.Ins.isOpen('LoginView')) return;
    const loadingScreen = { isThere: false, end: () => UIMgr.Ins.close('LoadingView') };
    this.loadingScreen = loadingScreen;
    const load = (end: () => void) => Object.assign(loadingScreen, { isThere: true, end });
    UIMgr.Ins.openByName('LoadingView', UILayerType.Loading, { load });
  }
}
