import type { TabEntry } from '#component/tab/TabEntry';
import type { MenuState } from '../common/menuStates';

const BOSS_ICON = 'hangup/ui/common_icon_boss';

/** A tab of the main menu. While it is selected, its content is larger and its icon higher. */
export class MenuField implements TabEntry {
  readonly index: number;
  readonly text: string;
  readonly notice: number | undefined;
  readonly iconSelect: string;
  isSelected = false;
  /**
   * Whether a boss fight is running on the screen of this tab. The icon then changes, so that players on other screens
   * notice.
   */
  hasBoss = false;
  private readonly defaultIcon: string;

  constructor({ moduleId, text, notice, icon }: MenuState) {
    this.index = moduleId;
    this.text = text;
    this.notice = notice;
    this.defaultIcon = `resources/ui/common/menu/${icon}`;
    this.iconSelect = `${this.defaultIcon}_chosen`;
  }

  get icon(): string {
    return this.hasBoss ? BOSS_ICON : this.defaultIcon;
  }

  get textSize(): number {
    return this.isSelected ? 30 : 26;
  }

  get noticeParams(): { x: number; y: number } {
    return { x: 38, y: this.isSelected ? 66 : 34 };
  }
}
