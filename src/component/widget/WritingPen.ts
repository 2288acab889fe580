import { RefClass } from '#engine/base/ClassUtils';
import { type EditBox, EditEvent } from '#engine/form/EditBox';
import { tween } from '#engine/tween/Tween';
import { tweens } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    WritingPen: WritingPen;
  }
}

/** A pen that moves while the player types. */
@RefClass
export class WritingPen extends BaseComponent {
  box: EditBox | null = null;

  override onEnable(): void {
    if (this.box) this.listen(this.box.node, EditEvent.Changed, this.playWriting);
  }

  override onDisable(): void {
    tweens.stopTweensOf(this.node);
    this.node.angle = 0;
  }

  playWriting(): void {
    tweens.stopTweensOf(this.node);
    tween(this.node)
      .to(0.06, { angle: -12 })
      .to(0.06, { angle: 8 })
      .to(0.06, { angle: -6 })
      .to(0.06, { angle: 0 })
      .start();
  }
}
