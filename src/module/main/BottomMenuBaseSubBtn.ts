import { NoticeMgr } from '#core/notice/NoticeMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { type Events, withEvents } from '#extension/event/withEvents';

export enum BottomMenuViewEventType {
  Click = 0,
}

/** Small button on a tab of the main menu. It opens a main screen that has no tab of its own. */
export abstract class BottomMenuBaseSubBtn extends withEvents(BaseComponent) {
  static override readonly requires = [GameButton];
  declare readonly events: Events<BottomMenuViewEventType>;

  /** Main screen that the button opens. */
  abstract readonly viewName: string;
  protected abstract readonly noticeType: number;

  /** Whether the button is visible. */
  abstract get isAvailable(): boolean;

  protected override attach(): void {
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.onButtonTap);
    this.addCleanup(NoticeMgr.Ins.addNoticeListener(this.noticeType, this.node));
  }

  private onButtonTap(): void {
    this.dispatchEvent(BottomMenuViewEventType.Click);
  }
}
