import { NoticeMgr } from '#core/notice/NoticeMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { type Events, withEvents } from '#extension/event/withEvents';

export enum BottomMenuViewEventType {
  Click = 0,
}

/** A small button on a field of the menu, for a main screen that has no field of its own. */
export abstract class BottomMenuBaseSubBtn extends withEvents(BaseComponent) {
  static override readonly requires = [GameButton];
  declare readonly events: Events<BottomMenuViewEventType>;

  /** The main screen behind it. */
  abstract readonly viewName: string;
  protected abstract readonly noticeType: number;

  /** Whether it would lead the player anywhere. */
  abstract get isOffered(): boolean;

  protected override attach(): void {
    this.listen(this.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.tap);
    this.addCleanup(NoticeMgr.Ins.addNoticeListener(this.noticeType, this.node));
  }

  private tap(): void {
    this.dispatchEvent(BottomMenuViewEventType.Click);
  }
}
