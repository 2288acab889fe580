import type { BaseItem } from '#component/item/BaseItem';
import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import type { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import type { commonProgressBar } from '#component/widget/commonProgressBar';
import { toRecord } from '#config/schema/entities';
import { BTN_COLOR } from '#define/Button';
import { REWARD_STATUS } from '#define/Reward';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import type { TaskRow } from '../common/TaskRow';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    TaskItem: TaskItem;
  }
}

const BUTTON_STYLES: Partial<Record<REWARD_STATUS, readonly [caption: string, color: BTN_COLOR]>> = {
  [REWARD_STATUS.AVAILABLE]: ['领取', BTN_COLOR.YELLOW],
  [REWARD_STATUS.UNAVAILABLE]: ['前往', BTN_COLOR.GREEN],
};

/** Task row, drawn as a sheet of homework. Activities use it for their tasks, too. */
@RefClass
export class TaskItem extends BaseItemRenderComponent<TaskRow> {
  root_noode: Node | null = null;
  sheet: GameSprite | null = null;
  base_item_node: BaseItem | null = null;
  lb_info: Label | null = null;
  progress_bar: commonProgressBar | null = null;
  /** Stamp on tasks whose reward was claimed. */
  gone_img: Node | null = null;
  go_btn: CommonButtonComponent | null = null;
  /** Label with the number of points that the player gets for the task. */
  grade_lb: Label | null = null;
  grade_img: GameSprite | null = null;
  dot: Node | null = null;

  override onLoad(): void {
    this.go_btn?.addListener(BtnEventType.OnTouchTap, () => this.data.btnFunc(this.data));
  }

  override dataChanged(): void {
    const { title, status, rewards, points, key, max, btnLabel } = this.data;
    const isClaimed = status === REWARD_STATUS.RECEIVED;
    this.sheet?.replace(`task/ui/${isClaimed ? 'sheet_eaten' : 'sheet'}`);
    if (this.base_item_node) this.base_item_node.data = rewards.map(toRecord)[0] ?? null;
    if (this.lb_info) this.lb_info.string = title;
    this.progress_bar?.init(key, max);
    this.grade_img?.replace(points?.icon ?? '');
    if (this.grade_lb) this.grade_lb.string = points ? `${points.name} +${points.num}` : '';
    if (this.gone_img) this.gone_img.active = isClaimed;
    if (this.dot) this.dot.active = status === REWARD_STATUS.AVAILABLE;
    const buttonStyle = BUTTON_STYLES[status];
    if (!this.go_btn) return;
    this.go_btn.node.active = buttonStyle !== undefined;
    if (!buttonStyle) return;
    this.go_btn.string = btnLabel ?? buttonStyle[0];
    this.go_btn.color = buttonStyle[1];
  }
}
