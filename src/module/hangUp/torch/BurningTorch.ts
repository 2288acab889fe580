import { HangUpTurretLO } from '#config/tables/stage';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { HOUR } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { nameColor } from '../../common/nameColor';
import { getTorchPicturePath } from './torches';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BurningTorch: BurningTorch;
  }
}

/**
 * Shows the burning torch, whose stick gets shorter. A number shows how many more torches of the same kind will burn
 * after it.
 */
@RefClass
export class BurningTorch extends BaseComponent {
  lb_cur_name: Label | null = null;
  lb_leftTime: Label | null = null;
  lb_more: Label | null = null;
  stick: GameSprite | null = null;
  ember: GameSprite | null = null;
  emberPlace: Node | null = null;
  /** Length of the whole stick, in pixels. */
  length = 0;
  private endTime = 0;
  /** Hint that is shown in place of the bar while no torch burns. */
  invitation: Node | null = null;

  override onEnable(): void {
    this.runEvery(1, this.updateTime);
  }

  /** Shows a burning torch until `endTime`, in seconds of server time. Hides the bar afterwards. */
  showTorch(turretCode: number, endTime: number): void {
    const turret = HangUpTurretLO.get(turretCode);
    this.endTime = turret ? endTime : 0;
    if (turret) {
      this.stick?.replace(getTorchPicturePath('stick', turretCode));
      this.ember?.replace(getTorchPicturePath('flame', turretCode));
      if (this.lb_cur_name) {
        this.lb_cur_name.string = turret.name;
        this.lb_cur_name.color = nameColor(turret.cost?.entites.get(0)?.color ?? 0);
      }
    }
    this.updateTime();
  }

  private updateTime(): void {
    const secondsLeft = this.endTime - TimerManager.Ins.getServerTime();
    this.node.active = secondsLeft > 0;
    if (this.invitation) this.invitation.active = secondsLeft <= 0;
    if (secondsLeft <= 0) return;
    const extraTorches = Math.ceil(secondsLeft / HOUR) - 1;
    const lengthLeft = ((secondsLeft - extraTorches * HOUR) / HOUR) * this.length;
    if (this.stick) this.stick.node.width = lengthLeft;
    if (this.emberPlace) this.emberPlace.x = lengthLeft;
    if (this.lb_more) this.lb_more.string = extraTorches > 0 ? `+${extraTorches}` : '';
    if (this.lb_leftTime) {
      this.lb_leftTime.string = `攻击时长：${formatClock(secondsLeft)}（仅探险）`;
    }
  }
}
