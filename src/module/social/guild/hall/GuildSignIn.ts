/*
 * Plays the sign-in animation and sends the sign-in request after it. A tap sets isSigning and
 * starts the effects, and sendRequest clears the flag again. The end of the animation, the timeout
 * and the closing of the panel all lead to sendRequest, and the flag lets just the first of them
 * through. The button and the countdown follow GuildModule.canSignIn and are redrawn on
 * GetPlayerGuildRResponse.
 */
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import type { TimerComponent } from '#component/widget/TimerComponent';
import { TimerManager } from '#core/time/TimerManager';
import { PopMgr } from '#core/tip/PopMgr';
import { BTN_COLOR } from '#define/Button';
import { nextDay } from '#define/days';
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType } from '#extension/component/GameButton';
import type { GameSpine } from '#extension/component/GameSpine';
import { EGuildPositionType_Guild_Enum as Position } from '#proxy/GuildProto';
import { GuildModuleEventType as Event, GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildSignIn: GuildSignIn;
  }
}

/** Seconds after which the request is sent even if the animation hasn't ended. */
const ANIMATION_TIMEOUT = 3;

/** The daily sign-in of the guild. Water flies from the hydrant into the guild's trough, then the request is sent. */
@RefClass
export class GuildSignIn extends BaseComponent {
  /**
   * This field and the five after it are filled in from outside the class. They must be set before
   * onEnable, which uses them without a null check.
   */
  signInBtn: CommonButtonComponent | null = null;
  singInCountDownLb: TimerComponent | null = null;
  signIn_btn_eff: GameSpine | null = null;
  fly_eff01: GameSpine | null = null;
  fly_eff02: GameSpine | null = null;
  signIn_pro_eff: GameSpine | null = null;
  /**
   * True from an accepted tap until sendRequest runs. It blocks further taps during the animation.
   */
  private isSigning = false;

  override onEnable(): void {
    this.listen(this.signInBtn!, BtnEventType.OnTouchTap, this.startSignIn);
    this.listen(GuildModule.Ins, Event.GetPlayerGuildRResponse, this.showState);
    // Hides effects that a close in mid-animation may have left visible.
    for (const effect of this.effects) effect.node.active = false;
    this.showState();
  }

  /** Sends the request at once if the panel closes during the animation. */
  override onDisable(): void {
    this.sendRequest();
  }

  private get effects(): GameSpine[] {
    return [this.signIn_btn_eff!, this.fly_eff01!, this.fly_eff02!, this.signIn_pro_eff!];
  }

  private showState(): void {
    const hasSignedIn = !GuildModule.Ins.canSignIn();
    this.signInBtn!.string = hasSignedIn ? '已签到' : '签到';
    this.signInBtn!.color = hasSignedIn ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
    this.singInCountDownLb!.node.active = hasSignedIn;
    const now = TimerManager.Ins.getServerTime(false);
    // The countdown runs to the start of the next day in server time, so the device's clock
    // doesn't matter. If the next day starts at 86,400 and it is now 86,000, 400 remain.
    if (hasSignedIn) this.singInCountDownLb!.setLeftTime(nextDay(now) - now);
  }

  private startSignIn(): void {
    if (this.isSigning) return;
    if (!GuildModule.Ins.canSignIn()) {
      PopMgr.Ins.showReason('今日您已进行过签到，明天再来吧！');
      return;
    }
    this.isSigning = true;
    // Compares the enum's numbers, so this covers the presbyter and every position with a higher
    // number. It only chooses which water effect flies.
    const isElder = GuildModule.Ins.position >= Position.EGuildPositionTypePresbyter;
    this.playEffect(this.signIn_btn_eff!);
    // The button effect and the flying water start together. When the water ends, signIn_pro_eff
    // plays, and its end sends the request.
    this.playEffect(isElder ? this.fly_eff02! : this.fly_eff01!, () =>
      this.playEffect(this.signIn_pro_eff!, () => this.sendRequest()),
    );
    this.runLater(ANIMATION_TIMEOUT, this.sendRequest);
  }

  /**
   * Shows the effect for one run and hides it afterwards. The listener removes itself first, so
   * onEnd runs once per call.
   */
  private playEffect(effect: GameSpine, onEnd?: () => void): void {
    effect.node.active = true;
    effect.setCompleteListener(() => {
      effect.setCompleteListener(null);
      effect.node.active = false;
      onEnd?.();
    });
    effect.play(effect.defaultAnimation, false, true);
  }

  private sendRequest(): void {
    if (!this.isSigning) return;
    this.isSigning = false;
    // Checks again, because the state may have changed while the animation was playing.
    if (GuildModule.Ins.canSignIn()) GuildProxy.Ins.GuildDevoteRequest([]);
  }
}
