import { HangUpTurretLO } from '#config/tables/stage';
import { JumpMgr } from '#core/jump/JumpMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { BattleUpdateFlowFlag as Flag } from '#rules/battle/BattleClientDef';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleFigureModel } from './BattleFigureModel';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BattleTorchModel: BattleTorchModel;
  }
}

/** Ratio of the throwing animation that is skipped, so that it starts with the arm drawn back. */
const THROW_START_RATIO = 0.13;
/** Seconds for which each of the torch's two pictures is shown. */
const FLAME_PICTURE_TIME = 0.11;

/**
 * The player's leader with the torch. Throws fire where the player taps, and automatically while a turret is active.
 */
@RefClass
export class BattleTorchModel extends BattleFigureModel {
  btn: GameButton | null = null;
  /** Button in a bubble that shows the active turret. */
  food_pop_btn: GameButton | null = null;
  food_pop_icon: GameSprite | null = null;
  lb_name: Label | null = null;
  lb_rate: Label | null = null;
  lb_time: Label | null = null;
  private flameTime = 0;
  private shakeTween: Tween | null = null;

  override onEnable(): void {
    this.runEvery(1, this.updateTip);
  }

  override advance(seconds: number): void {
    super.advance(seconds);
    this.flameTime += seconds;
    const torch = this.model?.findSlot('torch');
    if (torch)
      torch.attachment = this.flameTime % (2 * FLAME_PICTURE_TIME) < FLAME_PICTURE_TIME ? 'torch_low' : 'torch_high';
  }

  /** Plays the throw without delay when the player taps. Each tap restarts the animation. */
  playThrow(): void {
    this.playAction('attack');
    this.model?.seek(THROW_START_RATIO);
  }

  protected override redraw(record: BattleEntityData, isOther: boolean): void {
    super.redraw(record, isOther);
    if (record.updateFlag & Flag.UI_INFO) this.updateTip();
    if (record.updateFlag & Flag.VISIBLE) this.updateButtons(record.visible);
  }

  /** Hides the weapon, as the same hand holds the torch. */
  protected override completeHandler(): void {
    const weapon = this.model?.findSlot('weapon');
    if (weapon) weapon.attachment = null;
  }

  /** Makes the buttons tappable only if they lead somewhere. Otherwise touches pass through them. */
  private updateButtons(isOpen: boolean): void {
    const isTappable = isOpen && JumpMgr.Ins.hasTarget(Module.HangUpSystemTurret);
    for (const button of [this.btn, this.food_pop_btn]) {
      if (!button) continue;
      if (isTappable) this.listen(button, BtnEventType.OnTouchTap, this.openTurrets);
      else this.unlisten(button, BtnEventType.OnTouchTap, this.openTurrets);
    }
  }

  private updateTip(): void {
    const { visible = false, enable = false, endTime = 0, code = 0, hasTurretItem = false } = this.getData() ?? {};
    const secondsLeft = endTime - TimerManager.Ins.getServerTime();
    const activeTurret = enable && secondsLeft > 0 ? HangUpTurretLO.get(code) : undefined;
    const canLightTorch = !activeTurret && hasTurretItem && JumpMgr.Ins.hasTarget(Module.HangUpSystemTurret);
    if (this.food_pop_btn) this.food_pop_btn.node.active = visible && (activeTurret !== undefined || canLightTorch);
    this.setBubbleShaking(visible && canLightTorch);
    const shownTurret = activeTurret ?? HangUpTurretLO.store.getValueByIndex(0);
    this.food_pop_icon?.replace(shownTurret?.cost?.entites.get(0)?.icon ?? '');
    if (activeTurret) this.showTipTexts(activeTurret.name, `速度${activeTurret.speed}%`, formatClock(secondsLeft));
    else this.showTipTexts('有火把啦', '点我点燃');
  }

  private showTipTexts(name: string, rate: string, time = ''): void {
    if (this.lb_name) this.lb_name.string = name;
    if (this.lb_rate) this.lb_rate.string = rate;
    if (!this.lb_time) return;
    this.lb_time.string = time;
    this.lb_time.node.active = time !== '';
  }

  /** Shakes the turret bubble every few seconds while the player can light a torch. */
  private setBubbleShaking(isOn: boolean): void {
    const bubble = this.food_pop_btn?.node;
    if (!bubble || isOn === (this.shakeTween !== null)) return;
    this.shakeTween?.stop();
    this.shakeTween = null;
    bubble.angle = 0;
    if (!isOn) return;
    const shake = tween(bubble).delay(1.6).to(0.08, { angle: 7 }).to(0.12, { angle: -6 }).to(0.12, { angle: 4 });
    this.shakeTween = tween(bubble)
      .repeatForever(shake.to(0.12, { angle: 0 }))
      .start();
  }

  private openTurrets(): void {
    JumpMgr.Ins.jumpIfUnlocked(Module.HangUpSystemTurret);
  }
}
