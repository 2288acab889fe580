import { PopMgr } from '#core/tip/PopMgr';
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';

/** Blocks all touches while something runs that must not be interrupted. A touch shows the reason. */
@RefClass
export class BlockTouchView extends BaseView<string> {
  override readonly skinName = 'resources/prefabs/view/common/blockTouchView';
  override useDefaultAnimation = false;
  override isPlayDefaultCloseSound = false;
  private tip = '';

  override init(root: Node): void {
    super.init(root);
    root.on(TouchEvent.Start, () => this.tip && PopMgr.Ins.show(this.tip));
  }

  override updateView(tip: string): void {
    this.tip = tip;
  }
}
