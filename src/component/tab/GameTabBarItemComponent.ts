/*
 * Makes the base class's `backgroundSprite` available as `background`, and chooses the node for
 * the notice when the tab loads.
 */
import { RefClass } from '#engine/base/ClassUtils';
import type { GameSprite } from '#extension/component/GameSprite';
import { TabBarItemComponent } from './TabBarItemComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GameTabBarItemComponent: GameTabBarItemComponent;
  }
}

/** A plain tab. Its red dot is on the tab's own node. */
@RefClass
export class GameTabBarItemComponent extends TabBarItemComponent {
  get background(): GameSprite | null {
    return this.backgroundSprite;
  }

  set background(background: GameSprite | null) {
    this.backgroundSprite = background;
  }

  /**
   * A `noticeParent` that has been set before loading is kept.
   */
  override onLoad(): void {
    this.noticeParent ??= this.node;
  }
}
