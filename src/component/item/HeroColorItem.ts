/*
 * Shows a hero's quality as a picture. Setting `quality` puts the number into the path of a common
 * texture, so 3 gives "grade/3"; without a `colorIcon` nothing happens.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroColorItem: HeroColorItem;
  }
}

/** Badge with a hero's quality. */
@RefClass
export class HeroColorItem extends BaseComponent {
  colorIcon: GameSprite | null = null;

  set quality(quality: number) {
    this.colorIcon?.replace(ResPathUtils.getCommonTexturePath(`grade/${quality}`));
  }
}
