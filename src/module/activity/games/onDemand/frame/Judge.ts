import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Judge: Judge;
  }
}

const TURN_TIME = 0.3;

/**
 * A judge who sits facing away from the stage. When the score reaches his goal, he turns his chair round and holds up a
 * prize.
 */
@RefClass
export class Judge extends BaseComponent {
  behind: Node | null = null;
  before: Node | null = null;
  ears: Node | null = null;
  /** Label with the points that the judge demands, shown until the score reaches them. */
  goal: Node | null = null;
  /** Label with the points that the judge demands, shown when the score has reached them. */
  goal_on: Node | null = null;
  private chair: Node | null = null;

  override onLoad(): void {
    this.chair = this.behind?.parent ?? null;
    this.runEvery(2.6, this.twitch);
  }

  reset(): void {
    if (this.chair) this.chair.scaleX = 1;
    this.showFront(false);
  }

  turnRound(): void {
    if (!this.chair) return;
    AudioMgr.Ins.playSound(AudioConfig.Coin);
    tween(this.chair)
      .to(TURN_TIME / 2, { scaleX: 0.02 }, { easing: 'inQuad' })
      .call(() => this.showFront(true))
      .to(TURN_TIME / 2, { scaleX: 1 }, { easing: 'outBack' })
      .start();
  }

  private showFront(isFront: boolean): void {
    const { behind, before, goal, goal_on: reachedGoal } = this;
    for (const node of [behind, goal]) if (node) node.active = !isFront;
    for (const node of [before, reachedGoal]) if (node) node.active = isFront;
  }

  /** Makes the judge's ears twitch. */
  private twitch(): void {
    if (!this.ears?.activeInHierarchy) return;
    tween(this.ears)
      .to(0.08, { angle: 5, scaleY: 0.94 }, { easing: 'outQuad' })
      .to(0.12, { angle: -2, scaleY: 1.02 })
      .to(0.1, { angle: 0, scaleY: 1 })
      .start();
  }
}
