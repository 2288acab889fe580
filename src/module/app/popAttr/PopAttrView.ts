import type { AttributeChange, AttributeChangeList } from '#core/tip/PopAttrMgr';
import { type Toast, ToastView } from '#core/tip/ToastView';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const scale = 0.84;
/** Distance between two columns and between two rows. */
const [columnWidth, rowHeight] = [350 * scale, 56 * scale];
/** Seconds between the appearance of two changes. */
const interval = 0.05;
const gainColor = 0xc8ff7a;
const lossColor = 0xff9a7a;

/**
 * Shows how attributes have changed. New changes replace the previous ones. The changes disappear quickly, so that they
 * are gone before the player taps the upgrade button again.
 */
@RefClass
export class PopAttrView extends ToastView<AttributeChange, AttributeChangeList> {
  override skinName = ResPathUtils.getPrefabPath('view/popAttrView');

  override updateView({ changes, area, columns }: AttributeChangeList): void {
    for (const toast of [...this.toasts]) this.remove(toast);
    const bottom = this.root!.toLocal(area.x + area.width / 2, area.y);
    const rows = Math.ceil(changes.length / columns);
    changes.forEach((change, i) => {
      const [row, column] = [Math.floor(i / columns), i % columns];
      const toast = this.add(change, bottom.y + (rows - row - 0.5) * rowHeight);
      toast.root.x = bottom.x + (column - (columns - 1) / 2) * columnWidth;
      toast.root.scale = scale;
      this.showContent(toast);
      this.play(toast, 0, i * interval);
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
