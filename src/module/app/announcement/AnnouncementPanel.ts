import { ListView } from '#component/list/ListView';
import { NNoticeLO } from '#config/tables/notice';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import './AnnouncementPanelItem';
import { markNoticeSeen } from './notices';

/** Announcement of what is new in the game. Opens by itself only until the player has seen it. */
@RefClass
export class AnnouncementPanel extends BasePanel {
  override readonly skinName = 'resources/prefabs/view/announcement/announcementPanel';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView(): void {
    this.component('list_content', ListView).dataProvider = [...NNoticeLO.store.getValues()];
    this.component('scroll', ScrollView).scrollToTop();
    markNoticeSeen();
  }
}
