import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { RichText } from '#engine/text/RichText';
import type { Privilege } from './privileges';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    VipDescIine: VipDescIine;
  }
}

/** List row with a benefit of a VIP level. */
@RefClass
export class VipDescIine extends BaseItemRenderComponent<Privilege> {
  rt_desc: RichText | null = null;

  override dataChanged(): void {
    this.rt_desc!.string = this.data.desc;
    this.node.height = this.data.height;
  }
}
