import type { AttributeChange, AttributeChangeList } from '#core/tip/PopAttrMgr';
import { type Toast, ToastView } from '#core/tip/ToastView';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const columnWidth = 350;
const rowHeight = 56;
/**
 * Layout in the middle of the screen. `interval` is the number of seconds between the appearance of two rows, and
 * `stay` the number of seconds until a row begins to disappear.
 */
const centeredLayout = { columns: 1, scale: 1, interval: 0.08, stay: 0.9 };
/** Layout in a given area, with the same values as `centeredLayout`. */
const targetLayout = { columns: 2, scale: 0.84, interval: 0.05, stay: 0 };
const gainColor = 0xc8ff7a;
const lossColor = 0xff9a7a;

/** Shows how attributes have changed, one row each. New changes replace the previous ones. */
@RefClass
export class PopAttrView extends ToastView<AttributeChange, AttributeChangeList> {
  override skinName = ResPathUtils.getPrefabPath('view/popAttrView');

  override updateView({ changes, area: target }: AttributeChangeList): void {
    for (const toast of [...this.toasts]) this.remove(toast);
    const { columns, scale, interval, stay: duration } = target ? targetLayout : centeredLayout;
    const center = target
      ? this.root!.toLocal(target.x + target.width / 2, target.y + target.height / 2)
      : { x: 0, y: 0 };
    const top = (Math.ceil(changes.length / columns) - 1) / 2;
    const left = (columns - 1) / 2;
    changes.forEach((change, i) => {
      const toast = this.add(change, center.y + (top - Math.floor(i / columns)) * rowHeight * scale);
      toast.root.x = center.x + ((i % columns) - left) * columnWidth * scale;
      toast.root.scale = scale;
      this.showContent(toast);
      this.play(toast, duration, i * interval);
    });
  }

  private showContent({ elements, message }: Toast<AttributeChange>): void {
    elements.requireComponent('icon', GameSprite).source = message.icon;
    elements.requireComponent('lb_name', Label).string = message.name;
    const value = elements.requireComponent('lb_value', Label);
    value.string = message.value;
    value.color = message.isLoss ? lossColor : gainColor;
  }
}
