import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ImageOfExtRes: ImageOfExtRes;
  }
}

/** Gives the sprite on its node a picture of the external store, which layouts can't hold themselves. */
@RefClass
export class ImageOfExtRes extends BaseComponent {
  static override readonly requires = [GameSprite];

  /** Below "ext_ui/". */
  path = '';

  override onLoad(): void {
    this.getComponent(GameSprite)!.source = this.path && `ext_ui/${this.path}`;
  }
}
