import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { RichText } from '#engine/text/RichText';
import type { GameSprite } from '#extension/component/GameSprite';
import { BaseItemRenderComponent } from '../item/BaseItemRenderComponent';
import { EntityActionType, type ItemLoader, itemLoaderOf } from '../item/entities';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    CommonIconWithNumComponent: CommonIconWithNumComponent;
  }
}

/** Icon and amount of an entity on a background. A tap can show its details. */
@RefClass
export class CommonIconWithNumComponent extends BaseItemRenderComponent<ItemLoader | EntityRecord | null> {
  spriteIcon: GameSprite | null = null;
  labelNum: RichText | null = null;
  background: GameSprite | null = null;

  override onLoad(): void {
    // Uses mipmaps, because the icon is drawn much smaller than its picture.
    if (this.spriteIcon) this.spriteIcon.genMipmaps = true;
  }

  override dataChanged(): void {
    const loader = itemLoaderOf(this.data);
    this.spriteIcon?.replace(loader?.icon ?? '');
    if (this.labelNum) this.labelNum.string = loader ? NumberFormatUtils.formatNumStyle1(loader.num) : '';
  }

  override onTouch(): void {
    itemLoaderOf(this.data)?.showDetails(EntityActionType.Detial, this.node.worldRect());
  }
}
