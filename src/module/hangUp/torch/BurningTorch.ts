import { HangUpTurretLO } from '#config/tables/stage';
import { TimerManager } from '#core/time/TimerManager';
import { HOUR } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { nameColor } from '../../common/nameColor';
import { torchPicture } from './torches';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BurningTorch: BurningTorch;
  }
}

/** Shows the burning torch, whose stick gets shorter. Further torches of the same kind are shown as a number. */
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
  private end = 0;
  /** Shown in place of the bar while no torch burns. */
  invitation: Node | null = null;

  override onEnable(): void {
    this.every(1, this.tick);
  }

  /** Shows a torch until `endTime`, in seconds of server time. Then the bar is hidden. */
  burn(turretCode: number, end: number): void {
    const turret = HangUpTurretLO.get(turretCode);
    this.end = turret ? end : 0;
    if (turret) {
      this.stick?.replace(torchPicture('stick', turretCode));
      this.ember?.replace(torchPicture('flame', turretCode));
      if (this.lb_cur_name) {
        this.lb_cur_name.string = turret.name;
        this.lb_cur_name.color = nameColor(turret.cost?.entites.get(0)?.color ?? 0);
      }
    }
    this.tick();
  }

  private tick(): void {
    const left = this.end - TimerManager.Ins.getServerTime();
    this.node.active = left > 0;
    if (this.invitation) this.invitation.active = left <= 0;
    if (left <= 0) return;
    const waiting = Math.ceil(left / HOUR) - 1;
    const rest = ((left - waiting * HOUR) / HOUR) * this.length;
    if (this.stick) this.stick.node.width = rest;
    if (this.emberPlace) this.emberPlace.x = rest;
    if (this.lb_more) this.lb_more.string = waiting > 0 ? `+${waiting}` : '';
    if (this.lb_leftTime) {
      this.lb_leftTime.string = `攻击时长：${TimerManager.Ins.getFormatBySecond1(left)}（仅探险）`;
    }
  }
}
