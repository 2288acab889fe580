import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { BaseComponent } from '../component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    AutoSuitHeight: AutoSuitHeight;
  }
}

/** Makes its node as high as the screen. */
@RefClass
export class AutoSuitHeight extends BaseComponent {
  /**
   * If true, the node's height is its layout height plus `engine.extraHeight`. If false, the node is as high as the
   * screen.
   */
  useExtHeight = false;
  private layoutHeight = 0;

  override onLoad(): void {
    this.layoutHeight = this.node.height;
  }

  override onEnable(): void {
    this.updateHeight();
    this.listen(engine.events, EngineEvent.Resize, this.updateHeight);
  }

  private updateHeight(): void {
    this.node.height = this.useExtHeight ? this.layoutHeight + engine.extraHeight : engine.viewport.height;
  }
}
