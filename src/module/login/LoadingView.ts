import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type ILateUpdate, UpdateMgr } from '#extension/time/UpdateMgr';

interface LoadingData {
  /** Begins what the player waits for, and is told when it has ended. */
  load: (done: () => void) => void;
}

const tips = [
  '狗将们正在系紧披风',
  '离线时队伍也会继续探险',
  '点击战场可以为狗将助攻',
  '首领最怕一拥而上',
  '骨头要藏好，小心盗猫女王',
];

/** Covers the screen for as long as something loads. Nobody knows how long that is, so the bar only comes near its end. */
@RefClass
export class LoadingView extends BaseView<LoadingData> implements ILateUpdate {
  /** Seconds that a tip stays. */
  static readonly FunnyTipSwitchTime = 2.5;
  /** Share of the way still ahead that the bar covers in a second. */
  static readonly FakerSpeed = 0.35;
  /** Seconds that the full bar stands. */
  static readonly CompleteDelayTime = 0.3;
  /** Seconds in which the bar fills up once all is there. */
  static readonly ToEndTime = 0.25;
  /** As far as it comes before. */
  static readonly FixRate = 0.85;

  override skinName = 'login/prefabs/view/login/loadingView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  private barWidth = 0;
  private progress = 0;
  private isLoaded = false;
  private tip = 0;

  override init(root: Node): void {
    super.init(root);
    this.barWidth = this.getElm('bar')!.width;
  }

  override addEvents(): void {
    this.every(LoadingView.FunnyTipSwitchTime, this.showNextTip);
    UpdateMgr.Ins.addLateUpdateHandler(this);
    this.own(() => UpdateMgr.Ins.removeLateUpdateHandler(this));
  }

  override updateView({ load }: LoadingData): void {
    this.progress = 0;
    this.isLoaded = false;
    this.showNextTip();
    load(() => {
      this.isLoaded = true;
    });
  }

  onLateUpdate(dt: number): void {
    const { FakerSpeed, FixRate, ToEndTime, CompleteDelayTime } = LoadingView;
    const before = this.progress;
    if (this.isLoaded) this.progress = Math.min(1, before + dt / ToEndTime);
    else this.progress = before + (FixRate - before) * Math.min(1, FakerSpeed * dt);
    this.getElm('bar')!.width = this.progress * this.barWidth;
    this.label('percentText').string = `${Math.floor(100 * this.progress)}%`;
    if (this.progress === 1 && before < 1) this.later(CompleteDelayTime, this.close);
  }

  private showNextTip(): void {
    this.label('tipText').string = tips[this.tip++ % tips.length];
  }
}
