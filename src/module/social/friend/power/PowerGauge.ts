/*
 * Calculates the player's current power from the last known value and its time, and shows it with
 * a countdown and a bar. It refreshes once a second and whenever the module reports new power
 * data, so no request is needed while points recover.
 */
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { getPowerAt, MAX_RECOVERED_POWER, POWER_RECOVERY_TIME } from '#rules/friend/friends';
import { FriendEventType } from '../FriendEventType';
import { FriendModule } from '../FriendModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PowerGauge: PowerGauge;
  }
}

/** Shows the player's power for cans and pets, and the time until the next point. */
@RefClass
export class PowerGauge extends BaseComponent {
  power!: Label;
  recovery!: Label;
  bar: commonProgressBar | null = null;
  /** Hidden while the power is full. */
  recovering: Node | null = null;

  override onEnable(): void {
    this.listen(FriendModule.Ins, FriendEventType.POWER_INFO_UPDATE, this.showPower);
    this.runEvery(1, this.showPower);
    this.showPower();
  }

  private showPower(): void {
    const now = TimerManager.Ins.getServerTime();
    // Before the first answer there is no data, and both values count as 0.
    const { power: savedPower = 0, dt: savedTime = 0 } = FriendModule.Ins.powerInfo ?? {};
    const { power, dt } = getPowerAt({ power: savedPower, dt: savedTime }, now);
    const isFull = power >= MAX_RECOVERED_POWER;
    this.power.string = String(power);
    this.recovery.string = isFull ? '已满' : formatClock(dt + POWER_RECOVERY_TIME - now);
    if (this.recovering) this.recovering.active = !isFull;
    // The bar shows the elapsed part of the current period: with 40 seconds passed, it is filled
    // to 40 of `POWER_RECOVERY_TIME`. Full power fills it completely.
    this.bar?.init(isFull ? POWER_RECOVERY_TIME : now - dt, POWER_RECOVERY_TIME);
  }
}
