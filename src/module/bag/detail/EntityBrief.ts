import type { BaseItem } from '#component/item/BaseItem';
import { formatDateTime } from '#core/time/timeTexts';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { nameColor } from '../../common/nameColor';
import type { BaseEntityDataLoader } from '../../entity/BaseEntityDataLoader';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    EntityBrief: EntityBrief;
  }
}

/** Cell of an entity with its name, kind, owned amount and expiry time. */
@RefClass
export class EntityBrief extends BaseComponent {
  base_item: BaseItem | null = null;
  lb_name: Label | null = null;
  lb_sub_name: Label | null = null;
  lb_num: Label | null = null;
  lb_dt: Label | null = null;
  img_tier_icon: GameSprite | null = null;

  set data(loader: BaseEntityDataLoader) {
    const { base_item, img_tier_icon } = this;
    const { name, color, expiredDt } = loader;
    if (base_item) base_item.loader = loader;
    if (this.lb_name) this.lb_name.color = nameColor(color);
    setText(this.lb_name, name);
    setText(this.lb_sub_name, loader.categoryName);
    setText(this.lb_num, loader.isCountable ? `数量：${NumberFormatUtils.formatNumStyle1(loader.hasNum)}` : '');
    setText(this.lb_dt, expiredDt ? `${formatDateTime(expiredDt)} 到期` : '');
    if (!img_tier_icon) return;
    img_tier_icon.node.active = loader.hasQualityBadge;
    img_tier_icon.source = ResPathUtils.getCommonTexturePath(`grade/${color}`);
  }
}

function setText(label: Label | null, text: string): void {
  if (!label) return;
  label.string = text;
  label.node.active = text !== '';
}
