import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeightCrate: HeightCrate;
  }
}

/** Characters whose "top" bone is lower than this get a crate. In units of the skeleton. */
const SMALL = 700;
const CRATE = 46;

/** Puts small characters on a crate, so that they can be seen beside the others. */
@RefClass
export class HeightCrate extends BaseComponent {
  who: RoleSpine | null = null;
  crate: GameSprite | null = null;

  override onEnable(): void {
    this.who!.setLoadCompletedHandle(() => this.measure());
  }

  override onDisable(): void {
    this.who!.removeLoadCompletedHandle();
  }

  private measure(): void {
    const { node } = this.who!;
    const isSmall = (this.who!.findBone('top')?.y ?? 0) < SMALL;
    this.crate!.node.active = isSmall;
    node.y = isSmall ? CRATE : 0;
  }
}
