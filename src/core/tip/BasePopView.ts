import { RefClass } from '#engine/base/ClassUtils';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';
import { VIEW_TYPE } from '#extension/view/View';
import { BaseView } from '../view/BaseView';

/** Base class of tips: messages that disappear by themselves and have no sound or transition. */
@RefClass
export class BasePopView<D = unknown> extends BaseView<D> {
  override readonly viewType = VIEW_TYPE.Pop;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override isPlayDefaultCloseSound = false;
  override useDefaultAnimation = false;
  private isBlocking = true;

  /** Whether the view blocks touches on the views below it. */
  get isBlockInputEvents(): boolean {
    return this.isBlocking;
  }

  set isBlockInputEvents(isBlocking: boolean) {
    this.isBlocking = isBlocking;
    const blockInput = this.root?.getComponent(BlockInput);
    if (blockInput) blockInput.enabled = isBlocking;
  }

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.isBlockInputEvents = this.isBlocking;
  }
}
