/*
 * Lists letters under three tabs and lets the player mark them all as read or delete the read
 * ones. The panel keeps the full list in `letters`; `redraw` derives the visible rows from it and
 * from the chosen tab, so whatever changes the list has to call `redraw` afterwards. Rows and
 * panel share the same letter objects, and `isRead` on them decides the look of a row as well as
 * what is deleted.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import type { EntityRecord } from '#config/schema/entities';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { BtnEventType } from '#extension/component/GameButton';

export interface Letter {
  theme: string;
  text: string;
  /** Days until the letter is deleted, or 0 if it stays. */
  daysLeft: number;
  rewards: EntityRecord[];
  isRead: boolean;
}

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    LetterRow: LetterRow;
  }
}

/** Each method returns the properties of the node with the same name. */
@RefClass
export class LetterRow extends ListItemRenderComponent<Letter> {
  card() {
    return { source: `resources/ui/common/panel/${this.data.isRead ? 'card_read' : 'card'}` };
  }

  envelope() {
    return { source: `mail/ui/yj_img_xinfeng${this.data.isRead ? '' : '2'}` };
  }

  dot() {
    return { active: !this.data.isRead };
  }

  lb_theme() {
    return { string: this.data.theme, color: this.data.isRead ? 0x7a5638 : 0x62351c };
  }

  lb_text() {
    const { text, isRead } = this.data;
    return { string: text, color: isRead ? 0x7a5638 : 0x8a5432, active: !this.hasRewards };
  }

  rewards() {
    return { dataProvider: this.data.rewards, active: this.hasRewards };
  }

  lb_left() {
    const { daysLeft } = this.data;
    // Only the last day is red: 1 gives 剩余1天 in red, 3 gives 剩余3天 in green, and 0 gives 无限期 in
    // green.
    return { string: daysLeft > 0 ? `剩余${daysLeft}天` : '无限期', color: daysLeft === 1 ? 0xae351b : 0x1e645f };
  }

  btn_receive() {
    return { active: this.hasRewards };
  }

  receive() {
    // This changes the letter object that the panel also holds, so a later `deleteRead` removes
    // this letter too.
    this.data.isRead = true;
    this.dataChanged();
  }

  private get hasRewards(): boolean {
    // Reading a letter counts as taking its rewards: the rewards and the button then disappear,
    // and the text shows in their place.
    return this.data.rewards.length > 0 && !this.data.isRead;
  }
}

@RefClass
export class LettersPanel extends BasePanel<Letter[]> {
  override readonly skinName = 'gallery/prefabs/lettersPanel';
  private letters: Letter[] = [];

  override addEvents(): void {
    this.listen(this.getButton('btn_close'), BtnEventType.OnTouchTap, this.close);
    this.listen(this.getButton('btn_receive_all'), BtnEventType.OnTouchTap, this.receiveAll);
    this.listen(this.getButton('btn_delete'), BtnEventType.OnTouchTap, this.deleteRead);
    this.tabs.onItemSelectCallback = () => {
      // The new tab has other rows, so the list goes back to its start instead of keeping the old
      // position.
      this.component('letters', ScrollerListComponent).scrollToIndex(0);
      this.redraw();
    };
  }

  override updateView(letters: Letter[]): void {
    // Must be set before the tab is selected, because `redraw` reads it. This method doesn't call
    // `redraw` itself; the rows come through `onItemSelectCallback`.
    this.letters = letters;
    this.tabs.setData([
      { index: 0, text: '系 统' },
      { index: 1, text: '奖 励' },
      { index: 2, text: '私 信' },
    ]);
    this.tabs.setIndex(0);
  }

  private get tabs(): TabBarComponent {
    return this.component('tabs', TabBarComponent);
  }

  private redraw(): void {
    const { currentIndex } = this.tabs;
    const shown = this.letters.filter(
      ({ rewards }) => currentIndex === 0 || (currentIndex === 1 && rewards.length > 0),
    );
    const list = this.component('letters', ScrollerListComponent);
    list.dataProvider = shown;
    // Counts the whole list, not the rows of the chosen tab.
    this.label('lb_count').string = `${this.letters.length} 封邮件，注意查收`;
  }

  private receiveAll(): void {
    for (const letter of this.letters) letter.isRead = true;
    this.redraw();
  }

  private deleteRead(): void {
    // Builds a new array, so the one passed to `updateView` keeps its length. With three letters
    // of which one is read, two remain here.
    this.letters = this.letters.filter(({ isRead }) => !isRead);
    this.redraw();
  }
}
