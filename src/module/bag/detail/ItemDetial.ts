import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import type { ItemVo } from '../ItemVo';
import type { EntityBrief } from './EntityBrief';

declare module '#engine/layout/Parts' {
  interface Parts {
    ItemDetial: ItemDetial;
  }
}

/** A stack of the bag with what is to be known of it at first sight. */
@RefClass
export class ItemDetial extends BaseItemRenderComponent<ItemVo | null> {
  brief: EntityBrief | null = null;

  override dataChanged(): void {
    if (!this.data || !this.brief) return;
    const { code, hasNum: num, expiredDt } = this.data;
    const entity = { type: Entity.EEntityTypeItem, code, num, originData: { expiredDt } };
    const loader = EntityDataLoader.Ins.getDataLoader(entity);
    if (loader) this.brief.data = loader;
  }
}
