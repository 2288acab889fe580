import { HangUpTurretLO } from '#config/tables/stage';
import { JumpMgr } from '#core/jump/JumpMgr';
import { TimerManager } from '#core/time/TimerManager';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BattleUpdateFlowFlag as Flag } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleFigureModel } from './BattleFigureModel';

declare module '#engine/layout/Parts' {
  interface Parts {
    BattleTorchModel: BattleTorchModel;
  }
}

/** A throw begins with the arm drawn back already: this share of it is over. */
const DRAWN = 0.13;
/** Seconds that the fire keeps each of its two looks. */
const FLICKER = 0.11;

/** The player's leader. He throws fire wherever the player taps, and by himself while a turret runs. */
@RefClass
export class BattleTorchModel extends BattleFigureModel {
  btn: GameButton | null = null;
  /** The turret that runs. */
  food_pop_btn: GameButton | null = null;
  food_pop_icon: GameSprite | null = null;
  lb_name: Label | null = null;
  lb_rate: Label | null = null;
  lb_time: Label | null = null;
  private burning = 0;

  override onEnable(): void {
    this.every(1, this.updateTip);
  }

  override advance(seconds: number): void {
    super.advance(seconds);
    this.burning += seconds;
    const torch = this.model?.findSlot('torch');
    if (torch) torch.attachment = this.burning % (2 * FLICKER) < FLICKER ? 'torch_low' : 'torch_high';
  }

  /** In the frame of the tap, and anew for each. */
  strike(): void {
    this.playAction('attack');
    this.model?.seek(DRAWN);
  }

  protected override redraw(record: BattleEntityData, isOther: boolean): void {
    super.redraw(record, isOther);
    if (record.updateFlag & Flag.UI_INFO) this.updateTip();
    if (record.updateFlag & Flag.VISIBLE) this.lead(record.visible);
  }

  /** He has one hand for torch and weapon. */
  protected override completeHandler(): void {
    const weapon = this.model?.findSlot('weapon');
    if (weapon) weapon.attachment = null;
  }

  /** Touches go through buttons that lead nowhere. */
  private lead(isOpen: boolean): void {
    const isTappable = isOpen && JumpMgr.Ins.hasTarget(Module.HangUpSystemTurret);
    for (const button of [this.btn, this.food_pop_btn]) {
      if (!button) continue;
      if (isTappable) this.listen(button, BtnEventType.OnTouchTap, this.openTurrets);
      else this.unlisten(button, BtnEventType.OnTouchTap, this.openTurrets);
    }
  }

  private updateTip(): void {
    const { visible = false, enable = false, endTime = 0, code = 0 } = this.getData() ?? {};
    const left = endTime - TimerManager.Ins.getServerTime();
    const turret = HangUpTurretLO.get(code);
    const isShown = visible && enable && left > 0 && turret !== undefined;
    if (this.food_pop_btn) this.food_pop_btn.node.active = isShown;
    if (!isShown) return;
    this.food_pop_icon?.replace(turret.cost?.entites.get(0)?.icon ?? '');
    if (this.lb_name) this.lb_name.string = turret.name;
    if (this.lb_rate) this.lb_rate.string = `${turret.speed}%`;
    if (this.lb_time) this.lb_time.string = TimerManager.Ins.getFormatBySecond1(left);
  }

  private openTurrets(): void {
    JumpMgr.Ins.enter(Module.HangUpSystemTurret);
  }
}
