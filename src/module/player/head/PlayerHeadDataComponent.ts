import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { getAvatarFrameSource, getAvatarSource } from '#core/utils/getAvatarSource';
import { RefClass } from '#engine/base/ClassUtils';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import type { PlayerInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { PlayerHooks } from '../PlayerHooks';
import { openPlayerCard } from './openPlayerCard';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PlayerHeadDataComponent: PlayerHeadDataComponent;
  }
}

export interface HeadData {
  baseInfo?: BaseInfo_GameDef_S2C | PlayerInfo_PlayerInfo_S2C;
  playerId?: number;
  /** Called on a tap, instead of opening the player's card. */
  useAutoCB?: (data: HeadData) => void;
}

/** The head of a player, with frame and level. A tap opens the player's card. */
@RefClass
export class PlayerHeadDataComponent extends ListItemRenderComponent<HeadData | undefined> {
  button: GameButton | null = null;
  private isClickable = true;

  /** Whether a tap opens the card. If not, the node behind the head gets the tap. */
  get clickHead(): boolean {
    return this.isClickable;
  }

  set clickHead(on: boolean) {
    this.isClickable = on;
    if (this.button) this.button.enabled = on;
  }

  override onLoad(): void {
    this.clickHead = this.isClickable;
  }

  override onEnable(): void {
    if (this.button) this.listen(this.button, BtnEventType.OnTouchTap, this.showDetail);
  }

  avatar() {
    return { source: getAvatarSource(this.data?.baseInfo?.avatar) };
  }

  imgFrame() {
    return { source: getAvatarFrameSource(this.data?.baseInfo?.frame) };
  }

  level() {
    return { string: String(this.data?.baseInfo?.level ?? '') };
  }

  levelGround() {
    return { active: this.data?.baseInfo?.level !== undefined };
  }

  showDetail(): void {
    const { data } = this;
    if (data?.useAutoCB) data.useAutoCB(data);
    else openPlayerCard(data?.playerId ?? data?.baseInfo?.playerId);
  }

  openVip(): void {
    PlayerHooks.Ins.openVipView();
  }
}
