import { LaMgr } from '#core/language/LaMgr';
import { TooltipMgr, TooltipType } from '#core/tip/TooltipMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { TouchEvent } from '#engine/input/Touch';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TooltipBinder: TooltipBinder;
  }
}

/** Shows an explanation when its node is tapped. */
@RefClass
export class TooltipBinder extends BaseComponent {
  /** Key of the text in the language table. */
  textKey = '';
  type = TooltipType.Above;

  protected override attach(): void {
    this.node.on(TouchEvent.Tap, this.onTap, this);
  }

  protected override detach(): void {
    super.detach();
    this.node.off(TouchEvent.Tap, this.onTap, this);
  }

  private onTap(): void {
    TooltipMgr.Ins.show(LaMgr.Ins.get(this.textKey), this.node, this.type);
  }
}
