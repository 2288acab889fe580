import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import type { RoleSpine } from '#extension/component/RoleSpine';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeightCrate: HeightCrate;
  }
}

/** Minimum height of a character's "top" bone, in units of the skeleton. Lower characters stand on a crate. */
const MIN_HEIGHT_WITHOUT_CRATE = 700;
const CRATE_HEIGHT = 46;

/** Puts small characters on a crate, so that they can be seen beside the others. */
@RefClass
export class HeightCrate extends BaseComponent {
  character: RoleSpine | null = null;
  crate: GameSprite | null = null;

  override onEnable(): void {
    this.character!.setLoadCompletedHandle(() => this.updateCrate());
  }

  override onDisable(): void {
    this.character!.removeLoadCompletedHandle();
  }

  private updateCrate(): void {
    const { node } = this.character!;
    const isSmall = (this.character!.findBone('top')?.y ?? 0) < MIN_HEIGHT_WITHOUT_CRATE;
    this.crate!.node.active = isSmall;
    node.y = isSmall ? CRATE_HEIGHT : 0;
  }
}
