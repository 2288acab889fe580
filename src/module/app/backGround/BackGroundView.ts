import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { BlockInput } from '#engine/input/BlockInput';
import type { Node } from '#engine/scene/Node';

/** Frame around the game, shown when the screen is wider than the game. */
@RefClass
export class BackGroundView extends BaseView {
  override readonly skinName = 'resources/prefabs/view/backGroundView';
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  override useDefaultAnimation = false;

  override init(root: Node): void {
    super.init(root);
    root.getComponent(BlockInput)!.enabled = false;
  }

  override addEvents(): void {
    this.listen(engine.events, EngineEvent.Resize, this.updateView);
  }

  override updateView(): void {
    this.root!.renderable = engine.viewport.hasSideMargins;
  }
}
