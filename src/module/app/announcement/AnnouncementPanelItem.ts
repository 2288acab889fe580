import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { NNoticeLO } from '#config/tables/notice';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    AnnouncementPanelItem: AnnouncementPanelItem;
  }
}

enum AnnouncementElementType {
  Title = 2,
  Picture = 3,
  Paragraph = 4,
}

/** One element of the announcement. An element of unknown type shows nothing. */
@RefClass
export class AnnouncementPanelItem extends BaseItemRenderComponent<NNoticeLO | null> {
  gp_title: Node | null = null;
  lb_index: Label | null = null;
  lb_title: Label | null = null;
  img_title: GameSprite | null = null;
  lb_content: Label | null = null;

  override dataChanged(): void {
    const { data, gp_title, lb_index, lb_title, img_title, lb_content } = this;
    if (!data) return;
    const { type, point, desc } = data;
    if (gp_title) gp_title.active = type === AnnouncementElementType.Title;
    if (img_title) img_title.node.active = type === AnnouncementElementType.Picture;
    if (lb_content) lb_content.node.active = type === AnnouncementElementType.Paragraph;
    if (type === AnnouncementElementType.Title) {
      if (lb_index) lb_index.string = String(point);
      if (lb_title) lb_title.string = desc;
    }
    if (type === AnnouncementElementType.Picture && img_title) img_title.source = `ext_ui/announcement/${desc}`;
    if (type === AnnouncementElementType.Paragraph && lb_content) lb_content.string = desc;
  }
}
