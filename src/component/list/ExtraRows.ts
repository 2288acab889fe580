import { RefClass } from '#engine/base/ClassUtils';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import { resizeWindow } from './resizeWindow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ExtraRows: ExtraRows;
  }
}

/** Makes a window higher on tall screens, so that its list shows as many additional whole rows as fit. */
@RefClass
export class ExtraRows extends Component {
  list: Node | null = null;
  /** Contains all nodes of the window, including the list. */
  body: Node | null = null;
  rowHeight = 0;
  private addedHeight = 0;

  protected override attach(): void {
    engine.events.on(EngineEvent.Resize, this.updateHeight, this);
    this.updateHeight();
  }

  protected override detach(): void {
    engine.events.off(EngineEvent.Resize, this.updateHeight, this);
  }

  private updateHeight(): void {
    const rows = Math.floor(engine.extraHeight / this.rowHeight);
    const change = rows * this.rowHeight - this.addedHeight;
    this.addedHeight += change;
    if (change) resizeWindow(this.node, this.body!, this.list!, change);
  }
}
