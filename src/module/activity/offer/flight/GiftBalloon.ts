import { BaseItem } from '#component/item/BaseItem';
import { RefClass } from '#engine/base/ClassUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GiftBalloon: GiftBalloon;
  }
}

/** A reward on a balloon. The colour of the balloon shows the quality of the reward. */
@RefClass
export class GiftBalloon extends BaseItem {
  override decorateFrame(): void {
    this.frame?.replace(this.loader ? `activity/ui/gift/balloon${this.loader.color}` : '');
  }
}
