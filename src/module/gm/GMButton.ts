/*
 * Shows the small button that opens `GMView` in the layer `View`, and lets touches beside it
 * through to the game below.
 */
import { UIMgr } from '#core/manager/UIMgr';
import { BasePopView } from '#core/tip/BasePopView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';

/** Button that opens the developer console. It floats above all other views. */
@RefClass
export class GMButton extends BasePopView {
  override readonly skinName = 'gm/prefabs/gm_button';

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    // Set after `super.init`, so that nothing the base class does there can override it.
    this.isBlockInputEvents = false;
  }

  override addEvents(): void {
    this.onTap('btn_gm', () => UIMgr.Ins.openByName('GMView', UILayerType.View));
  }
}
