import { singleton } from '#extension/base/singleton';
import type { OnEnd } from '#extension/socket/ProtoInfo';
import type { BaseInfo_GameDef_S2C as BaseInfo } from '#proxy/GameDefProto';
import type { GetPublicPlayerMasterR_PlayerInfo_S2C as MasterInfo } from '#proxy/PlayerInfoProto';

/** Functions that the profile needs from optional features. Each feature replaces its defaults when it is created. */
export class PlayerHooks {
  static get Ins(): PlayerHooks {
    return singleton(PlayerHooks);
  }

  /** Current stage of the idle campaign. */
  stage: () => number | undefined = () => undefined;
  /** Name of the player's guild; '' without one. */
  guildName: () => string = () => '';
  /** Id of the player whose pet this player is; 0 for none. */
  masterId: () => number = () => 0;
  /** Returns the message that explains why another player can't be captured now; undefined if a capture is possible. */
  captureObstacle: (player: BaseInfo, master: MasterInfo) => string | undefined = () => undefined;
  /** Reloads the list of goods that are sold for real money. */
  getGoodList: () => void = () => {};
  /** Opens the view of the VIP privileges. */
  openVipView: () => void = () => {};
  /**
   * Sends a friend request. Like the other optional functions, it is undefined if its feature isn't part of the build.
   */
  addFriend?: (playerId: number) => void;
  deleteFriend?: (playerId: number) => void;
  isFriend: (playerId: number) => boolean = () => false;
  startSparring?: (playerId: number, onEnd: OnEnd) => void;
  /** Opens the private chat with another player. */
  openPrivateChat?: (playerId: number) => void;
}
