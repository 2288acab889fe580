import { JumpMgr } from '#core/jump/JumpMgr';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    PlayerVSAvatar: PlayerVSAvatar;
  }
}

/** One side of the banner for a fight between two players. A tap on the head opens the player's card. */
@RefClass
export class PlayerVSAvatar extends BaseComponent {
  PlayerIcon: GameSprite | null = null;
  PlayerName: Label | null = null;
  PlayerLevel: Label | null = null;
  FightsCap: Label | null = null;
  /** Button with the head. */
  node_img: Node | null = null;

  private player: BaseInfo_GameDef_S2C | null = null;

  get data(): BaseInfo_GameDef_S2C | null {
    return this.player;
  }

  set data(player: BaseInfo_GameDef_S2C | null) {
    this.player = player;
    this.PlayerIcon?.replace(player ? getAvatarSource(player.avatar) : '');
    if (this.PlayerName) this.PlayerName.string = player?.name ?? '';
    if (this.PlayerLevel) this.PlayerLevel.string = String(player?.level ?? '');
    if (this.FightsCap) this.FightsCap.string = NumberFormatUtils.formatNumStyle1(player?.fightCap ?? 0);
  }

  override onEnable(): void {
    const head = this.node_img?.getComponent(GameButton);
    if (head) this.listen(head, BtnEventType.OnTouchTap, this.showPlayer);
  }

  private showPlayer(): void {
    if (this.player?.playerId) JumpMgr.Ins.jumpTo('OtherPlayerInfoPanel', this.player.playerId);
  }
}
