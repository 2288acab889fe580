import { RefClass } from '#engine/base/ClassUtils';
import { DESIGN_HEIGHT } from '#engine/frame/designSize';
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
   * If true, the node's height is its layout height plus the pixels by which the screen is higher than the design
   * height. If false, the node is as high as the screen.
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
    const { height } = engine.viewport;
    this.node.height = this.useExtHeight ? this.layoutHeight + Math.max(0, height - DESIGN_HEIGHT) : height;
  }
}
