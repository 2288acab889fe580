import type { AttributeChange, AttributeChangeList } from '#core/tip/PopAttrMgr';
import { type Toast, ToastView } from '#core/tip/ToastView';
import { RefClass } from '#engine/base/ClassUtils';
import { Label } from '#engine/text/Label';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

const SCALE = 0.84;
const COLUMN_WIDTH = 350 * SCALE;
const ROW_HEIGHT = 56 * SCALE;
/** Seconds between the appearance of two changes. */
const INTERVAL = 0.05;
const GAIN_COLOR = 0xc8ff7a;
const LOSS_COLOR = 0xff9a7a;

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
      const toast = this.add(change, bottom.y + (rows - row - 0.5) * ROW_HEIGHT);
      toast.root.x = bottom.x + (column - (columns - 1) / 2) * COLUMN_WIDTH;
      toast.root.scale = SCALE;
      this.showContent(toast);
      this.play(toast, 0, i * INTERVAL);
    });
  }

  private showContent({ elements, message }: Toast<AttributeChange>): void {
    elements.requireComponent('icon', GameSprite).source = message.icon;
    elements.requireComponent('lb_name', Label).string = message.name;
    const value = elements.requireComponent('lb_value', Label);
    value.string = message.value;
    value.color = message.isLoss ? LOSS_COLOR : GAIN_COLOR;
  }
}
