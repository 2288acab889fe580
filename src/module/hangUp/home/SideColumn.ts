import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { HomeNews } from '../../common/HomeNews';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';

declare module '#engine/layout/Parts' {
  interface Parts {
    SideColumn: SideColumn;
  }
}

/** From this height on the columns end above the fight, if they aren't higher than that. */
const TALL = 1540;
const TALL_ROOM = 416;
const ROOM = 530;

const isTall = () => engine.viewport.height >= TALL;

/** The tallest column of buttons that leaves the fight in sight. */
export const columnRoom = (): number => (isTall() ? TALL_ROOM : ROOM);

/** Where a column begins: below the plates, and on tall screens beside or below the life of a boss. */
const TOP = 204;

/** Across so much room buttons stand in one column, or in two. */
const ONE = 104;
const TWO = 200;

/** Seconds in which it comes or goes, and how far. */
const SLIDE = 0.18;
const WAY = 250;

/** The hub buttons at one side of the screen. Where they would lie on a fight that wants to be seen, they make room. */
@RefClass
export class SideColumn extends BaseComponent {
  static override readonly requires = [Widget];

  /** At the edge, while a boss fights: brings the buttons back. */
  tab: Node | null = null;
  /** The life of a boss, and the banner that calls out a skill. */
  bossBar: Node | null = null;
  banner: Node | null = null;
  tallTop = TOP;
  /** Buttons in two columns, where the screen is low. */
  pairs: Node | null = null;
  /** A further column, which reaches into the banner on any screen: where that is all, it alone goes. */
  second: Node | null = null;

  /** For the present fight. */
  private isAskedFor = false;
  private isAside = false;
  /** Until it is back in its place. */
  private motion: Tween | null = null;
  private place = 0;

  override onLoad(): void {
    this.tab?.getComponent(GameButton)?.addListener(BtnEventType.OnTouchTap, () => {
      this.isAskedFor = true;
    });
  }

  override onEnable(): void {
    this.listen(engine.events, EngineEvent.Resize, this.fit);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.BattleStart, () => {
      this.isAskedFor = false;
    });
    this.fit();
  }

  override update(dt: number): void {
    const { tab, bossBar, banner, second } = this;
    // A lesson may point to one of the buttons.
    const isFree = !HomeNews.Ins.isTeaching;
    const isFolded = isFree && bossBar?.renderable === true && !isTall() && !this.isAskedFor;
    if (tab) tab.active = isFolded;
    const isCallingOut = isFree && banner?.active === true;
    this.moveAside(isFolded || (isCallingOut && !isTall()));
    if (second) this.fade(second, isCallingOut && isTall(), dt);
  }

  private fade(column: Node, isHidden: boolean, dt: number): void {
    const step = (255 * dt) / SLIDE;
    column.opacity += isHidden ? -step : step;
    column.renderable = column.opacity > 0;
  }

  private moveAside(isAside: boolean): void {
    const { node } = this;
    if (isAside === this.isAside) return;
    this.isAside = isAside;
    if (this.motion) this.motion.stop();
    else this.place = node.x;
    node.renderable = true;
    const x = this.place + (isAside ? Math.sign(this.place) * WAY : 0);
    this.motion = tween(node)
      .to(SLIDE, { x }, { easing: isAside ? 'inCubic' : 'outCubic' })
      .call(() => {
        node.renderable = !isAside;
        if (!isAside) this.motion = null;
      })
      .start();
  }

  private fit(): void {
    this.getComponent(Widget)!.top = isTall() ? this.tallTop : TOP;
    if (this.pairs) this.pairs.width = isTall() ? ONE : TWO;
  }
}
