import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { View } from '#extension/view/View';

/** A view that fills the screen. */
@RefClass
export class BaseView<D = unknown> extends View<D> {
  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    if (isWindow && !root.getComponent(BlockInput)) root.addComponent(BlockInput);
  }

  button(name: string): GameButton {
    return this.part(name, GameButton);
  }

  label(name: string): Label {
    return this.part(name, Label);
  }

  sprite(name: string): GameSprite {
    return this.part(name, GameSprite);
  }
}
