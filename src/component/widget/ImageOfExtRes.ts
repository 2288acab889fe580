import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ImageOfExtRes: ImageOfExtRes;
  }
}

/** Shows a picture from the external bundle. Layouts can't refer to such pictures directly. */
@RefClass
export class ImageOfExtRes extends BaseComponent {
  static override readonly requires = [GameSprite];

  /** Path below "ext_ui/". */
  path = '';

  override onLoad(): void {
    this.getComponent(GameSprite)!.source = this.path && `ext_ui/${this.path}`;
  }
}
