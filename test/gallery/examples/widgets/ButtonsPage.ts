/*
 * Runs the page that demonstrates buttons: holding one counts up, another brings up a dark mask
 * that goes away when tapped, and a tab bar writes the chosen element into a label. The mask
 * belongs to the page and is reused for each showing.
 */
import { ViewDarkMask } from '#component/stack/ViewDarkMask';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { LongTouchComponent } from '#component/widget/LongTouchComponent';
import { LongTouchEventType } from '#component/widget/widgetEvents';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { BtnEventType } from '#extension/component/GameButton';

const ELEMENT_NAMES = ['风', '土', '水', '火'];

@RefClass
export class ButtonsPage extends BaseView {
  override readonly skinName = 'gallery/prefabs/buttonsPage';
  private readonly darkMask = new ViewDarkMask(0.8);
  private touchCount = 0;

  override addEvents(): void {
    // The mask isn't part of the layout, so it has to be added here. Coming after the existing
    // children, it covers them.
    this.root!.addChild(this.darkMask.node);
    this.listen(
      this.component('btn_hold', LongTouchComponent),
      LongTouchEventType.OnTouching,
      this.incrementTouchCount,
    );
    this.listen(this.getButton('btn_dark'), BtnEventType.OnTouchTap, this.showDarkMask);
    this.listen(this.darkMask, BtnEventType.OnTouchTap, this.hideDarkMask);
  }

  override updateView(): void {
    const tabs = this.component('elements', TabBarComponent);
    // Set before the first selection below, so that the label can follow it. `tab` is missing when
    // the chosen tab is tapped again, as the layout allows deselecting.
    tabs.onItemSelectCallback = (_, tab) => {
      this.label('lb_element').string = tab ? `${tab.text}系狗将` : '全部狗将';
    };
    tabs.setData(ELEMENT_NAMES.map((text, index) => ({ index, text })));
    tabs.setIndex(3);
  }

  /**
   * The count isn't reset between touches, so a second hold goes on from the first one's total.
   */
  private incrementTouchCount(): void {
    this.touchCount++;
    this.label('lb_held').string = `已按住 ${this.touchCount} 拍`;
  }

  private showDarkMask(): void {
    this.darkMask.active = true;
  }

  private hideDarkMask(): void {
    this.darkMask.active = false;
  }
}
