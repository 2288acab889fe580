/*
 * Draws a row of can pictures with countdowns from the cans in FriendModule. The same method
 * redraws the whole row when the view is enabled, once per second, and on each CAN_UPDATE event,
 * so no state is kept between redraws.
 */
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { isCanReady } from '#rules/friend/cans';
import { FriendEventType } from '../FriendEventType';
import { FriendModule } from '../FriendModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CanShelf: CanShelf;
  }
}

/** The cans that the player occupies, with the time until they are ripe. */
@RefClass
export class CanShelf extends BaseComponent {
  /**
   * Index i in this array, in times and in selfCans means the same can, so times needs a label for
   * each tin.
   */
  tins: GameSprite[] = [];
  times: Label[] = [];
  /** Shown while the player occupies no can. */
  lb_noCan!: Node;

  override onEnable(): void {
    this.listen(FriendModule.Ins, FriendEventType.CAN_UPDATE, this.showCans);
    this.runEvery(1, this.showCans);
    this.showCans();
  }

  private showCans(): void {
    const now = TimerManager.Ins.getServerTime();
    const { selfCans } = FriendModule.Ins;
    this.tins.forEach((tin, i) => {
      const { canInfo } = selfCans.get(i) ?? {};
      tin.source = `friend/ui/can${canInfo?.level ?? 0}`;
      // A can with openDt 90 seconds ahead gives 90, and a slot without a can gives 0.
      const secondsLeft = (canInfo?.openDt ?? now) - now;
      const isReady = canInfo && isCanReady(canInfo, now);
      this.times[i].string = isReady ? '可领取' : canInfo ? formatClock(secondsLeft) : '';
    });
    this.lb_noCan.active = selfCans.length === 0;
  }
}
