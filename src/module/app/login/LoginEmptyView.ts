import { BasePopView } from '#core/tip/BasePopView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';

/** Empty view that is open until the game has started. */
@RefClass
export class LoginEmptyView extends BasePopView {
  override readonly skinName = 'login/prefabs/view/login/loginEmptyView';

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.isBlockInputEvents = false;
  }
}
