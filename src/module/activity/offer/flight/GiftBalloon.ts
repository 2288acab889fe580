import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GiftBalloon: GiftBalloon;
  }
}

/** A reward on a balloon, which has the colour of its quality. */
@RefClass
export class GiftBalloon extends BaseItem {
  override decorateFrame(): void {
    this.frame?.replace(this.loader ? `activity/ui/gift/balloon${this.loader.color}` : '');
  }
}
