import { RefClass } from '#engine/base/ClassUtils';
import type { GameSprite } from '#extension/component/GameSprite';
import { TabBarItemComponent } from './TabBarItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameTabBarItemComponent: GameTabBarItemComponent;
  }
}

/** A plain tab; its red dot sits on the tab itself. */
@RefClass
export class GameTabBarItemComponent extends TabBarItemComponent {
  get background(): GameSprite | null {
    return this.backgroundSprite;
  }

  set background(background: GameSprite | null) {
    this.backgroundSprite = background;
  }

  override onLoad(): void {
    this.noticeParent ??= this.node;
  }
}
