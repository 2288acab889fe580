import type { TabEntry } from '#component/tab/TabEntry';
import type { MenuState } from '../common/menuStates';

/** A field of the menu. The chosen one shows everything larger, and its icon higher. */
export class MenuField implements TabEntry {
  readonly index: number;
  readonly text: string;
  readonly notice: number | undefined;
  readonly icon: string;
  readonly iconSelect: string;
  isSelected = false;

  constructor({ moduleId, text, notice, icon }: MenuState) {
    this.index = moduleId;
    this.text = text;
    this.notice = notice;
    this.icon = `resources/ui/common/menu/${icon}`;
    this.iconSelect = `${this.icon}_chosen`;
  }

  get textSize(): number {
    return this.isSelected ? 30 : 26;
  }

  get noticeParams(): { x: number; y: number } {
    return { x: 38, y: this.isSelected ? 66 : 34 };
  }
}
