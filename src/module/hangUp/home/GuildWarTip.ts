import type { Node } from '#engine/scene/Node';
import { WidgetFollower } from '#extension/effect/WidgetFollower';
import { TimeMgr } from '#extension/time/TimeMgr';
import { canEnrolForWar } from './optionalFeatures';

/** Seconds until the bubble appears. The buttons need some time to find their positions. */
const SHOW_DELAY = 1;

/** Bubble beside the guild's button that reminds the player to enrol for the guild war. */
export class GuildWarTip {
  private timer = 0;

  constructor(private readonly bubble: Node) {}

  /** Shows or hides the bubble beside the guild's button. `button` is undefined while this button is hidden. */
  update(button: Node | undefined): void {
    const isWanted = button !== undefined && canEnrolForWar();
    if (isWanted === (this.timer > 0 || this.bubble.active)) return;
    this.clear();
    if (isWanted) this.timer = TimeMgr.Ins.callLater(SHOW_DELAY, () => this.show(button));
  }

  clear(): void {
    TimeMgr.Ins.remove(this.timer);
    this.timer = 0;
    this.bubble.active = false;
  }

  private show(button: Node): void {
    this.timer = 0;
    if (!button.isValid) return;
    this.bubble.getComponent(WidgetFollower)!.target = button;
    this.bubble.active = true;
  }
}
