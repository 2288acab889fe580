import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { NoticeMgr } from '#core/notice/NoticeMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { GrayEffect } from '#extension/effect/GrayEffect';
import type { EntranceEntry } from './EntranceConfigInterface';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonEntranceComponent: CommonEntranceComponent;
  }
}

/** The card of a challenge mode. */
@RefClass
export class CommonEntranceComponent extends BaseItemRenderComponent<EntranceEntry> {
  /** Effect that greys out the picture and the name while the mode is closed. */
  scene: GrayEffect | null = null;
  img_bg: GameSprite | null = null;
  name_lb: Label | null = null;
  tip1_lb: Label | null = null;
  tip2_lb: Label | null = null;
  /** Background of the first tip. */
  heidi_1: Node | null = null;
  heidi_2: Node | null = null;
  /** Sign that is shown on days when the mode is closed. */
  rest: Node | null = null;
  /** Node that shows the red dot. */
  notice: Node | null = null;

  private noticeType = 0;
  private countdownTimer = 0;
  /** End of the countdown in server time. */
  private countdownEnd = 0;
  private _nextStageDtPR = '';

  /** Seconds until the countdown ends. Calculated from the clock, so it stays correct while the card is hidden. */
  get leftTime(): number {
    return Math.max(0, Math.ceil(this.countdownEnd - TimerManager.Ins.getServerTime(false)));
  }

  override dataChanged(): void {
    const { noticeType } = this.data;
    if (this.noticeType !== noticeType) {
      this.removeNotice();
      this.noticeType = noticeType;
      NoticeMgr.Ins.addNoticeListener(noticeType, this.notice!);
    }
    this.updateWhenDataChange();
  }

  /** Opens the mode. If it is locked, tells the player why. */
  override onTouch(): void {
    const { moduleId, clickFun } = this.data;
    if (UnlockMgr.Ins.checkPass(moduleId, true).allow) clickFun();
  }

  protected override detach(): void {
    super.detach();
    this.removeNotice();
  }

  private updateWhenDataChange(): void {
    const { bg, playName, getOpenInfo } = this.data;
    const { isOpen, isForceOpen = false, nextStageDt = 0, nextStageDtPR = '', ...tips } = getOpenInfo();
    this.img_bg!.replace(bg);
    this.name_lb!.string = playName;
    this.scene!.enabled = !isOpen;
    if (this.rest) this.rest.active = isForceOpen;
    this.showTip(this.heidi_1!, this.tip1_lb!, tips.tip1, tips.tip1Color);
    this.showTip(this.heidi_2!, this.tip2_lb!, isOpen ? tips.tip2 : '', tips.tip2Color);
    this.stopTimer(this.countdownTimer);
    if (nextStageDt <= 0) return;
    this.countdownEnd = TimerManager.Ins.getServerTime(false) + nextStageDt;
    this._nextStageDtPR = nextStageDtPR;
    this.heidi_1!.active = true;
    this.countdownTimer = this.runEvery(1, this.updateLbTime);
    this.updateLbTime();
  }

  private showTip(background: Node, label: Label, text = '', color = 0): void {
    background.active = text !== '';
    label.string = text;
    label.color = color;
  }

  /** Updates the countdown. At its end, updates the whole card, because another day or season has begun. */
  private updateLbTime(): void {
    const { leftTime } = this;
    if (leftTime > 0) this.tip1_lb!.string = this._nextStageDtPR + formatClock(leftTime);
    else this.updateWhenDataChange();
  }

  private removeNotice(): void {
    if (this.noticeType) NoticeMgr.Ins.removeNoticeListener(this.noticeType, this.notice!);
    this.noticeType = 0;
  }
}
