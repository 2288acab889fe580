import { BasePopView } from '#core/tip/BasePopView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';

/** Says by being open that the game has not started yet. */
@RefClass
export class LoginEmptyView extends BasePopView {
  override skinName = 'login/prefabs/view/login/loginEmptyView';

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.isBlockInputEvents = false;
  }
}
