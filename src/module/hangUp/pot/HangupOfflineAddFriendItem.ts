import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { MINUTE } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import type { Label } from '#engine/text/Label';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HangupOfflineAddFriendItem: HangupOfflineAddFriendItem;
  }
}

export interface HangupOfflineAddFriendItemData {
  /** Portrait of the friend; empty if the place is free. */
  readonly icon: string;
  readonly name: string;
  /** Player id of the friend; 0 if the place is free. */
  readonly pid: number;
  /** Seconds that a friend adds to the time limit of the pot. */
  readonly time: number;
}

/** A place for a friend who helps, taken or free. */
@RefClass
export class HangupOfflineAddFriendItem extends BaseItemRenderComponent<HangupOfflineAddFriendItemData> {
  icon: GameSprite | null = null;
  lb_name: Label | null = null;
  lb_tiem: Label | null = null;
  btn_frame: GameButton | null = null;

  override dataChanged(): void {
    const { icon, name, time } = this.data;
    this.icon?.replace(icon);
    if (this.lb_name) this.lb_name.string = name;
    if (this.lb_tiem) this.lb_tiem.string = `+${Math.floor(time / MINUTE)}分钟`;
  }

  protected override attach(): void {
    super.attach();
    if (this.btn_frame) this.listen(this.btn_frame, BtnEventType.OnTouchTap, this.showFriend);
  }

  private showFriend(): void {
    const { pid } = this.data;
    if (pid > 0) JumpMgr.Ins.jumpTo('OtherPlayerInfoPanel', pid);
  }
}
