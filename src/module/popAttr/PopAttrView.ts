import type { AttributeChange } from '#core/tip/PopAttrMgr';
import { type Toast, ToastView } from '#core/tip/ToastView';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const rowHeight = 56;
/** Seconds until the next row pops up, and before a row begins to leave. */
const interval = 0.08;
const stay = 0.9;
const gainColor = 0xc8ff7a;
const lossColor = 0xff9a7a;

/** Shows how attributes changed, one row each from top to bottom. Newer changes take the place of those before. */
@RefClass
export class PopAttrView extends ToastView<AttributeChange, AttributeChange[]> {
  override skinName = ResPathUtils.getPrefabPath('view/popAttrView');

  override updateView(changes: AttributeChange[]): void {
    for (const toast of [...this.toasts]) this.remove(toast);
    const top = ((changes.length - 1) / 2) * rowHeight;
    changes.forEach((change, i) => {
      const toast = this.add(change, top - i * rowHeight);
      this.fill(toast);
      this.play(toast, stay, i * interval);
    });
  }

  private fill({ parts, note }: Toast<AttributeChange>): void {
    parts.need('icon', GameSprite).source = note.icon;
    parts.need('lb_name', Label).string = note.name;
    const value = parts.need('lb_value', Label);
    value.string = note.value;
    value.color = note.isLoss ? lossColor : gainColor;
  }
}
