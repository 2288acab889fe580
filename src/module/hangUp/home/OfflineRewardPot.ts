import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSpine } from '#extension/component/GameSpine';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { openPot } from '../openPot';
import { getPotStage, getSecondsUntilPotOpens, PotStage } from './potStage';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    OfflineRewardPot: OfflineRewardPot;
  }
}

const POT_ANIMATIONS: Readonly<Record<PotStage, string>> = {
  [PotStage.None]: '',
  [PotStage.Empty]: '',
  [PotStage.Low]: 'ui_goupen_di',
  [PotStage.Middle]: 'ui_goupen_zhong',
  [PotStage.High]: 'ui_goupen_gao',
  [PotStage.Full]: 'ui_goupen_gao',
};

/** The pot, which fills up while the campaign goes on. */
@RefClass
export class OfflineRewardPot extends BaseComponent {
  btn_offline_reward: Node | null = null;
  sp_icon1: GameSpine | null = null;
  img_icon_full: Node | null = null;
  lb_reward_cd: Label | null = null;
  /** Tells why an empty pot can't be collected yet. */
  lb_wait: Label | null = null;

  private stage = PotStage.None;
  private timer = 0;

  override onEnable(): void {
    this.listen(HangUpModule.Ins, HangUpModuleEventType.InfoUpdate, this.updateOfflineRewardCD);
    const button = this.btn_offline_reward?.getComponent(GameButton);
    if (button) this.listen(button, BtnEventType.OnTouchTap, openPot);
    this.updateOfflineRewardCD();
  }

  override onDisable(): void {
    this.timer = 0;
  }

  updateOfflineRewardCD(): void {
    const info = HangUpModule.Ins.hangupInfo;
    const now = TimerManager.Ins.getServerTime();
    const stage = getPotStage(info, now);
    if (stage !== this.stage) this.showPotStage(stage);
    const { hangUpLGDt = 0, hangUpLimit = 0 } = info ?? {};
    const collectedSeconds = stage === PotStage.Full ? hangUpLimit : now - hangUpLGDt;
    if (this.lb_reward_cd) this.lb_reward_cd.string = formatClock(collectedSeconds);
    const secondsToWait = getSecondsUntilPotOpens(info, now);
    this.lb_wait!.node.active = secondsToWait > 0;
    this.lb_wait!.string = `再焖${secondsToWait}秒`;
    this.setTimerRunning(stage !== PotStage.None && stage !== PotStage.Full);
  }

  private showPotStage(stage: PotStage): void {
    this.stage = stage;
    if (this.btn_offline_reward) this.btn_offline_reward.active = stage !== PotStage.None;
    if (this.img_icon_full) this.img_icon_full.active = stage === PotStage.Full;
    const { sp_icon1: foodAnimation } = this;
    const name = POT_ANIMATIONS[stage];
    if (!foodAnimation) return;
    foodAnimation.source = name && `hangup/spine/${name}/${name}`;
    foodAnimation.play(name, true, true);
  }

  /** Starts or stops updating the time every second. */
  private setTimerRunning(isOn: boolean): void {
    if (isOn === this.timer > 0) return;
    if (isOn) this.timer = this.runEvery(1, this.updateOfflineRewardCD);
    else {
      this.stopTimer(this.timer);
      this.timer = 0;
    }
  }
}
